export * from './hooks';
export { type OnboardingStep, Tracking } from './Tracking';
export { track } from './trackItem';
