/** Last parts and endings of our languages' long words, before which these may break. */
const parts = [
  'admin adresse anfrage arbeit archiv aufgabe bedingung beitrag benutzer besitzer bild code datum',
  'daten definiert einstellung erfassung ergebnis foto information kehrend liste mitglied nummer',
  'option partner person profil schaft team text verbindung verlauf verwaltung werbung wichtel zahl',
  'zeichen zugriff zusammen',
  'administrat anmod anslutning avisering behörighet betingels bevis bibliotek billede dato delning',
  'forbindelse forespørsel forespørsl forespørgsel forespørgsl frist förfråg historik inbjudan',
  'indstilling inlägg innlegg innstilling inställning invitasjon invitation kapsler koden krav',
  'lenke link lista länk medlem ment modus opslag overskrift policy politik registrer spørgs spørs',
  'tekst tilgang tidspunkt tittel vilkår villkor varsl',
  'chung denheit fikation fizier fiser gung heiten keiten lichen licht lingene linger lung ninga',
  'ninger ringar ringene ringer rung sation sjon stützung tion toren torer tung tör ziert',
];

// A word that stands alone has no next line to move to, and so breaks sooner.
const FOUND = /^\p{L}{12,}$|<[^>]*>|\{\s*\w+|(?<!\p{L})\p{L}-(?=\p{L})|\p{L}{16,}/gu;
const BREAK = new RegExp(`(?<=\\p{L}{4})(?=${parts.join(' ').replaceAll(' ', '|')})`, 'giu');

/**
 * Marks where long words may break: on a narrow phone they would lose a letter to the next line.
 * "E-Mail" and the like may not, after their one letter.
 */
export const withSoftHyphens = (text: string) =>
  text.replace(FOUND, (found) => {
    if (/^[<{]/.test(found)) return found;
    return found.endsWith('-') ? `${found}\u2060` : found.replace(BREAK, '\u00AD');
  });
