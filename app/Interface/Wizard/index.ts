export { WIZARD_FOOTER_HEIGHT } from './measures';
export { WizardFooter, type WizardFooterProps, type WizardSteps } from './WizardFooter';
export { WizardFooterInlineActionButton } from './WizardFooterInlineActionButton';
export { WizardSimpleFooter } from './WizardSimpleFooter';
export { FloatingFooter, WizardStep } from './WizardStep';
