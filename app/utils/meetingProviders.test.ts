/*
 * Checks which texts pass as meeting addresses, how they are rewritten and whose name they get.
 */
import { getMeetingProviderCategory, identifyMeetingProvider } from './meetingProviders';

// The port in "Meet.example:port/A" is no number, so URL throws and the text comes back with only
// its host lowered.
test.each([
  [' US02web.Zoom.us/j/AbC ', 'https://us02web.zoom.us/j/AbC', 'Zoom'],
  ['HTTP://MEET.GOOGLE.COM', 'http://meet.google.com/', 'Google Meet'],
  ['8x8.vc/room', 'https://8x8.vc/room', 'Jitsi Meet'],
  ['events.bluejeans.com/x', 'https://events.bluejeans.com/x', 'BlueJeans'],
  ['bbb.school.no/b/x', 'https://bbb.school.no/b/x', 'BigBlueButton'],
  ['go.example/?to=whereby.com', 'https://go.example/?to=whereby.com', 'Whereby'],
  ['vimeo.com/123', 'https://vimeo.com/123', 'Unknown provider'],
  ['newswire.com', 'https://newswire.com/', 'Unknown provider'],
  ['Meet.example:port/A', 'https://meet.example:port/A', 'Unknown provider'],
  ['zoom.us/j/1 (room 2)', 'https://zoom.us/j/1%20(room%202)', 'Zoom'],
])('%s is a meeting', (text, url, provider) => {
  expect(identifyMeetingProvider(text)).toEqual({ original: text.trim(), url, provider });
});

// "C.J" and "3.e" look like the start of a host; those two rows fail later, for having a space and
// no known provider. The "@" and the words before the address stop the last two at once.
test.each([
  undefined,
  '',
  'zoom',
  'St. Hanshaugen, Oslo',
  'C.J. Hambros plass 2',
  '3.etasje, Storgata 12',
  'anna@zoom.us',
  'Join at zoom.us/j/1',
])('%s is no meeting', (text) => expect(identifyMeetingProvider(text)).toBeUndefined());

test('only a listed name has a category', () => {
  expect(['Whereby', 'Unknown provider'].map(getMeetingProviderCategory)).toEqual([
    'webinar',
    undefined,
  ]);
});
