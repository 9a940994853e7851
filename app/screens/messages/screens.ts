/*
 * Importing this module registers the screens of the messages under their route names, each behind
 * a function that returns the component; creating a chat and adding members share ChatCreate.
 */
import { registerScreens } from '@/navigation';

import { Chat } from './chat/Chat';
import { ChatCreate } from './create/ChatCreate';
import { Archive } from './list/Archive';
import { MessagesRoot } from './list/MessagesRoot';
import { ChatSettings } from './settings/ChatSettings';
import { ChooseModerator } from './settings/ChooseModerator';

registerScreens({
  AddChatMembers: () => ChatCreate,
  Archive: () => Archive,
  Chat: () => Chat,
  ChatCreate: () => ChatCreate,
  ChatSettings: () => ChatSettings,
  ChatSettingsChooseModerator: () => ChooseModerator,
  MessagesRoot: () => MessagesRoot,
});
