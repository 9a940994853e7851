// Makes the notification sound: two soft bell notes, a fifth apart.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

const RATE = 22_050;
const SECONDS = 0.6;

function bell(hertz: number, time: number) {
  if (time < 0) return 0;
  const wave = (overtone: number) => Math.sin(2 * Math.PI * hertz * overtone * time);
  // The volume rises over 5 ms, as a sudden start would click, and then fades to below a
  // thousandth within 0.6 s.
  return Math.min(1, time / 0.005) * Math.exp(-12 * time) * (wave(1) + 0.2 * wave(2));
}

/**
 * 22,050 × 0.6 makes 13,230 samples. Each note stays within 1.2, so the sum stays within 9000 ×
 * 2.4 = 21,600 and fits 16 bits.
 */
const samples = Int16Array.from({ length: RATE * SECONDS }, (_, index) => {
  const time = index / RATE;
  return 9000 * (bell(784, time) + bell(1175, time - 0.11));
});

/**
 * The dots hold the places of the numbers written below.
 */
const header = Buffer.from('RIFF....WAVEfmt ....................data....');
header.writeUInt32LE(36 + samples.byteLength, 4);
header.writeUInt32LE(16, 16);
header.writeUInt16LE(1, 20); // uncompressed
header.writeUInt16LE(1, 22); // one channel
header.writeUInt32LE(RATE, 24);
header.writeUInt32LE(RATE * 2, 28);
header.writeUInt16LE(2, 32);
header.writeUInt16LE(16, 34);
header.writeUInt32LE(samples.byteLength, 40);

const file = join(__dirname, '../app/assets/sounds/notification.wav');
writeFileSync(file, Buffer.concat([header, Buffer.from(samples.buffer)]));
