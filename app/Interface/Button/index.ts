export { Button, ButtonSize, type ButtonProps, type ButtonVariant } from './Button';
export { CloseButton } from './CloseButton';
