import emojiRegex from 'emoji-regex';

// A default import loads with its importer, so this one stands apart from the start-up.
export const EMOJI = emojiRegex();
