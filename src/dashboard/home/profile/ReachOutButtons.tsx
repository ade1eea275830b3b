import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import type { LinkedResident } from '@/core/records/residents';
import { useAppSelector } from '@/core/store/appStore';
import { appImages } from '@/ui/theme/appImages';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { useReachOut } from './useReachOut';

interface Props {
  resident: LinkedResident;
  staff: boolean;
  refresh: number;
}

export function ReachOutButtons({ resident, staff, refresh }: Props) {
  const reach = useReachOut(resident, staff, refresh);
  const sharesVideo = useAppSelector(({ user }) => !staff && user.newFeatures?.share_video === true);
  return (
    <View style={styles.buttons}>
      <AccessControl permission={{ module: staff ? 'ToAdminVideoCall' : 'VideoCall', xtra: reach.canCall }}>
        <MirunButton
          title="Video Call"
          imgName={appImages.video}
          badgeCount={reach.missedCalls}
          onPress={() => reach.call('normal')}
          style={styles.button}
          testID="videoCallBtn"
        />
      </AccessControl>
      <AccessControl
        permission={{
          module: staff ? 'ToAdminVideoCall' : 'AutoconnectVideoCall',
          xtra: reach.canAutoConnect && (staff || resident.allow_auto_connect_bool !== false),
        }}
      >
        <MirunButton
          title="AutoConnect Video Call"
          kind="second"
          imgName={appImages.video_v2}
          onPress={() => reach.call('autoConnect')}
          style={styles.button}
          testID="autoCnctBtn"
        />
      </AccessControl>
      <AccessControl permission={{ module: staff ? 'AdminToResidentMessage' : 'Chat', xtra: reach.canMessage }}>
        <MirunButton
          title="Message"
          kind="second"
          imgName={appImages.chat}
          badgeCount={reach.unread}
          isNewFeature={sharesVideo}
          onPress={reach.openMessages}
          style={styles.button}
          testID="msgBtn"
        />
      </AccessControl>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 12, width: '100%', maxWidth: 311 },
  button: { alignSelf: 'stretch' },
});
