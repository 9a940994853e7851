import type { UploadedImage } from '@protocol';
import { PixelRatio } from 'react-native';

import { appSettings } from '@/core/base/config';
import { VerboseLog } from '@/core/base/VerboseLog';
import { appStore } from '@/core/store';
import { sleep } from '@/utils';

import { normalizeError } from '../failures';
import { serverClient } from '../serverClient';
import { appendImage } from './appendImage';

const TAG = 'Cloudinary';
/** Android would wait for ever on a line that hangs, and with it the form that is being sent. */
const PATIENCE = 120_000;

/** A picture that is still on the device. */
export interface PickedImage {
  path: string;
  mime?: string;
  width?: number;
  height?: number;
}

interface UploadOptions {
  /** Comes back in the result, to tell parallel uploads apart. */
  uiKey?: string;
  /** The wait in ms before the transfer starts. */
  delay?: number;
  /** Stands in for the login of somebody who is still registering. */
  registration?: { userId: string; token: string };
}

/** A picture did not reach the image service. */
export class UploadError extends Error {}

type Answer = Partial<UploadedImage> & { error?: { message?: string } };

function config() {
  const [, apiKey, cloudName] =
    /^cloudinary:\/\/(?:(\w+)(?::[^@]*)?@)?([\w.-]+)/.exec(appSettings.images.url) ?? [];
  return { cloudName, apiKey };
}

async function transfer(path: string, { delay, registration }: UploadOptions) {
  const { cloudName, apiKey } = config();
  if (!cloudName || !apiKey) throw new Error('Cloudinary configuration is incomplete');

  const { timestamp, signature } = await serverClient.call('v2:images.signUpload', registration);
  if (delay) await sleep(delay);

  const form = new FormData();
  form.append('timestamp', String(timestamp));
  form.append('api_key', apiKey);
  form.append('signature', signature);
  await appendImage(form, path, 'mobile-image.jpg', 'image/jpg');

  // No content type of ours: the platform's names the boundary between the parts.
  const address = `${appSettings.images.uploadHost}/v1_1/${cloudName}/image/upload`;
  const request = new AbortController();
  const timer = setTimeout(() => request.abort(), PATIENCE);
  const response = await fetch(address, {
    method: 'POST',
    body: form,
    signal: request.signal,
  }).finally(() => clearTimeout(timer));
  const answer: Answer | undefined = await response.json().catch(() => undefined);
  if (!response.ok || !answer?.secure_url) {
    throw new Error(answer?.error?.message ?? `Upload failed with status ${response.status}`);
  }
  return answer as UploadedImage;
}

const isOurs = (address: string) => address.includes(appSettings.images.domain);

/** The image service: uploads, and addresses that make it deliver what is drawn. */
export const Cloudinary = {
  /** A picture that is uploaded already comes straight back. */
  async upload(
    source: string | PickedImage | UploadedImage,
    options: UploadOptions = {},
  ): Promise<UploadedImage & { uiKey?: string }> {
    const { uiKey } = options;
    if (typeof source !== 'string' && 'secure_url' in source) return { ...source, uiKey };

    const userId = appStore.getState().user?._id;
    try {
      const image = await transfer(typeof source === 'string' ? source : source.path, options);
      // What it belongs to would go out under the new person's name.
      if (appStore.getState().user?._id !== userId) throw new Error('Somebody else has logged in');
      VerboseLog.info(TAG, 'Upload successful', image.public_id);
      return { ...image, uiKey };
    } catch (error) {
      VerboseLog.warn(TAG, 'Upload failed', error);
      throw new UploadError(normalizeError(error).message, { cause: error });
    }
  },

  /** The address of the picture filling a size in points. */
  scale(address: string, { width, height }: { width?: number; height?: number } = {}) {
    if (!(width || height) || !isOurs(address)) return address;
    const pixels = (points: number) => Math.ceil(points * PixelRatio.get());
    const parts = [width && `w_${pixels(width)}`, height && `h_${pixels(height)}`, 'c_fill'];
    return address.replace('upload/', `upload/${parts.filter(Boolean).join(',')}/`);
  },

  jpeg: (address: string) =>
    isOurs(address) ? `${address.replace('.jpg', '').replace('.png', '')}.jpg` : address,
};
