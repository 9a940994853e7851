// What the server writes about help requests, in every language.
import type { Locale } from '@protocol';
import { readLocale, type Translated } from '../../lib/language';
import { startOf } from '../../lib/markup';
import type { RequestChange, StoredRequest } from '../../store';

/**
 * Takes one text per language in a fixed order: English, Norwegian, Swedish, Danish, German. All
 * five are plain strings, so the compiler notices a missing one but not two that have changed
 * places, and Norwegian and Danish are easily mixed up. The keys of the result are the codes by
 * which write picks a language. Another language means another parameter here, after which each
 * call that lacks it fails to compile, so no text can be forgotten.
 */
const words = (en: string, nb: string, sv: string, da: string, de: string): Translated => ({
  en,
  nb,
  sv,
  da,
  de,
});

/** What has happened to a request: {name} did it; {other} is the other side of an agreement. */
export const happenings: Record<RequestChange['kind'], Translated> = {
  edited: words(
    '{name} edited the request',
    '{name} redigerte forespørselen',
    '{name} redigerade förfrågan',
    '{name} redigerede forespørgslen',
    '{name} hat die Anfrage bearbeitet',
  ),
  agreed: words(
    '{name} made an agreement with {other}',
    '{name} inngikk en avtale med {other}',
    '{name} gjorde ett avtal med {other}',
    '{name} indgik en aftale med {other}',
    '{name} hat eine Vereinbarung mit {other} getroffen',
  ),
  agreementRemoved: words(
    '{name} ended the agreement with {other}',
    '{name} avsluttet avtalen med {other}',
    '{name} avslutade avtalet med {other}',
    '{name} ophævede aftalen med {other}',
    '{name} hat die Vereinbarung mit {other} aufgehoben',
  ),
  closed: words(
    '{name} closed the request',
    '{name} lukket forespørselen',
    '{name} stängde förfrågan',
    '{name} lukkede forespørgslen',
    '{name} hat die Anfrage geschlossen',
  ),
  reposted: words(
    '{name} activated the request again',
    '{name} aktiverte forespørselen igjen',
    '{name} aktiverade förfrågan igen',
    '{name} aktiverede forespørgslen igen',
    '{name} hat die Anfrage wieder aktiviert',
  ),
  askerGone: words(
    '{name} is no longer in the group',
    '{name} er ikke lenger i gruppen',
    '{name} är inte längre med i gruppen',
    '{name} er ikke længere i gruppen',
    '{name} ist nicht mehr in der Gruppe',
  ),
};

/**
 * Everything here goes out through write, which fills the slots {name}, {title}, {time} and
 * {count}. Any other slot, such as the {other} of the happenings, would reach the reader with its
 * braces. Slots must be spelled alike in all five languages, for the compiler does not check them,
 * though their place in the sentence may differ. closed and reposted are shared with the
 * happenings, so a new wording there changes both; askerGone has a wording of its own here. Texts
 * used for refusals need to do without slots, since explained passes no values.
 */
