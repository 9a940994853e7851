export { memberOptions } from './members/drawers';
export { removeByChoice } from './members/removal';
export { DismissableWelcomeNotice } from './welcome/CardWelcomeNotice';
