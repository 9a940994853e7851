import { fold } from '../../lib/paging';

const SHORTEST_BEGINNING = 4;
const MOST_WORDS = 50;

/** Short words that say nothing about what a person looks for, in all languages of the app. */
const fillers = new Set(
  `ab af als alt am an and are as at att auf aus av be bei bin bis but by can da das de deg dem den
  der des det dig din dit do du eg ei ein en er es et ett fa fra for fur get got ha had ham han har
  has hat he her him his hon how hun hur hva ich if ihr ikk im in is ist it its ja jag jeg kan let
  ma man may me med meg mig min mir mit mot my na nar nei new no not nu nur ny ob of og om on op opp
  or os oss our out pa sa se she sie sig sin so ta the til to too um und uns up upp ur us ut vad var
  ved vi vid vil von vor war was we wer who why wie wil wir you zu zum zur`.split(/\s+/),
);

export const wordsOf = (text: string) => text.normalize().match(/[\p{L}\p{N}]+/gu) ?? [];

/** What a prompt looks for: each gives whether one word of a text fits. */
export function wantedWords(prompt: string) {
  const words = new Set(wordsOf(fold(prompt)));
  return (
    [...words]
      .filter((word) => word.length > 1 && !fillers.has(word))
      .slice(0, MOST_WORDS)
      // "car" is not meant to find a caretaker.
      .map(
        (wanted) => (word: string) =>
          wanted.length < SHORTEST_BEGINNING ? word === wanted : word.startsWith(wanted),
      )
  );
}
