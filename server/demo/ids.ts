import { demoPeople } from './demoPeople';

/** The id of a demo record by its short name: "Anna", or "G1" for g0000000000000001. */
export function demoId(name: string) {
  const [, letter, number] = /^([A-Z])(\d+)$/.exec(name) ?? [];
  if (letter && number) return letter.toLowerCase() + number.padStart(16, '0');
  const person = demoPeople.find((each) => `${each.name} `.startsWith(`${name} `));
  if (!person) throw new Error(`No demo record is called ${name}`);
  return person._id;
}

/** The ids of a list like "Anna, P5-P9". */
export function demoIds(list: string) {
  return (list.match(/[^,\s]+/g) ?? []).flatMap((name) => {
    const [, letter, first, last] = /^([A-Z])(\d+)-[A-Z](\d+)$/.exec(name) ?? [];
    if (!letter) return demoId(name);
    const length = Number(last) - Number(first) + 1;
    return Array.from({ length }, (_, index) => demoId(letter + (Number(first) + index)));
  });
}
