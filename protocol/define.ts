import { z } from 'zod';

type Args = [] | [z.ZodType, ...z.ZodType[]];

// z.tuple has one overload for no items and one for some, and a generic list fits neither.
const tuple = z.tuple as <A extends Args>(args: A) => z.ZodTuple<A, null>;

const entry =
  <Access extends 'user' | 'anyone'>(access: Access) =>
  <A extends Args, Result extends z.ZodType>(args: A, result: Result) => ({
    access,
    args: tuple(args),
    result,
  });

/** A method that needs a login: its positional arguments and its answer. */
export const method = entry('user');

/** A method that visitors may call too. */
export const openMethod = entry('anyone');

/** A publication needs a login and fills one collection. */
export const publication = <A extends Args, const Collection extends string>(
  args: A,
  collection: Collection,
) => ({ args: tuple(args), collection });

/** A REST call; `input` covers the path's `:parameters`, the query and the JSON body together. */
export const restCall = <
  Access extends 'user' | 'anyone',
  Input extends z.ZodType,
  Result extends z.ZodType,
>(call: {
  access: Access;
  input: Input;
  result: Result;
}) => call;

/** The answer of a change that has nothing else to tell. */
export const Done = z.literal(true);
