/*
 * Gives back the unit if the user administers it; an unknown unit is reported before missing
 * rights.
 */
import type { UserContext } from '../../context';
import { notAllowed, notFound } from '../../lib/errors';
import { administers } from '../units';

export function requireAdministered({ db, user }: UserContext, teamId: string) {
  const unit = db.units.get(teamId);
  if (!unit) throw notFound();
  if (!administers(db, user._id, teamId)) throw notAllowed();
  return unit;
}
