/*
 * Turns a fixed table of example searches into rows for one language. An entry pairs an icon with
 * its texts by locale, and the lookup picks the pair for the locale given, so the examples keep
 * their order in every language.
 */
import type { Locale, SearchSample } from '@protocol';
import type { Translated } from '../../lib/language';

/**
 * The text pairs go by position: first the prompt, then the body. Swapping them would still pass
 * the type check, as both are strings.
 */
const samples: [icon: string, texts: Translated<[prompt: string, body: string]>][] = [
  [
    '🎬',
    {
      en: ['Watch a film', 'Find an evening out with the people around you.'],
      nb: ['Se en film', 'Finn en kveld ute med folk i nærheten.'],
      sv: ['Se en film', 'Hitta en kväll ute med folk i närheten.'],
      da: ['Se en film', 'Find en aften ude med folk i nærheden.'],
      de: ['Einen Film sehen', 'Finden Sie einen Abend mit Menschen aus Ihrer Nähe.'],
    },
  ],
  [
    '🎹',
    {
      en: ['Carry a piano', 'See who could use a strong pair of hands.'],
      nb: ['Bære et piano', 'Se hvem som trenger et par sterke hender.'],
      sv: ['Bära ett piano', 'Se vem som behöver ett par starka händer.'],
      da: ['Bære et piano', 'Se, hvem der har brug for et par stærke hænder.'],
      de: ['Ein Piano tragen', 'Sehen Sie nach, wer zwei starke Hände braucht.'],
    },
  ],
  [
    '🧘',
    {
      en: ['Try yoga', 'Discover a group for something new.'],
      nb: ['Prøve yoga', 'Oppdag en gruppe for noe nytt.'],
      sv: ['Prova yoga', 'Upptäck en grupp för något nytt.'],
      da: ['Prøve yoga', 'Opdag en gruppe for noget nyt.'],
      de: ['Yoga ausprobieren', 'Entdecken Sie eine Gruppe für etwas Neues.'],
    },
  ],
];

/** One example for each kind that the search finds. */
export const searchSamples = (locale: Locale) =>
  samples.map(([icon, texts]): SearchSample => {
    // The prompt doubles as the title: for 'nb' the first row has 'Se en film' in both fields.
    const [prompt, body] = texts[locale];
    return { prompt, icon, title: prompt, body };
  });
