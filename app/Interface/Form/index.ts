export { FormItemCalendar } from './dates/FormItemCalendar';
export { FormItemCalendarDrawer } from './dates/FormItemCalendarDrawer';
export { FormItemDateTime, type FormItemDateTimeProps } from './dates/FormItemDateTime';
export { FormItemDateTimeDrawer } from './dates/FormItemDateTimeDrawer';
export { durationLabel, formatCustomHours } from './duration/durations';
export { FormItemTimeTrack, useFormItemTimeTrack } from './duration/FormItemTimeTrack';
export { FormItemTimeTrackDrawer } from './duration/FormItemTimeTrackDrawer';
export { FormFooter } from './FormFooter';
export { FormImage, useFormImage, type FormImageProps } from './FormImage';
export {
  FormItem,
  FormItemDescription,
  FormItemError,
  FormItemLabel,
  FormLabel,
  type FieldError,
  type FormItemProps,
} from './FormItem';
export { FormItemAvatar } from './FormItemAvatar';
export { FormItemCheckbox } from './FormItemCheckbox';
export { FormItemChoice, FormItemFailed, FormItemLoading } from './FormItemChoice';
export { FormItemContacts } from './FormItemContacts';
export { FormItemInputOutline } from './FormItemInputOutline';
export {
  FormItemLink,
  FormItemOptions,
  FormItemOptionsItem,
  FormItemSelect,
  type FormItemLinkProps,
} from './FormItemLink';
export { FormItemLocation, useFormItemLocation } from './FormItemLocation';
export { FormItemLongText, type FormItemLongTextHandle } from './FormItemLongText';
export { FormItemRow, RowValue, type RowFieldProps } from './FormItemRow';
export { FormItemSwitch, type FormItemSwitchVariant } from './FormItemSwitch';
export { FormTextInput, type FormTextInputProps } from './FormTextInput';
export { ClearButton, type FormInputHandle, InputBox, useInput } from './inputKit';
export { FormAddMembers, type FormAddMembersHandle } from './members/FormAddMembers';
export type { PhoneInvite } from './members/invitees';
export { FormPhoneNumberInput } from './phone/FormPhoneNumberInput';
export { FormPhoneNumberInputPrefixDrawer } from './phone/FormPhoneNumberInputPrefixDrawer';
export {
  applyMask,
  countryOf,
  international,
  isPhoneNumber,
  noPhoneNumber,
  processPhoneNumber,
  readTyped,
  useFormPhoneNumberInputProcess,
  type PhoneNumberValue,
} from './phone/phoneNumber';
