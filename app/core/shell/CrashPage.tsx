export interface CrashPageProps {
  onRetry: () => void;
}

/** On a phone the app ends with the crash. */
export const CrashPage = (_: CrashPageProps) => null;