const texts = {
  canYouHelp: words(
    'Can you help {name}?',
    'Kan du hjelpe {name}?',
    'Kan du hjälpa {name}?',
    'Kan du hjælpe {name}?',
    'Können Sie {name} helfen?',
  ),
  offerHelp: words('Offer help', 'Tilby hjelp', 'Erbjud hjälp', 'Tilbyd hjælp', 'Hilfe anbieten'),
  willDoIt: words('I will do it', 'Jeg gjør det', 'Jag gör det', 'Jeg gør det', 'Ich mache es'),
  questionsFirst: words(
    'Questions first? Write to the requester.',
    'Har du spørsmål først? Skriv til den som spør.',
    'Frågor först? Skriv till den som frågar.',
    'Spørgsmål først? Skriv til den, der spørger.',
    'Erst noch Fragen? Schreiben Sie der Person, die fragt.',
  ),
  sendMessage: words(
    'Send message',
    'Send melding',
    'Skicka meddelande',
    'Send besked',
    'Nachricht senden',
  ),
  noMoreHelpers: words(
    'No more helpers needed',
    'Trenger ikke flere hjelpere',
    'Fler hjälpare behövs inte',
    'Der er ikke brug for flere hjælpere',
    'Keine weitere Hilfe nötig',
  ),
  inDialogueWith: words(
    'You are in dialogue with {name}',
    'Du er i dialog med {name}',
    'Du är i dialog med {name}',
    'Du er i dialog med {name}',
    'Sie sind im Dialog mit {name}',
  ),
  agreeNow: words('Agree now', 'Avtal nå', 'Gör avtal nu', 'Lav aftale nu', 'Jetzt vereinbaren'),
  goToChat: words('Go to chat', 'Gå til chat', 'Gå till chatten', 'Gå til chat', 'Zum Chat'),
  youAgreed: words(
    'You have an agreement',
    'Dere har en avtale',
    'Ni har ett avtal',
    'I har en aftale',
    'Sie haben eine Vereinbarung',
  ),
  youAgreedWith: words(
    'You have an agreement with {name}',
    'Du har en avtale med {name}',
    'Du har ett avtal med {name}',
    'Du har en aftale med {name}',
    'Sie haben eine Vereinbarung mit {name}',
  ),
  gotHelp: words(
    'Did you get the help you needed?',
    'Fikk du den hjelpen du trengte?',
    'Fick du den hjälp du behövde?',
    'Fik du den hjælp, du havde brug for?',
    'Haben Sie die Hilfe bekommen, die Sie brauchten?',
  ),
  yesClose: words(
    'Yes, close request',
    'Ja, lukk forespørselen',
    'Ja, stäng förfrågan',
    'Ja, luk forespørgslen',
    'Ja, Anfrage schließen',
  ),
  isExpired: words(
    'This request has expired',
    'Denne forespørselen er utløpt',
    'Förfrågan har gått ut',
    'Denne forespørgsel er udløbet',
    'Diese Anfrage ist abgelaufen',
  ),
  isSolved: words(
    'This request is solved',
    'Denne forespørselen er løst',
    'Förfrågan är löst',
    'Denne forespørgsel er løst',
    'Diese Anfrage ist erledigt',
  ),
  activateAgain: words(
    'Activate again',
    'Aktiver igjen',
    'Aktivera igen',
    'Aktiver igen',
    'Wieder aktivieren',
  ),
  registerTime: words(
    'Register time',
    'Registrer tid',
    'Registrera tid',
    'Registrer tid',
    'Zeit erfassen',
  ),
  makeAgreement: words(
    'Make agreement',
    'Inngå avtale',
    'Gör avtal',
    'Indgå aftale',
    'Vereinbaren',
  ),
  whoAgrees: words(
    'Who do you agree with?',
    'Hvem har du avtalt med?',
    'Vem har du kommit överens med?',
    'Hvem har du aftalt med?',
    'Mit wem haben Sie es vereinbart?',
  ),
  confirm: words('Confirm', 'Bekreft', 'Bekräfta', 'Bekræft', 'Bestätigen'),
  removeAgreement: words(
    'Remove agreement',
    'Fjern avtale',
    'Ta bort avtal',
    'Fjern aftale',
    'Vereinbarung aufheben',
  ),
  removeAgreementWith: words(
    'Remove agreement with',
    'Fjern avtale med',
    'Ta bort avtal med',
    'Fjern aftale med',
    'Vereinbarung aufheben mit',
  ),
  withdraw: words(
    'Withdraw from agreement',
    'Trekk deg fra avtalen',
    'Dra dig ur avtalet',
    'Træk dig fra aftalen',
    'Von der Vereinbarung zurücktreten',
  ),
  withdrawTitle: words(
    'Withdraw from the agreement?',
    'Trekke deg fra avtalen?',
    'Dra dig ur avtalet?',
    'Trække dig fra aftalen?',
    'Von der Vereinbarung zurücktreten?',
  ),
  withdrawText: words(
    'The dialogue stays open.',
    'Dialogen fortsetter.',
    'Dialogen fortsätter.',
    'Dialogen fortsætter.',
    'Der Dialog bleibt offen.',
  ),
  withdrawYes: words('Withdraw', 'Trekk deg', 'Dra dig ur', 'Træk dig', 'Zurücktreten'),
  close: words(
    'Close request',
    'Lukk forespørselen',
    'Stäng förfrågan',
    'Luk forespørgslen',
    'Anfrage schließen',
  ),
  closeTitle: words(
    'Close the request?',
    'Lukke forespørselen?',
    'Stänga förfrågan?',
    'Lukke forespørgslen?',
    'Anfrage schließen?',
  ),
  closeText: words(
    'It is marked as solved and takes no more answers.',
    'Den merkes som løst og tar ikke imot flere svar.',
    'Den markeras som löst och tar inte emot fler svar.',
    'Den markeres som løst og tager ikke imod flere svar.',
    'Sie gilt dann als erledigt und nimmt keine Antworten mehr an.',
  ),
  remove: words('Delete', 'Slett', 'Ta bort', 'Slet', 'Löschen'),
  removeTitle: words(
    'Delete the request?',
    'Slette forespørselen?',
    'Ta bort förfrågan?',
    'Slette forespørgslen?',
    'Anfrage löschen?',
  ),
  removeText: words(
    'It disappears for everyone and cannot be brought back.',
    'Den forsvinner for alle og kan ikke hentes tilbake.',
    'Den försvinner för alla och kan inte hämtas tillbaka.',
    'Den forsvinder for alle og kan ikke hentes tilbage.',
    'Sie verschwindet für alle und kommt nicht zurück.',
  ),
  removeYes: words(
    'Delete request',
    'Slett forespørselen',
    'Ta bort förfrågan',
    'Slet forespørgslen',
    'Anfrage löschen',
  ),
  edit: words('Edit', 'Rediger', 'Redigera', 'Rediger', 'Bearbeiten'),
  tip: words('Tip someone', 'Tips noen', 'Tipsa någon', 'Tip nogen', 'Jemandem empfehlen'),
  report: words('Report', 'Rapporter', 'Anmäl', 'Anmeld', 'Melden'),
  block: words('Block', 'Blokker', 'Blockera', 'Bloker', 'Blockieren'),
  groupChat: words('Group chat', 'Gruppechat', 'Gruppchatt', 'Gruppechat', 'Gruppenchat'),
  helpers: words('Helpers', 'Hjelpere', 'Hjälpare', 'Hjælpere', 'Helfer'),
  agreed: words('Agreed', 'Avtalt', 'Avtalat', 'Aftalt', 'Vereinbart'),
  inDialogue: words('In dialogue', 'I dialog', 'I dialog', 'I dialog', 'Im Dialog'),
  inTheChat: words('In the chat', 'I chatten', 'I chatten', 'I chatten', 'Im Chat'),
  solved: words('Solved', 'Løst', 'Löst', 'Løst', 'Erledigt'),
  expired: words('Expired', 'Utløpt', 'Utgången', 'Udløbet', 'Abgelaufen'),
  agreementWith: words(
    'Agreement with {name}',
    'Avtale med {name}',
    'Avtal med {name}',
    'Aftale med {name}',
    'Vereinbart mit {name}',
  ),
  countAgreed: words(
    '{count} agreed',
    '{count} avtalt',
    '{count} avtal',
    '{count} aftalt',
    '{count} vereinbart',
  ),
  countInDialogue: words(
    '{count} in dialogue',
    '{count} i dialog',
    '{count} i dialog',
    '{count} i dialog',
    '{count} im Dialog',
  ),
  countAnswered: words(
    '{count} answered',
    '{count} har svart',
    '{count} har svarat',
    '{count} har svaret',
    '{count} geantwortet',
  ),
  hours: words('{count} h', '{count} t', '{count} tim', '{count} t', '{count} Std.'),

  // Conversations
  ask: words(
    'Do you have an agreement with {name}?',
    'Har du en avtale med {name}?',
    'Har du ett avtal med {name}?',
    'Har du en aftale med {name}?',
    'Haben Sie eine Vereinbarung mit {name}?',
  ),
  weAgreed: words(
    'Yes, we agreed',
    'Ja, vi er enige',
    'Ja, vi är överens',
    'Ja, vi er enige',
    'Ja, haben wir',
  ),
  undone: words(
    'The agreement was withdrawn',
    'Avtalen ble trukket tilbake',
    'Avtalet drogs tillbaka',
    'Aftalen blev trukket tilbage',
    'Die Vereinbarung wurde zurückgezogen',
  ),
  timeSpent: words('Time spent', 'Tidsbruk', 'Tidsåtgång', 'Tidsforbrug', 'Zeitaufwand'),
  howLong: words(
    'How long did it take?',
    'Hvor lang tid tok det?',
    'Hur lång tid tog det?',
    'Hvor lang tid tog det?',
    'Wie lange hat es gedauert?',
  ),
  registered: words(
    '{name} registered {time}',
    '{name} registrerte {time}',
    '{name} registrerade {time}',
    '{name} registrerede {time}',
    '{name} hat {time} erfasst',
  ),
  noDuration: words(
    'no duration',
    'ingen varighet',
    'ingen varaktighet',
    'ingen varighed',
    'keine Dauer',
  ),

  // Refusals
  isFull: words(
    'All places are taken.',
    'Alle plassene er tatt.',
    'Alla platser är tagna.',
    'Alle pladser er taget.',
    'Alle Plätze sind vergeben.',
  ),
  isClosed: words(
    'This request takes no more answers.',
    'Denne forespørselen tar ikke imot flere svar.',
    'Förfrågan tar inte emot fler svar.',
    'Denne forespørgsel tager ikke imod flere svar.',
    'Diese Anfrage nimmt keine Antworten mehr an.',
  ),
  needsDescription: words(
    'Description is required',
    'Beskrivelse er påkrevd',
    'Beskrivning krävs',
    'Beskrivelse er påkrævet',
    'Eine Beschreibung ist erforderlich',
  ),
  endsTooEarly: words(
    'The end must be after the start',
    'Slutt må være etter start',
    'Slutet måste vara efter starten',
    'Slut skal være efter start',
    'Das Ende muss nach dem Beginn liegen',
  ),
  publishedTooLate: words(
    'Publish date cannot be after start date',
    'Publiseringsdatoen kan ikke være etter startdatoen',
    'Publiceringsdatumet kan inte vara efter startdatumet',
    'Udgivelsesdatoen kan ikke være efter startdatoen',
    'Das Veröffentlichungsdatum darf nicht nach dem Beginn liegen',
  ),
  repeatNeedsStart: words(
    'Select a start date for a recurring request',
    'Velg en startdato for en gjentakende forespørsel',
    'Välj ett startdatum för en återkommande förfrågan',
    'Vælg en startdato for en tilbagevendende forespørgsel',
    'Wählen Sie ein Startdatum für eine wiederkehrende Anfrage',
  ),
  repeatUnreadable: words(
    'The repetition cannot be read',
    'Gjentakelsen kan ikke leses',
    'Upprepningen kan inte läsas',
    'Gentagelsen kan ikke læses',
    'Die Wiederholung ist nicht lesbar',
  ),
  tipUnseen: words(
    'Somebody among them can no longer see this request. Choose again.',
    'Noen av dem kan ikke lenger se denne forespørselen. Velg på nytt.',
    'Någon av dem kan inte längre se förfrågan. Välj igen.',
    'Nogen af dem kan ikke længere se denne forespørgsel. Vælg igen.',
    'Jemand davon kann diese Anfrage nicht mehr sehen. Bitte wählen Sie neu.',
  ),
  takesNoHours: words(
    'No hours can be registered for this help any more.',
    'Det kan ikke lenger registreres timer for denne hjelpen.',
    'Det går inte längre att registrera timmar för den här hjälpen.',
    'Der kan ikke længere registreres timer for denne hjælp.',
    'Für diese Hilfe können keine Stunden mehr erfasst werden.',
  ),

  // Inbox
  needsHelp: words(
    '{name} needs help: {title}',
    '{name} trenger hjelp: {title}',
    '{name} behöver hjälp: {title}',
    '{name} har brug for hjælp: {title}',
    '{name} braucht Hilfe: {title}',
  ),
  agreementEnded: words(
    'Your agreement with {name} has ended',
    'Avtalen din med {name} er avsluttet',
    'Ditt avtal med {name} är avslutat',
    'Din aftale med {name} er afsluttet',
    'Ihre Vereinbarung mit {name} ist beendet',
  ),
  deleted: words(
    'The request has been deleted',
    'Forespørselen er slettet',
    'Förfrågan har tagits bort',
    'Forespørgslen er slettet',
    'Die Anfrage wurde gelöscht',
  ),
  closed: happenings.closed,
  reposted: happenings.reposted,
  closedEarly: words(
    'The request was closed before its start',
    'Forespørselen ble lukket før den startet',
    'Förfrågan stängdes innan den började',
    'Forespørgslen blev lukket, før den begyndte',
    'Die Anfrage wurde vor ihrem Beginn geschlossen',
  ),
  askerGone: words(
    '{name} is no longer in the group, and needs no more help there',
    '{name} er ikke lenger i gruppen, og trenger ikke mer hjelp der',
    '{name} är inte längre med i gruppen, och behöver ingen mer hjälp där',
    '{name} er ikke længere i gruppen, og har ikke brug for mere hjælp der',
    '{name} ist nicht mehr in der Gruppe und braucht dort keine Hilfe mehr',
  ),
  helperDeleted: words(
    'A helper has deleted their account, so a place is free again',
    'En hjelper har slettet kontoen sin, så en plass er ledig igjen',
    'En hjälpare har tagit bort sitt konto, så en plats är ledig igen',
    'En hjælper har slettet sin konto, så en plads er ledig igen',
    'Jemand, der helfen wollte, hat das Konto gelöscht. Ein Platz ist wieder frei.',
  ),
  newTime: words(
    '{name} changed the time',
    '{name} endret tidspunktet',
    '{name} ändrade tiden',
    '{name} ændrede tidspunktet',
    '{name} hat die Zeit geändert',
  ),
} satisfies Record<string, Translated>;

