export * from './phoneNumbers';

/** A phone has it at hand; a browser fetches it with the screens that follow its first. */
export const fetchPhoneLibrary = async () => {};
