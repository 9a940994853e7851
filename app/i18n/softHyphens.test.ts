/*
 * Checks where `withSoftHyphens` lets words break and which pieces it leaves alone.
 */
import { withSoftHyphens } from './softHyphens';

// "Veranstaltungen" has 15 letters: enough for the 12 asked of a lone word, too few for the 16
// asked beside others.
test.each([
  ['Neue Mitgliedschaftsanfragen', 'Neue Mitglied-schafts-anfragen'],
  ['Veröffentlichungsdatum', 'Veröffentli-chungs-datum'],
  ['Gruppeinnstillinger', 'Gruppe-innstil-linger'],
  ['Samarbetspartnern', 'Samarbets-partnern'],
  ['Medlemsbetingelserne', 'Medlems-betingelserne'],
  ['Veranstaltungen', 'Veranstal-tungen'],
  ['Forespørgsler', 'Fore-spørgsler'],
  ['Forespørsler', 'Fore-spørsler'],
  ['Neue Veranstaltungen', 'Neue Veranstaltungen'],
  ['Neue E-Mail-Adresse', 'Neue E-\u2060Mail-Adresse'],
  ['{mitgliedschaftsanfrage} <a href="#mitgliedschaftsanfrage">', undefined],
])('"%s" may break as "%s"', (text, expected = text) => {
  // Soft hyphens are invisible, so they are compared as plain ones.
  expect(withSoftHyphens(text).replaceAll('\u00AD', '-')).toBe(expected);
});
