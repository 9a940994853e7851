import { removeAllPictures } from '../server/outside/pictures/files';
import { readSettings } from '../server/settings';
import { removeDataFile } from '../server/store/dataFile';

/** Removes what the server has written; the next start brings the demo data back. */
export async function main() {
  const { dataFolder } = readSettings(process.env);
  if (!removeDataFile(dataFolder)) {
    return console.log(`There is no Tuvo data in ${dataFolder}, so nothing was removed.`);
  }
  removeAllPictures({ dataFolder });
  console.log(`Removed the data in ${dataFolder}. The next start begins with fresh demo data.`);
}
