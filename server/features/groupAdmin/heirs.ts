/*
 * Notifies the user who has taken over a group or a unit that they lead it now. The event carries
 * the user and a place, and the kind of place decides the title, the text and the page the
 * notification links to.
 */
import type { Feature } from '../../context';
import type { Translated } from '../../lib/language';
import { inform } from '../notifications';

const leadsGroup: Translated = {
  en: 'The last owner has left. You lead the group now.',
  nb: 'Den siste eieren har forlatt gruppen. Nå leder du den.',
  sv: 'Den sista ägaren har lämnat gruppen. Nu leder du den.',
  da: 'Den sidste ejer har forladt gruppen. Nu leder du den.',
  de: 'Der letzte Besitzer hat die Gruppe verlassen. Jetzt leiten Sie sie.',
};
const leadsUnit: Translated = {
  en: 'The last admin has left. You lead the unit now.',
  nb: 'Den siste administratoren har forlatt enheten. Nå leder du den.',
  sv: 'Den sista administratören har lämnat enheten. Nu leder du den.',
  da: 'Den sidste administrator har forladt enheden. Nu leder du den.',
  de: 'Der letzte Administrator hat die Gemeinschaft verlassen. Jetzt leiten Sie sie.',
};

/**
 * The mere presence of groupId picks the group's version, so a place that carried both ids would
 * be announced as a group. What is left of the event after userId is taken off is the place
 * itself.
 */
export const tellHeir: NonNullable<Feature['on']>['tookOver'] = (context, { userId, ...place }) => {
  const { db } = context;
  inform(
    context,
    userId,
    'groupId' in place
      ? {
          kind: 'membership',
          title: db.groups.require(place.groupId).title,
          // Handed over as a function of the locale, so the language is not settled here.
          body: (locale) => leadsGroup[locale],
          href: `/groups/${place.groupId}`,
          item: { itemType: 'Groups', itemId: place.groupId },
        }
      : {
          kind: 'membership',
          fromTeamId: place.teamId,
          title: db.units.require(place.teamId).name,
          body: (locale) => leadsUnit[locale],
          href: `/units/${place.teamId}`,
        },
  );
};
