import type { FFmpeg } from '@ffmpeg/ffmpeg';

/** Where the build puts the engine. Without these addresses the library would fetch it from another host. */
const at = (file: string) => new URL(`/ffmpeg/${file}`, window.location.href).href;

/** Runs work on a file within an engine of its own: ending it gives the memory back. */
export async function withEngine<Result>(
  uri: string,
  work: (engine: FFmpeg, input: string) => Promise<Result>,
  stop?: AbortSignal,
): Promise<Result> {
  // The bundler can't take the other build of it.
  const { FFmpeg: Engine } = require('@ffmpeg/ffmpeg') as typeof import('@ffmpeg/ffmpeg');
  const engine = new Engine();
  const end = () => engine.terminate();
  stop?.throwIfAborted();
  stop?.addEventListener('abort', end);
  try {
    // The engine waits for ever for a worker that doesn't come.
    await fetch(at('worker.js'), { signal: stop });
    await engine.load({
      classWorkerURL: at('worker.js'),
      coreURL: at('ffmpeg-core.js'),
      wasmURL: at('ffmpeg-core.wasm'),
    });
    const file = new File([await (await fetch(uri)).blob()], 'video');
    await engine.createDir('/in');
    // Mounted, not copied into memory.
    await engine.mount('WORKERFS' as never, { files: [file] }, '/in');
    return await work(engine, '/in/video');
  } finally {
    stop?.removeEventListener('abort', end);
    end();
  }
}

/** A new MP4 file, in the way that the arguments describe. */
export async function encode(engine: FFmpeg, input: string, ...how: string[]) {
  const code = await engine.exec(['-i', input, '-c:v', 'libx264', '-preset', 'ultrafast', ...how, 'new.mp4']);
  if (code !== 0) throw new Error(`The video could not be converted: ${code}`);
  return new Blob([(await engine.readFile('new.mp4')) as Uint8Array<ArrayBuffer>], { type: 'video/mp4' });
}

interface Stream {
  codec_type?: string;
  width: number;
  height: number;
  avg_frame_rate: string;
  side_data_list?: { rotation?: number }[];
}

export async function pictureStream(engine: FFmpeg, input: string) {
  await engine.ffprobe(['-v', 'error', '-print_format', 'json', '-show_streams', input, '-o', 'facts.json']);
  const facts = JSON.parse(String(await engine.readFile('facts.json', 'utf8'))) as { streams?: Stream[] };
  return facts.streams?.find(({ codec_type }) => codec_type === 'video');
}
