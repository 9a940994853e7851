/**
 * Supplies the month names, day names and word for today that a calendar needs in one language.
 * Each language is kept as a compact row of strings, which `calendarNamesFor` looks up by its code
 * and splits into lists. English stands apart from the other rows because it is also the answer
 * for a code that has none, such as "es". The lists run in calendar order, so January is at index
 * 0, as `Date.getMonth` counts.
 */
export interface CalendarNames {
  monthNames: string[];
  monthNamesShort: string[];
  /** Begins with Sunday, as `Date.getDay` does. */
  dayNames: string[];
  dayNamesShort: string[];
  today: string;
}

type Row = [months: string, monthsShort: string, days: string, daysShort: string, today: string];

const english: Row = [
  'January February March April May June July August September October November December',
  'Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec',
  'Sunday Monday Tuesday Wednesday Thursday Friday Saturday',
  'Sun Mon Tue Wed Thu Fri Sat',
  'Today',
];

// French and Polish have no texts, but a device in those languages gets its own calendar.
const otherLanguages: Record<string, Row> = {
  nb: [
    'Januar Februar Mars April Mai Juni Juli August September Oktober November Desember',
    'Jan Feb Mar Apr Mai Jun Jul Aug Sep Okt Nov Des',
    'Søndag Mandag Tirsdag Onsdag Torsdag Fredag Lørdag',
    'Søn Man Tir Ons Tor Fre Lør',
    'I dag',
  ],
  sv: [
    'Januari Februari Mars April Maj Juni Juli Augusti September Oktober November December',
    'Jan Feb Mar Apr Maj Jun Jul Aug Sep Okt Nov Dec',
    'Söndag Måndag Tisdag Onsdag Torsdag Fredag Lördag',
    'Sön Mån Tis Ons Tor Fre Lör',
    'I dag',
  ],
  da: [
    'Januar Februar Marts April Maj Juni Juli August September Oktober November December',
    'Jan Feb Mar Apr Maj Jun Jul Aug Sep Okt Nov Dec',
    'Søndag Mandag Tirsdag Onsdag Torsdag Fredag Lørdag',
    'Søn Man Tir Ons Tor Fre Lør',
    'I dag',
  ],
  de: [
    'Januar Februar März April Mai Juni Juli August September Oktober November Dezember',
    'Jan Feb Mär Apr Mai Jun Jul Aug Sep Okt Nov Dez',
    'Sonntag Montag Dienstag Mittwoch Donnerstag Freitag Samstag',
    'So Mo Di Mi Do Fr Sa',
    'Heute',
  ],
  fr: [
    'Janvier Février Mars Avril Mai Juin Juillet Août Septembre Octobre Novembre Décembre',
    'Janv. Févr. Mars Avril Mai Juin Juil. Août Sept. Oct. Nov. Déc.',
    'Dimanche Lundi Mardi Mercredi Jeudi Vendredi Samedi',
    'Dim. Lun. Mar. Mer. Jeu. Ven. Sam.',
    "Aujourd'hui",
  ],
  pl: [
    'Styczeń Luty Marzec Kwiecień Maj Czerwiec Lipiec Sierpień Wrzesień Październik Listopad Grudzień',
    'Sty Lut Mar Kwi Maj Cze Lip Sie Wrz Paź Lis Gru',
    'Niedziela Poniedziałek Wtorek Środa Czwartek Piątek Sobota',
    'Ne Pn Wt Śr Cz Pt So',
    'Dzisiaj',
  ],
};

/**
 * Expects the bare code: "nb" finds its row, while "nb-NO" would get English. The lists are made
 * anew at each call, so a caller that changes one doesn't touch the rows.
 */
export function calendarNamesFor(language: string): CalendarNames {
  const [months, monthsShort, days, daysShort, today] = otherLanguages[language] ?? english;
  return {
    monthNames: months.split(' '),
    monthNamesShort: monthsShort.split(' '),
    dayNames: days.split(' '),
    dayNamesShort: daysShort.split(' '),
    today,
  };
}
