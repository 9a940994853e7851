/** The lists of a unit's people, joined and invited. */
export const memberLists = [
  'UnitMembers.List.Members',
  'UnitMembers.List.Invited',
  'UnitAdmins.List.Members',
] as const;
