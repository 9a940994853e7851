/*
 * Takes a signed form with one picture, stores a re-encoded copy and answers with its address and
 * size. The form is read as a stream: the fields are checked when the file begins, and a failed
 * check ends the reading with a refusal. What passes is decoded, written to disk and then recorded
 * in the database. Refusals on the way become JSON errors with their own status.
 */
import type { IncomingMessage } from 'node:http';
import busboy from 'busboy';
import sharp from 'sharp';
import type { Context, Route } from '../../context';
import { json } from '../../http/routes';
import { HOUR } from '../../lib/clock';
import { invalid, Refusal } from '../../lib/errors';
import { pictureAddress, uploadSignature } from '../../lib/pictures';
import { hashOf, randomId } from '../../lib/secrets';
import { originalFile, writeWhole } from './files';

const MOST_BYTES = 20 * 1024 * 1024;
const MOST_PIXELS = 120_000_000;
/** Not SVG: that is a program for a drawing, and may take any time to run. */
const FORMATS = ['jpeg', 'png', 'webp', 'gif', 'heif', 'tiff'];

type Fields = Map<string, string>;

interface Form {
  file: Buffer;
  isTooLarge: boolean;
}

/** The fields come first. Until they have been checked, nothing of the file is kept. */
const readForm = (incoming: IncomingMessage, check: (fields: Fields) => void) =>
  new Promise<Form>((resolve, reject) => {
    const limits = { files: 1, fields: 20, fieldSize: 1000, fileSize: MOST_BYTES };
    const fields: Fields = new Map();
    const chunks: Buffer[] = [];
    let isTooLarge = false;
    // A field sent after the file comes too late for the check and counts as missing.
    const parser = busboy({ headers: incoming.headers, limits })
      .on('field', (name, value) => fields.set(name, value))
      .on('file', (_name, stream) => {
        stream.on('error', reject);
        try {
          check(fields);
          stream.on('data', (chunk) => chunks.push(chunk)).on('limit', () => (isTooLarge = true));
        } catch (refusal) {
          // An unread file would hold up the parser, so the rest is read and dropped. The promise
          // is already settled by then, and its later resolve has no effect.
          stream.resume();
          reject(refusal);
        }
      })
      .on('error', reject)
      .on('close', () => resolve({ file: Buffer.concat(chunks), isTooLarge }));
    incoming.on('error', reject).pipe(parser);
  }).catch((failure) => {
    throw failure instanceof Refusal ? failure : invalid('The form cannot be read');
  });

function requireSignature({ settings, now }: Context, cloud: string | undefined, fields: Fields) {
  const timestamp = Number(fields.get('timestamp'));
  if (cloud !== settings.images.cloud || fields.get('api_key') !== settings.images.key) {
    throw new Refusal(401, 'Unknown API key');
  }
  // Compared as hashes, so that the time it takes tells nothing.
  if (hashOf(fields.get('signature') ?? '') !== hashOf(uploadSignature(settings, timestamp))) {
    throw new Refusal(401, 'Invalid signature');
  }
  // Written as a negation, because comparisons with NaN are false and a timestamp that is no
  // number must be refused.
  if (!(now.getTime() - timestamp * 1000 <= HOUR)) throw invalid('The signature is too old');
}

/** Upright, and without the camera's notes, which tell where the picture was taken. */
async function cleaned(file: Buffer) {
  const picture = sharp(file, { autoOrient: true, limitInputPixels: MOST_PIXELS, failOn: 'error' });
  const { format, hasAlpha } = await picture.metadata();
  if (!FORMATS.includes(format)) throw new Error(`${format} is not taken`);
  // PNG keeps the transparency that JPEG would lose. The library leaves metadata out of what it
  // writes unless told otherwise.
  const encoded = hasAlpha ? picture.png() : picture.jpeg({ quality: 90 });
  return encoded.toBuffer({ resolveWithObject: true });
}

async function store({ db, settings, now }: Context, { file, isTooLarge }: Form) {
  // The parser has cut such a file off at the limit, so it must not be decoded.
  if (isTooLarge) throw invalid('The file is larger than 20 MB');
  const { data, info } = await cleaned(file).catch(() => {
    throw invalid('The file is not a picture');
  });
  // OWN_NAME in files.ts recognises originals by this length.
  const name = randomId(20);
  // The file comes before the record, so a failed write leaves no record without a picture.
  await writeWhole(originalFile(settings, name), data);
  const { width, height } = info;
  db.transaction(() => db.pictures.insert({ _id: name, width, height }));

  const version = Math.floor(now.getTime() / 1000);
  const url = pictureAddress(settings, version, name);
  return {
    public_id: `tuvo/${name}`,
    version,
    format: info.format === 'png' ? 'png' : 'jpg',
    width,
    height,
    bytes: info.size,
    created_at: now,
    resource_type: 'image',
    type: 'upload',
    url,
    secure_url: url,
  };
}

export const uploadRoute: Route = {
  method: 'POST',
  path: '/v1_1/:cloud/image/upload',
  origins: 'any',
  async handle(context, { incoming, params }) {
    try {
      const form = await readForm(incoming, (fields) =>
        requireSignature(context, params.cloud, fields),
      );
      return json(await store(context, form));
    } catch (failure) {
      // Other failures are not the client's doing and go on to the caller.
      if (!(failure instanceof Refusal)) throw failure;
      return json({ error: { message: failure.message } }, Number(failure.code));
    }
  },
};
