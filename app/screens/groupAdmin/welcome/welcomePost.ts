import type { GroupCollaboratorRecord, GroupRecord, Person } from '@protocol';

/** The welcome post of the unit if there is one, else the group's own. */
export interface WelcomePlace {
  group: GroupRecord;
  unit?: GroupCollaboratorRecord;
}

export const placeName = ({ group, unit }: WelcomePlace) => unit?.team.name ?? group.title;

export interface WelcomePost {
  text: string;
  sender?: Person | null;
}

export function welcomePostOf({ group, unit }: WelcomePlace): WelcomePost {
  const { welcomeNotice, welcomeNoticeAuthor } = unit ?? group;
  return { text: welcomeNotice ?? '', sender: welcomeNoticeAuthor };
}
