/*
 * Puts the web build's location into the environment for later use.
 */
import { webBuild } from '../../scripts/lib/webBuild';

export default async function buildOnce() {
  process.env.TUVO_WEB_BUILD = await webBuild();
}
