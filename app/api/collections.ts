import { serverClient } from './serverClient';

// The server keeps older names for its collections; the app says what the things are.
export const Users = serverClient.collection('users');
export const UserSettings = serverClient.collection('userSettings');
export const UserBadges = serverClient.collection('userBadges');
export const MemberProfile = serverClient.collection('userContextualProfile');
export const Groups = serverClient.collection('boardTemplates');
export const Units = serverClient.collection('teams');
export const Requests = serverClient.collection('posts');
export const Threads = serverClient.collection('channels');
