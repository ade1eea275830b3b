import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef } from 'react';

import type { LiveCamera as LiveCameraType } from './liveCamera.types';

export const LiveCamera: LiveCameraType = ({ handle, video, style, onError }) => {
  const camera = useRef<CameraView>(null);
  useImperativeHandle(handle, () => ({
    async still() {
      const picture = await camera.current?.takePictureAsync({ base64: true, quality: 0.9 });
      return picture?.base64 ? { ...picture, uri: `data:image/jpeg;base64,${picture.base64}` } : undefined;
    },
    record: async () => (await camera.current?.recordAsync())?.uri,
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
