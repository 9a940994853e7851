import { isRecord } from '@/utils';

/** Parameters of which some may still be on their way: the hook waits while one is undefined. */
export type Awaiting<Params> = { [Key in keyof Params]: Params[Key] | undefined };

export const hasAbsentValue = (params: unknown) =>
  isRecord(params) && Object.values(params).includes(undefined);

export const isSet = (params: unknown, name: PropertyKey) =>
  isRecord(params) && Boolean(params[String(name)]);
