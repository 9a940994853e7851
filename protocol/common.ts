import { z } from 'zod';
import { itemTypes, locales } from './constants';

export const Id = z.string().min(1).max(64);
/** Of a list that a person puts together: more than anybody ticks one by one. */
export const LONGEST_LIST = 1000;
export const Ids = z.array(Id).max(LONGEST_LIST);
export const ShortText = z.string().max(500);

const inOneLine = (text: string) => text.replace(/[\p{Cc}\u2028\u2029]+/gu, ' ');

const LONGEST_NAME = 150;

/**
 * What people call something, themselves included. It stands in headings, rows and buttons of many
 * others, so whatever comes in becomes one line of a length that fits there.
 */
export const OneLine = z.string().transform((text) => {
  const letters = [...inOneLine(text).trim()];
  return letters.length > LONGEST_NAME
    ? `${letters.slice(0, LONGEST_NAME - 1).join('')}…`
    : letters.join('');
});
/** Of a thing that cannot be without one. */
export const Name = OneLine.pipe(z.string().min(1));
export const LongText = z.string().max(50_000);

export const Locale = z.enum(locales);
export type Locale = z.infer<typeof Locale>;

export const ItemType = z.enum(itemTypes);
export type ItemType = z.infer<typeof ItemType>;

export const Phone = z.object({ number: z.string() });
export const Email = z.object({ address: z.string() });

export const UploadedImage = z.object({
  secure_url: ShortText,
  public_id: ShortText,
  width: z.number().positive(),
  height: z.number().positive(),
  format: ShortText.optional(),
  /** The chosen frame; `x` and `y` are zero or negative. */
  meta: z.object({ x: z.number(), y: z.number(), width: z.number(), height: z.number() }).nullish(),
});
export type UploadedImage = z.infer<typeof UploadedImage>;

export const Box = z.object({
  north: z.number(),
  east: z.number(),
  south: z.number(),
  west: z.number(),
});
export type Box = z.infer<typeof Box>;

/** Where a search looks. `lat` and `lon` 0, or an empty box, mean everywhere. */
export const searchPosition = {
  lat: z.number().nullish(),
  lon: z.number().nullish(),
  box: Box.partial().nullish(),
};
export type SearchPosition = z.infer<z.ZodObject<typeof searchPosition>>;

const addressPart = ShortText.nullish();

const knownPlaceFields = z.object({
  /** A place id, "HOME" or the typed text. */
  _id: z.string().max(2000).nullish(),
  formattedAddress: z.string().max(2000).transform(inOneLine).nullish(),
  name: addressPart,
  road: addressPart,
  number: addressPart,
  subLocality: addressPart,
  postalCode: addressPart,
  city: addressPart,
  state: addressPart,
  country: addressPart,
  point: z
    .object({
      type: z.literal('Point'),
      /** Longitude first. [0, 0] means "no place". */
      coordinates: z.tuple([z.number().min(-180).max(180), z.number().min(-90).max(90)]),
      box: Box.partial().nullish(),
    })
    .nullish(),
  /** Free text or the address of an online meeting. */
  custom: z.boolean().nullish(),
  currentLocation: z.boolean().nullish(),
});
export type MongoLocation = z.infer<typeof knownPlaceFields>;

/** A stored place. Unlike everywhere else, keys that the server does not know are kept. */
export const MongoLocation: z.ZodType<MongoLocation, MongoLocation> = knownPlaceFields
  .loose()
  .refine((place) => JSON.stringify(place).length <= 10_000, 'Place is too large');

export const Person = z.object({
  _id: Id,
  firstname: z.string(),
  lastname: z.string(),
  avatar: UploadedImage.nullable(),
  /** Only on deleted people. */
  deletedBy: Id.optional(),
});
export type Person = z.infer<typeof Person>;

/** When a person passed the identity checks. */
export const verificationMarks = {
  verifyByIdPorten: z.date().nullish(),
  verifyByEntra: z.date().nullish(),
};

/** Somebody known only by their phone number. */
export const TempPerson = z.object({
  _id: Id,
  firstname: z.string(),
  lastname: z.string(),
  phone: Phone,
});
export type TempPerson = z.infer<typeof TempPerson>;

/** A person in the arguments of an invitation; only `selectedValue` counts as the number. */
export const PersonByPhone = z.object({
  phoneNumbers: z.array(ShortText).max(100).optional(),
  selectedValue: ShortText.optional(),
  firstname: OneLine.nullish(),
  lastname: OneLine.nullish(),
});
export type PersonByPhone = z.infer<typeof PersonByPhone>;
export const PeopleByPhone = z.array(PersonByPhone).min(1).max(LONGEST_LIST);

export const Named = z.object({ _id: Id, name: z.string() });
export const Titled = z.object({ _id: Id, title: z.string() });

export const ShortUnit = Named.extend({ avatar: UploadedImage.nullable() });
export type ShortUnit = z.infer<typeof ShortUnit>;

export const ShortGroup = Titled.extend({ coverImage: UploadedImage.nullable() });
export type ShortGroup = z.infer<typeof ShortGroup>;

export const Organisation = Named.extend({ avatar: UploadedImage.nullish() });
export type Organisation = z.infer<typeof Organisation>;

export const GroupFeature = z.enum(['EVENTS', 'TASK_SHARING']);
export type GroupFeature = z.infer<typeof GroupFeature>;

export const Verification = z.enum(['ID_PORTEN_NO', 'ENTRA_ID_PER_ACCOUNT']);
export type Verification = z.infer<typeof Verification>;

export const MemberSort = z.enum(['NAME_ASC', 'NAME_DESC', 'LAST_SEEN_ASC', 'LAST_SEEN_DESC']);
export type MemberSort = z.infer<typeof MemberSort>;

/** The arguments of every paged list; extend it with the list's own. */
export const Paging = z.object({
  page: z.int().min(0).optional(),
  /** 0 and 999 mean every row. */
  pageSize: z.int().min(0).optional(),
  /** Caps `items`, never `total`; 0 and -1 mean no cap. */
  limit: z.int().min(-1).optional(),
  keyword: ShortText.nullish(),
});
export type Paging = z.infer<typeof Paging>;

export interface Paged<Item, Data = unknown> {
  items: Item[];
  total: number;
  page: number;
  pageSize: number;
  data?: Data;
}

/** The answer of a paged list; one with metadata extends it with `data`. */
export const paged = <Item extends z.ZodType>(item: Item) =>
  z.object({ items: z.array(item), total: z.int(), page: z.int(), pageSize: z.int() });

/** What came of inviting people. Some are added at once; for who is there already nothing happens. */
export const InvitingOutcome = z.object({ invited: z.boolean(), added: z.boolean() });
export type InvitingOutcome = z.infer<typeof InvitingOutcome>;
