import { useEffect, useImperativeHandle, useRef, type CSSProperties } from 'react';

import { drawScaled } from './drawScaled';
import type { LiveCamera as LiveCameraType } from './liveCamera.types';

/** Chats and TVs take MP4; not every browser records it. */
const videoType = () =>
  ['video/mp4;codecs=avc1,mp4a.40.2', 'video/mp4', 'video/webm'].find((type) => MediaRecorder.isTypeSupported(type));
const picture = { width: 1280, height: 720, facingMode: 'user' };

/** A video has sound, unless the microphone is refused. */
const openStream = (sound: boolean): Promise<MediaStream> =>
  navigator.mediaDevices
    .getUserMedia({ video: picture, audio: sound })
    .catch((error: unknown) => (sound ? openStream(false) : Promise.reject(error)));

export const LiveCamera: LiveCameraType = ({ handle, video: records = false, style, onError }) => {
  const video = useRef<HTMLVideoElement>(null);
  const recorder = useRef<MediaRecorder>(undefined);
  const failed = useRef(onError);
  useEffect(() => {
    failed.current = onError;
  });

  useEffect(() => {
    let stream: MediaStream | undefined;
    let gone = false;
    const stop = () => stream?.getTracks().forEach((track) => track.stop());
    const open = async () => {
      stream = await openStream(records);
      if (gone) stop();
      else if (video.current) video.current.srcObject = stream;
    };
    open().catch(() => gone || failed.current?.());
    return () => {
      gone = true;
      stop();
    };
  }, [records]);

  useImperativeHandle(handle, () => ({
    async still(size) {
      const from = video.current;
      if (!from?.videoWidth) return undefined;
      const canvas = drawScaled(from, { width: from.videoWidth, height: from.videoHeight }, size);
      return { uri: canvas.toDataURL('image/jpeg', 0.92), width: canvas.width, height: canvas.height };
    },
    async record() {
      const stream = video.current?.srcObject;
      if (!stream) return undefined;
      const running = new MediaRecorder(stream as MediaStream, { mimeType: videoType() });
      const chunks: Blob[] = [];
      recorder.current = running;
      running.ondataavailable = ({ data }) => chunks.push(data);
      const stopped = new Promise<void>((resolve) => {
        running.onstop = () => resolve();
      });
      running.start();
      await stopped;
      return URL.createObjectURL(new Blob(chunks, { type: running.mimeType }));
    },
    stop: () => recorder.current?.stop(),
  }));

  // As in a mirror, which is how people know themselves; the picture itself is not turned.
  const look: CSSProperties = { objectFit: 'cover', transform: 'scaleX(-1)', ...(style as CSSProperties) };
  return <video ref={video} autoPlay muted playsInline style={look} />;
};
