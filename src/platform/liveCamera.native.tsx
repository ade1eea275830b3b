import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';

import type { LiveCamera as LiveCameraType } from './liveCamera.types';

/** The library rejects what is asked of a camera that isn't ready. */
const nothing = () => undefined;

export const LiveCamera: LiveCameraType = ({ handle, video, style, onError }) => {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(handle, () => ({
    async still() {
      const picture = await camera.current?.takePictureAsync({ base64: true, quality: 0.9 }).catch(nothing);
      return picture?.base64 ? { ...picture, uri: `data:image/jpeg;base64,${picture.base64}` } : undefined;
    },
    record: async () => (await camera.current?.recordAsync().catch(nothing))?.uri,
    stop: () => camera.current?.stopRecording(),
  }));
  return (
    <CameraView
      ref={camera}
      facing="front"
      mode={video ? 'video' : 'picture'}
      mute
      style={style}
      onMountError={onError}
    />
  );
};
