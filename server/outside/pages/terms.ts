/*
 * Serves the terms of use as a page in one of five languages. The query string decides the
 * language, the theme and the layout, while the words come from a fixed table. The handler picks
 * one entry of that table, turns its sections into headings and paragraphs, and leaves the
 * document around them to page(). It ignores the context, so the reply depends on the query alone.
 */
import type { Route } from '../../context';
import { html } from '../../lib/html';
import { readLocale, type Translated } from '../../lib/language';
import { page } from './page';

interface Terms {
  /**
   * Shown twice by page(): as the title of the document and as its main heading.
   */
  title: string;
  /**
   * Stands above the first section, in the softer of the two text colours.
   */
  note: string;
  /**
   * The order here is the order on the page. Each text becomes a single paragraph, and a line
   * break inside it would show as a mere space.
   */
  sections: [heading: string, text: string][];
}

/**
 * Each language has the same five sections in the same order: purpose, account, conduct, data and
 * leaving. The type does not enforce this, since a list of any length fits it, so a change in one
 * language has to be carried over to the other four by hand. The texts also describe what the app
 * does, such as who sees a phone number and what remains of a deleted account, and have to change
 * along with that behaviour.
 */
const terms: Translated<Terms> = {
  en: {
    title: 'Terms of use',
    note: 'These are sample terms for a local Tuvo server.',
    sections: [
      [
        'What Tuvo is for',
        'Tuvo helps people in a community to ask for help, lend a hand and meet. Agreements made here are between the people who make them.',
      ],
      [
        'Your account',
        'Use your own name and phone number, and keep your login codes to yourself.',
      ],
      [
        'Be kind',
        'Share only what you have the right to share, and nothing that harms or deceives others. You can report content and block people at any time.',
      ],
      [
        'Your data',
        'We store what you enter and what you do in the app. Others see your name, your picture and what you share with them. The owners of your groups and the admins of your units also see your phone number and e-mail address.',
      ],
      [
        'Leaving',
        'You can delete your account in the settings. Your personal details are removed; your posts, comments and messages stay without your name.',
      ],
    ],
  },
  nb: {
    title: 'Vilkår for bruk',
    note: 'Dette er eksempelvilkår for en lokal Tuvo-server.',
    sections: [
      [
        'Hva Tuvo er til',
        'Tuvo gjør det lett for folk i et fellesskap å be om hjelp, hjelpe til og møtes. Avtaler som inngås her, gjelder mellom dem som inngår dem.',
      ],
      [
        'Kontoen din',
        'Bruk ditt eget navn og telefonnummer, og hold innloggingskodene for deg selv.',
      ],
      [
        'Vis hensyn',
        'Del bare det du har rett til å dele, og ingenting som skader eller villeder andre. Du kan når som helst rapportere innhold og blokkere personer.',
      ],
      [
        'Opplysningene dine',
        'Vi lagrer det du legger inn og det du gjør i appen. Andre ser navnet ditt, bildet ditt og det du deler med dem. Eierne av gruppene dine og administratorene i enhetene dine ser også telefonnummeret og e-postadressen din.',
      ],
      [
        'Hvis du vil slutte',
        'Du kan slette kontoen i innstillingene. Personopplysningene dine fjernes; innlegg, kommentarer og meldinger blir stående uten navnet ditt.',
      ],
    ],
  },
  sv: {
    title: 'Användarvillkor',
    note: 'Det här är exempelvillkor för en lokal Tuvo-server.',
    sections: [
      [
        'Vad Tuvo är till för',
        'Tuvo gör det lätt för människor i en gemenskap att be om hjälp, hjälpa till och träffas. Avtal som ingås här gäller mellan dem som gör dem.',
      ],
      [
        'Ditt konto',
        'Använd ditt eget namn och telefonnummer, och håll dina inloggningskoder för dig själv.',
      ],
      [
        'Visa hänsyn',
        'Dela bara det du har rätt att dela, och inget som skadar eller vilseleder andra. Du kan när som helst anmäla innehåll och blockera personer.',
      ],
      [
        'Dina uppgifter',
        'Vi sparar det du skriver in och det du gör i appen. Andra ser ditt namn, din bild och det du delar med dem. Ägarna av dina grupper och administratörerna i dina enheter ser även ditt telefonnummer och din e-postadress.',
      ],
      [
        'Om du vill sluta',
        'Du kan radera ditt konto i inställningarna. Dina personuppgifter tas bort; inlägg, kommentarer och meddelanden finns kvar utan ditt namn.',
      ],
    ],
  },
  da: {
    title: 'Brugsvilkår',
    note: 'Dette er eksempelvilkår for en lokal Tuvo-server.',
    sections: [
      [
        'Hvad Tuvo er til',
        'Tuvo gør det let for folk i et fællesskab at bede om hjælp, give en hånd og mødes. Aftaler, der indgås her, gælder mellem dem, der indgår dem.',
      ],
      ['Din konto', 'Brug dit eget navn og telefonnummer, og hold dine loginkoder for dig selv.'],
      [
        'Vis hensyn',
        'Del kun det, du har ret til at dele, og intet, der skader eller vildleder andre. Du kan til enhver tid anmelde indhold og blokere personer.',
      ],
      [
        'Dine oplysninger',
        'Vi gemmer det, du indtaster, og det, du gør i appen. Andre ser dit navn, dit billede og det, du deler med dem. Ejerne af dine grupper og administratorerne i dine enheder ser også dit telefonnummer og din e-mailadresse.',
      ],
      [
        'Hvis du vil stoppe',
        'Du kan slette din konto i indstillingerne. Dine personoplysninger fjernes; opslag, kommentarer og beskeder bliver stående uden dit navn.',
      ],
    ],
  },
  de: {
    title: 'Nutzungsbedingungen',
    note: 'Dies sind Beispielbedingungen für einen lokalen Tuvo-Server.',
    sections: [
      [
        'Wofür Tuvo da ist',
        'Mit Tuvo können Menschen in einer Gemeinschaft um Hilfe bitten, mit anpacken und sich treffen. Vereinbarungen gelten zwischen denen, die sie treffen.',
      ],
      [
        'Ihr Konto',
        'Verwenden Sie Ihren eigenen Namen und Ihre eigene Telefonnummer, und behalten Sie Ihre Anmeldecodes für sich.',
      ],
      [
        'Nehmen Sie Rücksicht',
        'Teilen Sie nur, was Sie teilen dürfen, und nichts, was anderen schadet oder sie täuscht. Sie können jederzeit Inhalte melden und Personen blockieren.',
      ],
      [
        'Ihre Daten',
        'Wir speichern, was Sie eingeben und was Sie in der App tun. Andere sehen Ihren Namen, Ihr Bild und was Sie mit ihnen teilen. Die Besitzer Ihrer Gruppen und die Admins Ihrer Gemeinschaften sehen auch Ihre Telefonnummer und Ihre E-Mail-Adresse.',
      ],
      [
        'Wenn Sie gehen möchten',
        'Sie können Ihr Konto in den Einstellungen löschen. Ihre persönlichen Angaben werden entfernt; Beiträge, Kommentare und Nachrichten bleiben ohne Ihren Namen stehen.',
      ],
    ],
  },
};

export const termsRoute: Route = {
  method: 'GET',
  path: '/terms/',
  origins: 'any',
  // With "compact=1&theme=dark" the body gets the class "compact" and the html element the colour
  // scheme "dark". With neither, the layout stays undefined and the theme follows the browser.
  handle(_context, { query }) {
    // The result is used both as the key into the table and as the lang attribute of the page, so
    // the words and the language they are declared in cannot drift apart. Whatever readLocale can
    // return needs an entry in the table.
    const language = readLocale(query.get('locale'));
    const { title, note, sections } = terms[language];
    // Only "1" turns the compact layout on; "true" does nothing. The theme is looked up in a fixed
    // list instead of being passed on, so any other word gives undefined and never reaches the
    // style attribute. Being framed leaves frame-ancestors out of the policy, which lets other
    // pages embed this one. The status is left to the default of 200.
    return page({
      title,
      language,
      layout: query.get('compact') === '1' ? 'compact' : undefined,
      theme: (['light', 'dark'] as const).find((name) => name === query.get('theme')),
      isFramed: true,
      content: html`<p class="soft">${note}</p>
        ${sections.map(
          ([heading, text]) =>
            html`<h2>${heading}</h2>
              <p>${text}</p>`,
        )}`,
    });
  },
};
