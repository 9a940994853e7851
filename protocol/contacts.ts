import { z } from 'zod';
import { Id, LongText } from './common';
import { method } from './define';

/** An entry of the phone's address book. Its texts are generous: one odd entry must not fail all. */
export const DeviceContact = z.object({
  _id: LongText,
  company: LongText,
  firstname: LongText,
  middlename: LongText,
  lastname: LongText,
  phoneNumbers: z.array(LongText),
  /** The thumbnail's path on the device. */
  secure_url: LongText.optional(),
});
export type DeviceContact = z.infer<typeof DeviceContact>;

export const MatchedContact = DeviceContact.extend({ tuvoUserId: Id.optional() });
export type MatchedContact = z.infer<typeof MatchedContact>;

export const contactMethods = {
  /** (country of the caller's number, contacts) */
  'user.matchContacts': method(
    [z.string().length(2).nullish(), z.array(DeviceContact)],
    z.array(MatchedContact),
  ),
};
