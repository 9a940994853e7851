/*
 * Builds the German table by joining one JSON file per namespace into a single flat object from
 * key to text. Importing this module loads all of these files together, so German is either there
 * as a whole or not at all. `tableOf` then finds a text by its full key.
 */
import { joinTexts } from '../joinTexts';
import account from './account.json';
import action from './action.json';
import alert from './alert.json';
import birthday from './birthday.json';
import comments from './comments.json';
import confirmTracking from './confirm_tracking.json';
import contactsSelect from './contacts_select.json';
import deprecated from './deprecated.json';
import errors from './errors.json';
import events from './events.json';
import form from './form.json';
import groups from './groups.json';
import home from './home.json';
import invites from './invites.json';
import learning from './learning.json';
import likes from './likes.json';
import login from './login.json';
import lostSession from './lost_session.json';
import member from './member.json';
import messages from './messages.json';
import nav from './nav.json';
import newHome from './new_home.json';
import notes from './notes.json';
import notices from './notices.json';
import notifications from './notifications.json';
import onboarding from './onboarding.json';
import profile from './profile.json';
import requests from './requests.json';
import settings from './settings.json';
import shared from './shared.json';
import system from './system.json';
import underDevelopment from './under_development.json';
import units from './units.json';
import update from './update.json';

/**
 * A new file needs both its import and its place here; the tables test reports the keys of a file
 * that is not joined. If two files held the same key, the later argument would win.
 */
export const de = joinTexts(
  account,
  action,
  alert,
  birthday,
  comments,
  confirmTracking,
  contactsSelect,
  deprecated,
  errors,
  events,
  form,
  groups,
  home,
  invites,
  learning,
  likes,
  login,
  lostSession,
  member,
  messages,
  nav,
  newHome,
  notes,
  notices,
  notifications,
  onboarding,
  profile,
  requests,
  settings,
  shared,
  system,
  underDevelopment,
  units,
  update,
);
