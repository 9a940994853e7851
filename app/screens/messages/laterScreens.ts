export { ChatSettings } from './settings/ChatSettings';
export { ChooseModerator as ChatSettingsChooseModerator } from './settings/ChooseModerator';
