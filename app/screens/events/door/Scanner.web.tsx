import jsQR from 'jsqr';
import { type CSSProperties, useEffect, useRef, useState } from 'react';

import { useStableCallback } from '@/hooks';

import type { ScannerProps } from './scannerProps';

/** No browser offers it everywhere. */
export const hasTorch = false;

/** The browser asks by itself whenever the camera is wanted. */
export const offerCamera = async () => {};

/** A code that fills the viewfinder has enough pixels left, and is read in a few ms. */
const LONGER_SIDE = 640;
const PAUSE = 150;

/** The text of the QR code that the video shows at the moment. */
function readFrame(video: HTMLVideoElement, canvas: HTMLCanvasElement) {
  const { videoWidth, videoHeight } = video;
  const scale = Math.min(1, LONGER_SIDE / Math.max(videoWidth, videoHeight));
  const width = Math.round(videoWidth * scale);
  const height = Math.round(videoHeight * scale);
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context || !width || !height) return undefined;

  Object.assign(canvas, { width, height });
  context.drawImage(video, 0, 0, width, height);
  const { data } = context.getImageData(0, 0, width, height);
  return jsQR(data, width, height, { inversionAttempts: 'dontInvert' })?.data;
}

/** The picture of any camera that the browser has, read frame by frame. */
export function Scanner({ active, onCode, onNoCamera }: ScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [facesAway, setFacesAway] = useState(true);
  const report = useStableCallback(onCode);
  const giveUp = useStableCallback(onNoCamera);

  useEffect(() => {
    let stream: MediaStream | undefined;
    let isClosed = false;
    const close = () => stream?.getTracks().forEach((track) => track.stop());

    async function open() {
      stream = await navigator.mediaDevices.getUserMedia({
        video: { facingMode: 'environment' },
      });
      if (isClosed || !video.current) return close();
      const [camera] = stream.getVideoTracks();
      camera?.addEventListener('ended', giveUp);
      setFacesAway(camera?.getSettings().facingMode === 'environment');
      video.current.srcObject = stream;
      await video.current.play();
    }
    // Without a secure address there are no devices at all.
    open().catch(() => isClosed || giveUp());
    return () => {
      isClosed = true;
      close();
    };
  }, [giveUp]);

  useEffect(() => {
    if (!active) return;
    const canvas = document.createElement('canvas');
    let timer: ReturnType<typeof setTimeout>;
    // A slow device gets its pause all the same, to draw and to hear of presses.
    function look() {
      const text = video.current && readFrame(video.current, canvas);
      if (text) report(text);
      timer = setTimeout(look, PAUSE);
    }
    look();
    return () => clearTimeout(timer);
  }, [active, report]);

  return <video ref={video} muted playsInline style={facesAway ? fill : mirrored} />;
}

const fill: CSSProperties = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};
/** Only as in a mirror do people find the middle of their own picture. */
const mirrored: CSSProperties = { ...fill, transform: 'scaleX(-1)' };
