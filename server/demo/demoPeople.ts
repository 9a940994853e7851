// Free of imports, so that the start script can print the list without loading the server.

interface DemoPerson {
  _id: string;
  name: string;
  phone: string | null;
  /** What the person is good for. */
  note: string;
}

const rows = [
  ['uAnnaBerg00000001', 'Anna Berg', 'the main person: owns groups and administers units'],
  ['uKariNordmann0002', 'Kari Nordmann', "admin of one unit, group admin in Anna's group"],
  ['uOmarAli000000003', 'Omar Ali', 'plain member who helps and registers hours'],
  ['uLiseDahl00000004', 'Lise Dahl', 'new: no unit, no group'],
  ['uPerHansen0000005', 'Per Hansen', 'must accept the terms'],
  ['uNoraVik000000006', 'Nora Vik', 'must give a name'],
  ['uJonasLund0000007', 'Jonas Lund', 'came through Entra ID, must give a phone number'],
  ['uSaraMoen00000008', 'Sara Moen', 'has not decided about analytics'],
  ['uAliRahman0000009', 'Ali Rahman', 'has no picture'],
  ['uIngridSolberg010', 'Ingrid Solberg', 'has the beta features'],
  ['uTorBakken0000011', 'Tor Bakken', 'in groups that demand ID-porten, not verified'],
  ['uMariaSilva000012', 'Maria Silva', 'has blocked two people'],
  ['uEmilHolm00000013', 'Emil Holm', 'verified through ID-porten and Entra ID'],
  ['uHannaLie00000014', 'Hanna Lie', 'in two units with new terms'],
  ['uDavidKim00000015', 'David Kim', 'has open invitations of every kind'],
  ['uSofieNilsen00016', 'Sofie Nilsen', 'reads Norwegian; in an organisation, but in no unit'],
  ['uErikStrand000017', 'Erik Strand', 'in twelve organisations and eleven groups'],
] as const;

/** The people who can log in with one press. Their numbers count up from +47 400 00 001. */
export const demoPeople: DemoPerson[] = rows.map(([_id, name, note], index) => ({
  _id,
  name,
  phone: name === 'Jonas Lund' ? null : `+47${40000001 + index}`,
  note,
}));
