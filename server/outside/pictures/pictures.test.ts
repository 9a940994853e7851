/*
 * Tests uploading, delivering, caching and removing pictures, mostly over HTTP against a test
 * server. A wide flag with a different colour at each end serves as the picture, so that the size
 * and two sampled colours are enough to tell which part of it was delivered. Most tests get a
 * server, a logged-in user and an upload function from one helper, then compare short descriptions
 * of what an address returns. Two settle matters on disk directly: the trimming of the cache and a
 * failed write.
 */
import { once } from 'node:events';
import fs from 'node:fs';
import http from 'node:http';
import path from 'node:path';
import sharp from 'sharp';
import { HOUR } from '../../lib/clock';
import { deleteAccount } from '../../features/accounts';
import type { Settings } from '../../settings';
import { demoId, outcome, startTestServer, temporaryFolder } from '../../testing';
import { cacheFile, trimCache, writeWhole } from './files';

/** 400 by 200: red on the left, see-through in the middle half, blue on the right. */
const flag = () =>
  sharp(
    Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="400" height="200">
      <path d="M0 0h100v200H0Z" fill="red"/><path d="M300 0h100v200H300Z" fill="blue"/></svg>`),
  );

/**
 * The signature is made once, at the server's time of that moment, and serves each upload of the
 * test. Advancing the clock therefore makes it too old.
 */
async function setUp() {
  const server = await startTestServer();
  const anna = await server.logIn('Anna');
  const { timestamp, signature } = await anna.call('v2:images.signUpload');
  async function upload(file: Buffer, changes = {}) {
    const body = new FormData();
    // The changes are spread last, so a test can spoil one field and leave the others valid.
    const fields = { timestamp: String(timestamp), api_key: 'demo', signature, ...changes };
    for (const [name, value] of Object.entries(fields)) body.append(name, value);
    // The file has to follow the fields, because the server checks them as soon as the file
    // begins.
    body.append(
      'file',
      new Blob([new Uint8Array(file)], { type: 'image/jpg' }),
      'mobile-image.jpg',
    );
    const response = await fetch(`${server.url}/v1_1/tuvo/image/upload`, { method: 'POST', body });
    return { status: response.status, ...(await response.json()) };
  }
  return { server, anna, upload };
}

/** The size of a delivered picture and its colours near the left and right edge, or the status. */
async function look(address: string) {
  const response = await fetch(address);
  if (!response.ok) return response.status;
  const picture = sharp(await response.arrayBuffer());
  expect(await picture.metadata()).toMatchObject({ format: 'jpeg' });
  const { data, info } = await picture.raw().toBuffer({ resolveWithObject: true });
  const colorAt = (share: number) => {
    // Raw data has three bytes a pixel and starts with the top row, so only that row is sampled.
    // In a picture 400 wide, 0.1 means pixel 40 and byte 120.
    const [red = 0, , blue = 0] = data.subarray(Math.floor(info.width * share) * 3);
    // JPEG changes colours slightly, so these are rough comparisons rather than exact values.
    return red > 200 && blue > 200 ? 'white' : red > blue ? 'red' : 'blue';
  };
  return `${info.width}x${info.height} ${colorAt(0.1)} ${colorAt(0.9)}`;
}

test('an upload is delivered as its address says, step by step', async () => {
  const { anna, upload } = await setUp();
  const image = await upload(await flag().png().toBuffer());
  expect(image).toMatchObject({ status: 200, width: 400, height: 200, format: 'png' });
  // Others would leave as much room for it as its record says.
  await anna.call('user.updateAvatar', { ...image, width: 1, height: 100_000 });
  // The size comes from the record of the upload, not from what the client claims.
  expect((await anna.me()).avatar).toMatchObject({ width: 400, height: 200 });
  const unknown = { ...image, secure_url: image.secure_url.replace(/\w+\.jpg/, 'unknown.jpg') };
  expect(await outcome(anna.call('user.updateAvatar', unknown))).toBe(400);

  // The flag is 400 by 200. "c_thumb,h_50,w_50" scales by 0.25 and so keeps the middle 200 by 200,
  // which is see-through and comes out white at both samples. "x_200,y_150" with 9000 each way
  // keeps only what is left of the picture, 200 by 50. The last three are refused: a side over
  // 4096, an unknown word, and a step that does not say whether it fills or crops.
  const cases: [steps: string, result: string | number][] = [
    ['', '400x200 red blue'],
    ['w_99.6,c_fill/', '100x50 red blue'],
    ['c_fill,w_0,h_400/', '800x400 red blue'],
    ['c_fill,w_0,h_0/', '400x200 red blue'],
    ['c_thumb,h_50,w_50/', '50x50 white white'],
    ['c_crop,g_north_west,x_-5,y_0,h_100,w_200/', '200x100 red white'],
    ['c_crop,h_9000,w_9000,x_200,y_150/', '200x50 white blue'],
    ['c_crop,h_100,w_200,x_200,y_0/c_fill,h_20,w_40/', '40x20 white blue'],
    ['c_fill,w_200/c_crop,x_100,y_0,w_100,h_50/', '100x50 white blue'],
    ['c_fill,w_4097/', 400],
    ['c_fill,w_10,e_blur/', 400],
    ['w_10/', 400],
  ];
  for (const [steps, result] of cases) {
    const address = image.secure_url.replace('upload/', `upload/${steps}`);
    expect([steps, await look(address)]).toEqual([steps, result]);
  }
  // An address without a version works as well.
  expect(await look(image.secure_url.replace(/v\d+\/tuvo/, 'c_fill,w_40/tuvo'))).toBe(
    '40x20 red blue',
  );
  // The second name tries to climb out of the folder with encoded slashes, which the pattern for
  // names does not accept.
  for (const name of ['unknown.jpg', '..%2Fpictures%2F' + path.basename(image.secure_url)]) {
    expect(await look(image.secure_url.replace(/[^/]+$/, name))).toBe(404);
  }
});

test('a photo is kept upright and without the notes of the camera; what was made once is kept', async () => {
  const { server, anna, upload } = await setUp();
  const photo = flag()
    .withExif({ IFD0: { Artist: 'At home' } })
    .withMetadata({ orientation: 6 });
  // Orientation 6 means a quarter turn clockwise for display, so 400 by 200 becomes 200 by 400 and
  // the red left end becomes the top. That is why both samples in the top row are red below.
  const image = await upload(await photo.jpeg().toBuffer());
  expect(image).toMatchObject({ width: 200, height: 400, format: 'jpg' });
  const file = path.join(
    server.context().settings.dataFolder,
    'pictures',
    path.basename(image.public_id),
  );
  expect((await sharp(fs.readFileSync(file)).metadata()).exif).toBeUndefined();

  await anna.call('user.updateAvatar', { ...image, width: 1 });
  expect((await anna.me()).avatar).toMatchObject({ width: 200, height: 400 });

  expect(await look(image.secure_url)).toBe('200x400 red red');
  // With the original gone, the second look can only succeed from the cache.
  fs.rmSync(file);
  expect(await look(image.secure_url)).toBe('200x400 red red');
});

test('an upload needs the key, a fresh signature and a picture of a bearable size', async () => {
  const { server, upload } = await setUp();
  const png = await flag().png().toBuffer();
  // The last file is the same valid picture, padded with zeros to 21 MB, so that its size is the
  // only thing wrong with it. The one before it is an SVG, a format that is not accepted although
  // the image library can read it.
  const cases: [file: Buffer, changes: object, status: number, message: RegExp][] = [
    [png, { api_key: 'other' }, 401, /key/],
    [png, { signature: '' }, 401, /signature/],
    [png, { timestamp: '9999999999' }, 401, /signature/],
    [Buffer.from('hello'), {}, 400, /not a picture/],
    [png.subarray(0, 200), {}, 400, /not a picture/],
    [Buffer.from('<svg width="9" height="9"/>'), {}, 400, /not a picture/],
    [Buffer.concat([png], 21 * 1024 * 1024), {}, 400, /20 MB/],
  ];
  for (const [file, changes, status, message] of cases) {
    expect(await upload(file, changes)).toEqual({
      status,
      error: { message: expect.stringMatching(message) },
    });
  }
  const noForm = await fetch(`${server.url}/v1_1/tuvo/image/upload`, {
    method: 'POST',
    body: '{}',
  });
  expect(noForm.status).toBe(400);
  // An age of exactly one hour still passes, so the clock goes a second further.
  server.clock.advance(HOUR + 1000);
  expect(await upload(png)).toMatchObject({ status: 400 });
});

test('a file is taken only once its signature has been checked', async () => {
  const { server } = await setUp();
  // Written by hand, since a finished form could not show that the answer comes before the file
  // ends. The signature is left out, which makes the check fail.
  const head = (name: string) => `--x\r\nContent-Disposition: form-data; name="${name}"`;
  const request = http.request(`${server.url}/v1_1/tuvo/image/upload`, {
    method: 'POST',
    headers: { 'Content-Type': 'multipart/form-data; boundary=x' },
  });
  // The rest of the file never comes.
  request.write(`${head('api_key')}\r\n\r\ndemo\r\n${head('file')}; filename="a"\r\n\r\nabc`);
  const [response] = await once(request, 'response');
  expect(response.statusCode).toBe(401);
  // The request was never ended, so it has to be cut off here.
  request.destroy();
});

test('the picture of a deleted person is gone, unless others show it', async () => {
  const { server, anna, upload } = await setUp();
  const [own, shared] = [
    await upload(await flag().png().toBuffer()),
    await upload(await flag().png().toBuffer()),
  ];
  const omar = await server.logIn('Omar');
  await anna.call('user.updateAvatar', own);
  await omar.call('user.updateAvatar', shared);
  await (await server.logIn('Lise')).call('user.updateAvatar', shared);
  const drawn = String(server.context().db.users.require(demoId('Kari')).avatar?.secure_url);
  const addresses = [own.secure_url, shared.secure_url, drawn];
  // Looking at the pictures first also puts them in the cache, so the 404s below show that the
  // cached copies went too.
  expect(await Promise.all(addresses.map(look))).not.toContain(404);

  for (const name of ['Anna', 'Omar', 'Kari']) {
    server.write((context) => deleteAccount(context, demoId(name)));
  }
  // Lise still shows the shared picture, so it outlives Omar's account. The one drawn for Kari has
  // no file to delete and is gone all the same.
  expect(await Promise.all(addresses.map(look))).toEqual([404, '400x200 red blue', 404]);
});

test('the cache lets go of its oldest pictures', async () => {
  const dataFolder = temporaryFolder();
  const settings = { dataFolder } as Settings;
  // The files get the times 1000, 999 and 998 seconds. Counted from the newest, 10 and 20 bytes
  // fit into 25, and the third file would make it 30.
  for (const [index, name] of ['new', 'old', 'older'].entries()) {
    await writeWhole(cacheFile(settings, name), Buffer.alloc(10));
    fs.utimesSync(cacheFile(settings, name), 0, 1000 - index);
  }
  await trimCache(settings, 25);
  expect(fs.readdirSync(path.join(dataFolder, 'picture-cache')).sort()).toEqual(['new', 'old']);
});

test('demo pictures are drawn when they are asked for, in the size that their records tell', async () => {
  const server = await startTestServer();
  const { db, settings } = server.context();
  // Neither the folder for originals nor the one for the cache exists before a picture is asked
  // for.
  expect(fs.readdirSync(settings.dataFolder).join()).not.toContain('picture');
  const avatarOf = (name: string) => db.users.require(demoId(name)).avatar;
  expect(['Ali', 'P10', 'P79'].map(avatarOf)).toEqual([null, null, null]);
  for (const image of [avatarOf('Anna'), db.groups.require(demoId('G1')).coverImage]) {
    // The space at the end closes the number, so that a height of 40 does not match 400.
    expect(await look(String(image?.secure_url))).toMatch(`${image?.width}x${image?.height} `);
  }
});

test('on a full disk a picture is still shown, and what did not fit takes no room', async () => {
  const server = await startTestServer();
  const { db, settings } = server.context();
  // Leaves a half-written file behind before failing, as a full disk may. The synchronous write is
  // not mocked, so it still works.
  const write = jest.spyOn(fs.promises, 'writeFile').mockImplementation(async (file) => {
    fs.writeFileSync(String(file), 'half');
    throw new Error('No room');
  });
  const address = String(db.users.require(demoId('Anna')).avatar?.secure_url);
  expect(await look(address)).toMatch(/^\d+x/);
  expect(write).toHaveBeenCalled();
  write.mockRestore();
  // The folder was made, but the unfinished file in it has been removed again.
  expect(fs.readdirSync(path.join(settings.dataFolder, 'picture-cache'))).toEqual([]);
});
