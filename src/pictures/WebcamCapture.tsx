import { useNavigation, useRoute } from '@react-navigation/native';

import { CaptureView } from '@/ui/media/CaptureView';

import { routeCapture } from './routeCapture';

/** The camera screen of the web app. */
export function WebcamCapture() {
  const navigation = useNavigation();
  const { ctx, type } = (useRoute().params ?? {}) as { ctx?: string; type?: string };
  const leave = () => navigation.goBack();
  return (
    <CaptureView
      video={type === 'video'}
      onCancel={leave}
      onUse={({ photo, video }) => {
        routeCapture(ctx, photo?.uri, video);
        leave();
      }}
    />
  );
}
