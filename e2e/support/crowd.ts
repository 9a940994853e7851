import type { Stage } from '../../scripts/lib/stage';
import { demoId } from '../../server/demo/ids';
import { openStore } from '../../server/store';

/** Brings more people into one of Anna's units than the demo has, while the server rests. */
export async function addCrowd(stage: Stage, count: number) {
  await stage.stopServer();
  const db = openStore(stage.dataFolder, stage.serverUrl, stage.clock);
  db.transaction(() => {
    const { _id, ...model } = db.users.require(demoId('P1'));
    const { teamId = '' } = db.unitMemberships.findOne({ userId: demoId('Anna') }) ?? {};
    const place = {
      teamId,
      isAdmin: false,
      joinedAt: new Date(stage.clock.now()),
      acceptedAgreementVersion: null,
    };
    for (let n = 1; n <= count; n++) {
      // All with one name: where the order is a tie, a page is most likely to lose a row.
      const user = db.users.insert({ ...model, firstname: 'Kim', phone: null });
      db.unitMemberships.insert({ ...place, userId: user._id });
    }
  });
  db.close();
  await stage.restartServer();
}
