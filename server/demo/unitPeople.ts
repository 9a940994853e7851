/*
 * Adds what units record about their people: tags, notes, and custom fields with one value filled
 * in. Everything refers to units and people by their demo keys, and each note looks its subject up
 * among the users, so the users have to be in the store before addUnitPeople runs.
 */
import { CustomFieldName } from '@protocol';
import type { Context } from '../context';
import { demoId, demoIds } from './ids';
import { demoTime } from './times';

/** Q1, Q2 and so on. */
const tags: [label: string, unit: string, people: string][] = [
  ['Reserve', 'T1', ''],
  ['Driver', 'T1', 'Omar, P5'],
  ['First aid', 'T1', 'P5-P29'],
  ['Evenings', 'T3', 'P5, P48'],
];

/**
 * Times with a clock, like "-40d 10:00", are local times of that day, while "-1h" counts back from
 * the first start.
 */
const notes: [about: string, unit: string, author: string, time: string, text: string][] = [
  ['P5', 'T3', 'Anna', '-40d 10:00', 'Has a driving licence and a trailer.'],
  ['P5', 'T3', 'P47', '-31d 18:30', 'Prefers to work alone in the mornings.'],
  ['P5', 'T3', 'Anna', '-12d 09:15', 'Took the course: https://example.org/first-aid'],
  ['P5', 'T3', 'Anna', '-5d 16:00', 'Away until the end of the month.\nAsk again after that.'],
  ['P5', 'T3', 'Anna', '-1h', 'Is back earlier than planned.'],
  ['P5', 'T1', 'P1', '-20d 12:00', 'Keeps the key to the harbour office.'],
  ['P73', 'T1', 'Anna', '-23h', 'Called today. Sounds reliable.'],
  ['P73', 'T1', 'P1', '-22h', 'I know his sister, she was with us two years ago.'],
  ['P73', 'T1', 'Anna', '-20h', 'Wants to see the workshop first.'],
  ['P73', 'T1', 'P2', '-6h', 'Could come along on Thursday.'],
  ['P73', 'T1', 'Anna', '-2h', 'Thursday suits him.'],
  ['X3', 'T1', 'Anna', '-20h', 'Met at the flea market. Has no smartphone yet.'],
];

export function addUnitPeople(context: Context) {
  const { db } = context;
  const anna = demoId('Anna');
  // The position gives the id, so "Reserve" is Q1. All tags are made by Anna thirty days ago.
  tags.forEach(([label, unit, people], index) =>
    db.tags.insert({
      _id: demoId(`Q${index + 1}`),
      createdAt: demoTime(context, '-30d'),
      createdBy: anna,
      teamId: demoId(unit),
      label,
      userIds: demoIds(people),
    }),
  );

  for (const [about, unit, author, time, message] of notes) {
    const id = demoId(about);
    // A note belongs either to a user or to a temporary user. The same id goes into one of the two
    // fields and the other is null, depending on whether the users hold it.
    const isKnown = db.users.get(id) !== undefined;
    const writtenAt = demoTime(context, time);
    db.notes.insert({
      teamId: demoId(unit),
      groupId: null,
      userId: isKnown ? id : null,
      tempUserId: isKnown ? null : id,
      message,
      createdBy: demoId(author),
      createdAt: writtenAt,
      updatedAt: writtenAt,
    });
  }

  db.units.update(demoId('T1'), {
    customFieldConfigs: [
      { field: 'EmployeeId', displayName: 'Volunteer number', enabled: true },
      { field: 'CustomField3', enabled: false },
    ],
  });
  // Goes through all the options, so T2 has each custom field switched off explicitly.
  db.units.update(demoId('T2'), {
    customFieldConfigs: CustomFieldName.options.map((field) => ({ field, enabled: false })),
  });
  const omar = { teamId: demoId('T1'), userId: demoId('Omar') };
  // Fills in the field that T1 has enabled above as "Volunteer number".
  db.customFields.insert({ ...omar, values: { EmployeeId: '1042' } });
}