/**
 * Follows from the object above, so a new text can be used as soon as it is added, and a misspelt
 * or removed key fails to compile where it is used. This works because texts is checked with
 * satisfies: an annotation as a Record of strings would widen the keys to any string.
 */
export type TextKey = keyof typeof texts;

/**
 * Looks up the text by key and language and fills its slots in a single pass. For example,
 * 'registered' in English with the name Kari and the time '2 h' gives 'Kari registered 2 h'.
 * Inserted values are not searched again, so a title that itself contains {name} stays as typed.
 * Because a function supplies the replacement, a dollar sign in a name or title has no special
 * meaning either. Values go in unescaped, so whoever places the result in markup has to escape
 * them.
 */
export const write = (
  locale: Locale,
  key: TextKey,
  fill: { name?: string; title?: string; time?: string; count?: number } = {},
) =>
  texts[key][locale].replace(/\{(name|title|time|count)\}/g, (_, slot: keyof typeof fill) => {
    // A slot without a value becomes empty text, so the braces do not show. Zero is a value and is
    // kept, since ?? gives way to null and undefined alone: a count of 0 reads '0 agreed'.
    const value = fill[slot] ?? '';
    // Text goes in unchanged, while a number is written the way the language does, with two
    // decimals at most and none that are not needed. A count of 1.5 hours becomes '1.5 h' in
    // English and '1,5 t' in Norwegian, 1.256 is rounded to 1.26, and 2 stays '2'. A number that
    // has already been turned into a string misses this, so counts should be passed as numbers.
    return typeof value === 'string'
      ? value
      : new Intl.NumberFormat(locale, { maximumFractionDigits: 2 }).format(value);
  });

/** What a refusal tells the person who is refused. */
export const explained = ({ user }: { user: { locale: string | null } }, key: TextKey) => ({
  description: write(readLocale(user.locale), key),
});

/** What a request without a title is called. */
export const titleOf = ({ title, description }: StoredRequest) => title || startOf(description);
