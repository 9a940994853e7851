/*
 * Answers what a logged-in person asks about units and their organisations, and records that they
 * accept a unit's terms. The handlers read the store and shape the answer with the helpers of the
 * neighbouring modules, and the acceptance alone writes, by way of enterUnit. Except for the
 * single unit, what a person gets depends on their memberships, organisations or groups. The list
 * of owed terms and its badge share one helper, so the number always fits the list.
 */
import type { Feature } from '../../context';
import { conflict, notAllowed, notFound } from '../../lib/errors';
import { by, matching, pageOf, wholeUnlessPaged } from '../../lib/paging';
import type { Store } from '../../store';
import { administeredUnits, enterUnit, organisationsOf, shortUnit, unitIdsOf } from './membership';
import { owesTerms, unitRecord, unitRow } from './record';

export {
  administeredUnits,
  administers,
  createUnit,
  enterUnit,
  organisationsOf,
  setAdmin,
  shortUnit,
  unitIdsOf,
} from './membership';
export { bySeniority, leaveAllUnits, leaveUnit, seniorAdminOf } from './leaving';
export { listsMembersOf, owesTerms, ownsAGroup, seesMembersOf } from './record';

const unitsWithNewTerms = (db: Store, userId: string) =>
  unitIdsOf(db, userId)
    .map((id) => db.units.require(id))
    .filter((unit) => owesTerms(db, unit, userId));

export const units: Feature = {
  publications: {
    // Open to everybody: people who are about to join need the name, the picture and the terms.
    'v2:teams.single'({ db, user }, { teamId }) {
      const unit = db.units.get(teamId);
      if (!unit) throw notFound();
      return unitRecord(db, unit, user._id);
    },
  },
  methods: {
    'v2:accounts.list'({ db, user }, paging) {
      // The ids come without duplicates from organisationsOf, so an organisation reached in two
      // ways is listed once.
      const own = organisationsOf(db, user._id)
        .map((id) => db.organisations.require(id))
        .sort(by(({ name }) => name));
      return pageOf(own, wholeUnlessPaged(paging), ({ _id, name, avatar }) => ({
        _id,
        name,
        avatar,
      }));
    },

    'v2:accounts.details'({ db, user }, { accountId }) {
      // An organisation that exists but is not the person's gets the same answer as an unknown
      // one, before anything is read from it.
      if (!organisationsOf(db, user._id).includes(accountId)) throw notFound();
      const { _id, name, enabledFeatures } = db.organisations.require(accountId);
      return {
        _id,
        name,
        featureEventsEnabled: enabledFeatures.includes('EVENTS'),
        featureRequestsEnabled: enabledFeatures.includes('TASK_SHARING'),
      };
    },

    'v2:teams.listForAccounts'({ db, user }, { accounts, ...paging }) {
      // Owning one group that is not removed opens an organisation too, even for somebody whom
      // organisationsOf leaves out.
      const isOpen = (accountId: string) =>
        organisationsOf(db, user._id).includes(accountId) ||
        db.groups
          .find({ accountId, removed: false })
          .some(({ _id: groupId }) => db.groupOwners.has({ groupId, userId: user._id }));
      const found = accounts.filter(isOpen).flatMap((id) => db.units.find({ accountIds: id }));
      // A unit that belongs to two of the asked organisations is found twice. The Set compares
      // objects, so this needs the store to hand out the same object both times.
      const wanted = [...new Set(found)]
        .filter(matching(paging.keyword, ({ name }) => [name]))
        .sort(by(({ name }) => name));
      return pageOf(wanted, paging, shortUnit);
    },

    'v2:teams.listForNewTerms'({ db, user }) {
      // Units without terms never get past owesTerms, so the fallbacks for missing terms are there
      // for the types.
      const owed = unitsWithNewTerms(db, user._id).sort(
        by(({ terms }) => Number(terms?.changedAt)),
      );
      return {
        items: owed.map(({ _id, name, terms }) => ({
          _id,
          name,
          customAgreementVersion: terms?.version ?? '',
        })),
      };
    },

    'team.acceptAgreement'(context, { teamId, customAgreementVersion: version }) {
      const place = { teamId, userId: context.user._id };
      // This must come first: enterUnit would otherwise insert a membership, and accepting terms
      // would become a way to join.
      if (!context.db.unitMemberships.has(place)) throw notAllowed();
      const { terms } = context.db.units.require(teamId);
      // A caller who names no version accepts whichever terms stand now. One who read version A
      // while B has replaced it gets a conflict, and nothing is written.
      if (version && terms && terms.version !== version) throw conflict('The terms have changed');
      enterUnit(context, place, { acceptsTerms: true });
      return true;
    },

    'v2:teams.listForAdmin'({ db, user }, paging) {
      const administered = administeredUnits(db, user._id).filter(
        matching(paging.keyword, ({ name }) => [name]),
      );
      return pageOf(administered, wholeUnlessPaged(paging), (unit) => unitRow(db, unit));
    },
  },
  badges: {
    teamsNewTerms: ({ db, user }) => ({ new: unitsWithNewTerms(db, user._id).length }),
  },
};
