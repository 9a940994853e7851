/*
 * Recognises a text that is the address of an online meeting and names its provider. A table built
 * once at load holds a name, a category and patterns for each provider. identifyMeetingProvider
 * trims the text, demands the shape of an address, normalizes it and takes the first entry that
 * matches. The name it returns is also the key by which getMeetingProviderCategory finds the
 * category, so a name must stand in the table only once.
 */
import { __ } from '@/i18n';

type Category =
  'video-conferencing' | 'open-source' | 'enterprise' | 'social' | 'webinar' | 'other';

/**
 * Only dots are escaped, so an address listed here must hold no other character that is special in
 * a pattern. Nothing ties down the end, which lets "bbb." match "bbb.school.no". The shared
 * patterns must not get the "g" flag, or test() would remember its position from one text to the
 * next.
 */
const provider = (name: string, category: Category, ...addresses: string[]) => ({
  name,
  category,
  // From the start of a name, or "wire.com" would be found in "newswire.com".
  patterns: addresses.map((address) => new RegExp(`\\b${address.replaceAll('.', '\\.')}`, 'i')),
});

/** The first that matches wins. */
// prettier-ignore
const meetingProviders = [
  provider('Zoom', 'video-conferencing', 'zoom.us', 'zoomgov.com'),
  provider('Microsoft Teams', 'video-conferencing', 'teams.microsoft.com', 'teams.live.com'),
  provider('Google Meet', 'video-conferencing', 'meet.google.com'),
  provider('Cisco Webex', 'video-conferencing', 'webex.com'),
  provider('GoToMeeting', 'video-conferencing', 'gotomeeting.com', 'meet.goto.com'),
  provider('BlueJeans', 'video-conferencing', 'bluejeans.com'),
  provider('Skype', 'video-conferencing', 'skype.com'),
  provider('Join.me', 'video-conferencing', 'join.me'),
  provider('Jitsi Meet', 'open-source', 'meet.jit.si', '8x8.vc'),
  provider('BigBlueButton', 'open-source', 'bigbluebutton.org', 'bbb.'),
  provider('RingCentral', 'enterprise', 'ringcentral.com', 'rcv.com'),
  provider('Amazon Chime', 'enterprise', 'chime.aws'),
  provider('8x8', 'enterprise', '8x8.com'),
  provider('Adobe Connect', 'enterprise', 'adobeconnect.com', 'adobe.com/connect'),
  provider('Lifesize', 'enterprise', 'lifesize.com', 'lifesizecloud.com'),
  provider('Fuze', 'enterprise', 'fuze.me', 'fuze.com'),
  provider('Vonage', 'enterprise', 'vonage.com'),
  provider('Dialpad', 'enterprise', 'dialpad.com'),
  provider('AnyMeeting', 'enterprise', 'anymeeting.com'),
  provider('Slack', 'social', 'slack.com/call', 'slack.com/huddle'),
  provider('Discord', 'social', 'discord.com', 'discord.gg'),
  provider('Messenger Rooms', 'social', 'messenger.com/groupcall', 'facebook.com/groupcall', 'msngr.com'),
  provider('Google Hangouts', 'social', 'hangouts.google.com'),
  provider('Google Duo', 'social', 'duo.google.com'),
  provider('FaceTime', 'social', 'facetime.apple.com'),
  provider('Wire', 'social', 'wire.com'),
  provider('Whereby', 'webinar', 'whereby.com', 'appear.in'),
  provider('Livestorm', 'webinar', 'livestorm.co'),
  provider('Demio', 'webinar', 'demio.com'),
  provider('Hopin', 'webinar', 'hopin.com', 'hopin.to'),
  provider('ClickMeeting', 'webinar', 'clickmeeting.com'),
  provider('Zoho Meeting', 'webinar', 'meeting.zoho.', 'zoho.com/meeting'),
  provider('FreeConferenceCall', 'webinar', 'freeconferencecall.com'),
  provider('UberConference', 'webinar', 'uberconference.com'),
  provider('Around', 'other', 'around.co'),
  provider('Gather', 'other', 'gather.town'),
  provider('Tencent Meeting', 'video-conferencing', 'meeting.tencent.com', 'voovmeeting.com'),
  provider('Lark/Feishu', 'enterprise', 'larksuite.com', 'feishu.cn'),
  provider('Vimeo', 'webinar', 'vimeo.com/event'),
  provider('ON24', 'webinar', 'on24.com'),
  provider('BlueJeans Events', 'webinar', 'events.bluejeans.com'),
  provider('Crowdcast', 'webinar', 'crowdcast.io'),
  provider('WorkCast', 'webinar', 'workcast.com'),
  provider('Remo', 'webinar', 'remo.co'),
  provider('Airmeet', 'webinar', 'airmeet.com'),
  provider('StreamYard', 'webinar', 'streamyard.com'),
  provider('Microsoft Live Events', 'webinar', 'teams.microsoft.com/live.'),
];

const LOOKS_LIKE_ADDRESS = /^(https?:\/\/[^/\s@]|[^/\s@]+\.[^/\s@])/i;
const HAS_SCHEME = /^https?:\/\//i;

function normalize(text: string) {
  const address = HAS_SCHEME.test(text) ? text : `https://${text}`;
  // A phone's URL class does not do this by itself.
  const lowered = address.replace(/^\w+:\/\/[^/?#]*/, (origin) => origin.toLowerCase());
  try {
    // Parsing also adds a missing slash after the host and escapes spaces, so "/j/1 (room 2)" ends
    // as "/j/1%20(room%202)".
    return new URL(lowered).href;
  } catch {
    // URL throws on what it cannot parse, such as a port in letters. The address is still usable
    // for matching, but nothing in it is escaped.
    return lowered;
  }
}

/** Whether a text is the address of an online meeting, and whose. */
export function identifyMeetingProvider(text: string | null | undefined) {
  // Null and undefined become empty text, which the pattern below turns away.
  const original = text?.trim() ?? '';
  if (!LOOKS_LIKE_ADDRESS.test(original)) return undefined;
  const url = normalize(original);
  // A pattern may match anywhere, also in the query: "go.example/?to=whereby.com" counts as
  // Whereby.
  const known = meetingProviders.find(({ patterns }) =>
    patterns.some((pattern) => pattern.test(url) || pattern.test(original)),
  );
  // "C.J. Hambros plass 2" is a street.
  if (!known && /\s/.test(original) && !HAS_SCHEME.test(original)) return undefined;
  // An unknown host is still a meeting here, as "vimeo.com/123" is. Its name is a translated text
  // and no table entry, so "Unknown provider" has no category.
  return { original, url, provider: known?.name ?? __('system.unknown_provider') };
}

export const getMeetingProviderCategory = (name: string) =>
  meetingProviders.find((entry) => entry.name === name)?.category;
