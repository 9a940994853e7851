import { id } from '@/core/base/id';
import { __ } from '@/i18n';
import { noPhoneNumber, processPhoneNumber, type PhoneNumberValue } from '../phone/phoneNumber';

export interface Invitee {
  _id: string;
  phoneNumber: PhoneNumberValue;
  name: string;
}

export interface PhoneInvite {
  _id: string;
  inviteType: 'PHONE_NUMBER';
  name: string;
  phoneNumber: string;
}

/** By the id of the row. */
export type MemberErrors = Record<string, { phoneNumber: string }>;

export const newInvitee = (): Invitee => ({ _id: id(), phoneNumber: noPhoneNumber, name: '' });

/** The rows that have a number, valid or not. */
export const toInvites = (rows: Invitee[]): PhoneInvite[] =>
  rows
    .filter(({ phoneNumber }) => phoneNumber.number)
    .map(({ _id, name, phoneNumber }) => ({
      _id,
      inviteType: 'PHONE_NUMBER',
      name,
      phoneNumber: processPhoneNumber(phoneNumber).phoneNumber,
    }));

/** A wrong number is always an error; an empty row only while fewer than `min` are right. */
export function validateInvitees(rows: Invitee[], min: number) {
  const failing = rows.filter(({ phoneNumber }) => !processPhoneNumber(phoneNumber).isValid);
  const needsMore = rows.length - failing.length < min;

  const memberErrors: MemberErrors = {};
  for (const { _id, phoneNumber } of failing) {
    if (phoneNumber.number) memberErrors[_id] = { phoneNumber: __('system.phone_input_error') };
    else if (needsMore)
      memberErrors[_id] = { phoneNumber: __('system.phone_input_required_error') };
  }
  return { isValid: Object.keys(memberErrors).length === 0, memberErrors };
}
