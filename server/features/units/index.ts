import type { Feature } from '../../context';
import { notFound } from '../../lib/errors';
import { by, matching, pageOf } from '../../lib/paging';
import { organisationsOf, unitIdsOf } from './membership';
import { owesTerms, unitRecord, unitRow } from './record';

export {
  administers,
  createUnit,
  enterUnit,
  organisationsOf,
  shortUnit,
  unitIdsOf,
} from './membership';
export { owesTerms } from './record';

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
      const own = organisationsOf(db, user._id)
        .map((id) => db.organisations.require(id))
        .sort(by(({ name }) => name));
      const pageSize = paging.page === undefined ? 0 : undefined;
      return pageOf(own, { pageSize, ...paging }, ({ _id, name, avatar }) => ({
        _id,
        name,
        avatar,
      }));
    },
    'v2:teams.listForAdmin'({ db, user }, paging) {
      const administered = db.unitMemberships
        .find({ userId: user._id, isAdmin: true })
        .map(({ teamId }) => db.units.require(teamId))
        .filter(matching(paging.keyword, ({ name }) => [name]))
        .sort(by(({ name }) => name));
      const pageSize = paging.page === undefined ? 0 : undefined;
      return pageOf(administered, { pageSize, ...paging }, (unit) => unitRow(db, unit));
    },
  },
  badges: {
    teamsNewTerms: ({ db, user }) => ({
      new: unitIdsOf(db, user._id).filter((id) => owesTerms(db, db.units.require(id), user._id))
        .length,
    }),
  },
};
