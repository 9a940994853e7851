export {
  Button,
  buttonInk,
  ButtonSize,
  type ButtonProps,
  type ButtonVariant,
  useGreyOnCard,
} from './Button';
export { CloseButton } from './CloseButton';
export { GroupInviteMemberRecruitmentLinkAction } from './GroupInviteMemberRecruitmentLinkAction';
