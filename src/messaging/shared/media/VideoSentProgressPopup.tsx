import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useAppSelector } from '@/core/store/appStore';
import { ProgressPopup } from '@/ui/popups/ProgressPopup';

/** Says over every screen that a video is on its way, then that it has arrived. */
export function VideoSentProgressPopup() {
  const { bottom } = useSafeAreaInsets();
  const { show, videoSent } = useAppSelector(({ user }) => user.videoStatusPopup);
  return (
    <ProgressPopup
      visible={show}
      type={videoSent ? 'success' : 'loading'}
      bodyTxt={videoSent ? 'Your video was successfully sent.' : 'Sending your video...'}
      containerStyle={{ bottom: 24 + bottom }}
    />
  );
}
