// What the server writes about help requests, in every language.
import type { Locale } from '@protocol';
import { readLocale, type Translated } from '../../lib/language';

const words = (en: string, nb: string, sv: string, da: string, de: string): Translated => ({
  en,
  nb,
  sv,
  da,
  de,
});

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
    'Erst noch Fragen? Schreib der Person, die fragt.',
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
    'Sie sind im Gespräch mit {name}',
  ),
  agreeNow: words('Agree now', 'Avtal nå', 'Kom överens nu', 'Lav aftale nu', 'Jetzt vereinbaren'),
  goToChat: words('Go to chat', 'Gå til chat', 'Gå till chatten', 'Gå til chat', 'Zum Chat'),
  youAgreed: words(
    'You have an agreement',
    'Dere har en avtale',
    'Ni har en överenskommelse',
    'I har en aftale',
    'Ihr habt eine Vereinbarung',
  ),
  youAgreedWith: words(
    'You have an agreement with {name}',
    'Du har en avtale med {name}',
    'Du har en överenskommelse med {name}',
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
    'Diese Anfrage ist gelöst',
  ),
  activateAgain: words(
    'Activate again',
    'Aktiver igjen',
    'Aktivera igen',
    'Aktivér igen',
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
    'Kom överens',
    'Indgå aftale',
    'Vereinbarung treffen',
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
    'Ta bort överenskommelse',
    'Fjern aftale',
    'Vereinbarung aufheben',
  ),
  removeAgreementWith: words(
    'Remove agreement with',
    'Fjern avtale med',
    'Ta bort överenskommelse med',
    'Fjern aftale med',
    'Vereinbarung aufheben mit',
  ),
  withdraw: words(
    'Withdraw from agreement',
    'Trekk deg fra avtalen',
    'Dra dig ur överenskommelsen',
    'Træk dig fra aftalen',
    'Von der Vereinbarung zurücktreten',
  ),
  withdrawTitle: words(
    'Withdraw from the agreement?',
    'Trekke deg fra avtalen?',
    'Dra dig ur överenskommelsen?',
    'Trække dig fra aftalen?',
    'Von der Vereinbarung zurücktreten?',
  ),
  withdrawText: words(
    'The dialogue stays open.',
    'Dialogen fortsetter.',
    'Dialogen fortsätter.',
    'Dialogen fortsætter.',
    'Das Gespräch bleibt offen.',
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
    'Sie gilt dann als gelöst und nimmt keine Antworten mehr an.',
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
  report: words('Report', 'Rapporter', 'Rapportera', 'Rapportér', 'Melden'),
  block: words('Block', 'Blokker', 'Blockera', 'Blokér', 'Blockieren'),
  groupChat: words('Group chat', 'Gruppechat', 'Gruppchatt', 'Gruppechat', 'Gruppenchat'),
  helpers: words('Helpers', 'Hjelpere', 'Hjälpare', 'Hjælpere', 'Helfende'),
  agreed: words('Agreed', 'Avtalt', 'Överens', 'Aftalt', 'Vereinbart'),
  inDialogue: words('In dialogue', 'I dialog', 'I dialog', 'I dialog', 'Im Gespräch'),
  inTheChat: words('In the chat', 'I chatten', 'I chatten', 'I chatten', 'Im Chat'),
  solved: words('Solved', 'Løst', 'Löst', 'Løst', 'Gelöst'),
  expired: words('Expired', 'Utløpt', 'Utgången', 'Udløbet', 'Abgelaufen'),
  agreementWith: words(
    'Agreement with {name}',
    'Avtale med {name}',
    'Överens med {name}',
    'Aftale med {name}',
    'Vereinbart mit {name}',
  ),
  countAgreed: words(
    '{count} agreed',
    '{count} avtalt',
    '{count} överens',
    '{count} aftalt',
    '{count} vereinbart',
  ),
  countInDialogue: words(
    '{count} in dialogue',
    '{count} i dialog',
    '{count} i dialog',
    '{count} i dialog',
    '{count} im Gespräch',
  ),
  countAnswered: words(
    '{count} answered',
    '{count} har svart',
    '{count} har svarat',
    '{count} har svaret',
    '{count} haben geantwortet',
  ),
  hours: words('{count} h', '{count} t', '{count} h', '{count} t', '{count} Std.'),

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
  noteTooLong: words(
    'The note is too long',
    'Notatet er for langt',
    'Anteckningen är för lång',
    'Noten er for lang',
    'Die Notiz ist zu lang',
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
    '{name} ended the agreement',
    '{name} avsluttet avtalen',
    '{name} avslutade överenskommelsen',
    '{name} afsluttede aftalen',
    '{name} hat die Vereinbarung beendet',
  ),
  deleted: words(
    'The request has been deleted',
    'Forespørselen er slettet',
    'Förfrågan har tagits bort',
    'Forespørgslen er slettet',
    'Die Anfrage wurde gelöscht',
  ),
  closedEarly: words(
    'The request was closed before its start',
    'Forespørselen ble lukket før den startet',
    'Förfrågan stängdes innan den började',
    'Forespørgslen blev lukket, før den begyndte',
    'Die Anfrage wurde vor ihrem Beginn geschlossen',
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

export type TextKey = keyof typeof texts;

export const write = (
  locale: Locale,
  key: TextKey,
  fill: { name?: string; title?: string; count?: number } = {},
) =>
  texts[key][locale].replace(/\{(name|title|count)\}/g, (_, slot: keyof typeof fill) => {
    const value = fill[slot] ?? '';
    return typeof value === 'string'
      ? value
      : new Intl.NumberFormat(locale, { maximumFractionDigits: 2 }).format(value);
  });

/** What a refusal tells the person who is refused. */
export const explained = ({ user }: { user: { locale: string | null } }, key: TextKey) => ({
  description: write(readLocale(user.locale), key),
});
