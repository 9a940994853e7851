/*
 * Delivers a picture as JPEG after the steps named in its address. A request goes from address to
 * steps, then to the cache, and only on a miss to the original and the image library. Originals
 * are uploads on disk or drawings made on demand.
 */
import sharp from 'sharp';
import { drawDemoPicture } from '../../demo/pictures/drawings';
import type { Route } from '../../context';
import { notFound } from '../../lib/errors';
import { hashOf } from '../../lib/secrets';
import type { Settings } from '../../settings';
import { cacheFile, originalFile, readIfThere, trimCache, writeWhole } from './files';
import { combine, readStep, type Step } from './steps';

/**
 * "c_fill,w_40/v12/tuvo/abc.jpg" gives the steps "c_fill,w_40/" and the name "abc". The steps
 * match lazily, or they would swallow "v12/", which readStep refuses.
 */
const ADDRESS = /^(?<steps>(?:[^/]+\/)*?)(?:v\d+\/)?tuvo\/(?<name>[A-Za-z0-9]{1,64})(?:\.\w+)?$/;

async function originalOf(settings: Settings, name: string) {
  const uploaded = await readIfThere(originalFile(settings, name));
  if (uploaded?.length) return uploaded;
  // An empty file marks a picture that was removed.
  const drawn = uploaded ? undefined : drawDemoPicture(name);
  if (!drawn) throw notFound('No such picture');
  return Buffer.from(drawn);
}

async function transform(original: Buffer, steps: Step[]) {
  const picture = sharp(original);
  const { region, size } = combine(steps, await picture.metadata());
  // Proportions are settled by combine, hence the "fill". JPEG has no transparency, so see-through
  // parts turn white.
  return picture
    .extract(region)
    .resize({ ...size, fit: 'fill' })
    .flatten({ background: 'white' })
    .jpeg({ quality: 85, chromaSubsampling: '4:4:4' })
    .toBuffer();
}

let newFiles = 0;

async function deliver(settings: Settings, name: string, steps: Step[]) {
  // Hashing the parsed steps lets "w_40,c_fill" and "c_fill,w_40" share a file. removePicture
  // finds copies by the name and hyphen in front.
  const file = cacheFile(settings, `${name}-${hashOf(JSON.stringify(steps))}.jpg`);
  const cached = await readIfThere(file);
  if (cached) return cached;
  const made = await transform(await originalOf(settings, name), steps);
  try {
    await writeWhole(file, made);
    if (++newFiles % 100 === 0) await trimCache(settings);
  } catch {
    // On a full disk the picture is only worked out again the next time.
  }
  return made;
}

export const deliveryRoute: Route = {
  method: 'GET',
  path: '/cloudinary/:cloud/image/upload/*rest',
  origins: 'any',
  async handle({ settings }, { params }) {
    const { steps = '', name } = ADDRESS.exec(params.rest ?? '')?.groups ?? {};
    if (!name || params.cloud !== settings.images.cloud) throw notFound('No such picture');
    return {
      status: 200,
      headers: {
        'Content-Type': 'image/jpeg',
        'Cache-Control': 'public, max-age=31536000, immutable',
      },
      body: await deliver(settings, name, steps.split('/').filter(Boolean).map(readStep)),
    };
  },
};
