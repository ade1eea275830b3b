// Draws the app's four sounds: node scripts/make-sounds.mjs
import { writeFileSync } from 'node:fs';

const RATE = 16_000;
const folder = new URL('../src/assets/sounds/', import.meta.url);

/** A struck bell: partials that die away, the higher ones sooner. */
const bell = (pitch, decay) => (time) =>
  time < 0
    ? 0
    : [1, 2.01, 3.02, 4.2].reduce(
        (sum, partial, index) =>
          sum +
          (Math.sin(2 * Math.PI * pitch * partial * time) * Math.exp((-time * (index + 1)) / decay)) /
            (index + 1) ** 1.6,
        0,
      );

/** A steady tone of several pitches that begins and ends softly. */
const tone = (pitches, seconds) => (time) =>
  time < 0 || time > seconds
    ? 0
    : (Math.min(1, time / 0.03, (seconds - time) / 0.03) *
        pitches.reduce((sum, pitch) => sum + Math.sin(2 * Math.PI * pitch * time), 0)) /
      pitches.length;

/** Notes are [start in seconds, sound]. */
function write(name, seconds, notes) {
  const samples = Array.from({ length: Math.round(RATE * seconds) }, (_, index) =>
    notes.reduce((sum, [start, sound]) => sum + sound(index / RATE - start), 0),
  );
  const loudest = Math.max(...samples.map(Math.abs));
  const data = Buffer.alloc(44 + samples.length * 2);
  data.write('RIFF', 0);
  data.writeUInt32LE(36 + samples.length * 2, 4);
  data.write('WAVEfmt ', 8);
  data.writeUInt32LE(16, 16);
  data.writeUInt16LE(1, 20); // uncompressed
  data.writeUInt16LE(1, 22); // one channel
  data.writeUInt32LE(RATE, 24);
  data.writeUInt32LE(RATE * 2, 28);
  data.writeUInt16LE(2, 32);
  data.writeUInt16LE(16, 34);
  data.write('data', 36);
  data.writeUInt32LE(samples.length * 2, 40);
  samples.forEach((sample, index) => data.writeInt16LE(Math.round((sample / loudest) * 0.8 * 32767), 44 + index * 2));
  writeFileSync(new URL(`${name}.wav`, folder), data);
}

const [C5, E5, G5, A5, C6, E6] = [523.25, 659.25, 783.99, 880, 1046.5, 1318.5];

// These two repeat, with the pause at their end.
write(
  'incoming',
  3,
  [G5, C6, E6, C6, G5, C6, E6].map((pitch, index) => [index * 0.18, bell(pitch, 0.35)]),
);
write('outgoing', 3, [[0, tone([440, 480], 1.2)]]);
write('reminder', 1.6, [
  [0, bell(E5, 0.5)],
  [0.22, bell(A5, 0.7)],
]);
write('wellness', 2, [
  [0, bell(C5, 0.6)],
  [0.25, bell(E5, 0.6)],
  [0.5, bell(G5, 0.9)],
]);
