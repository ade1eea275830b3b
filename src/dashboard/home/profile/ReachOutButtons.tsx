import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import type { LinkedResident } from '@/core/records/residents';
import { useAppSelector } from '@/core/store/appStore';
import { appImages } from '@/ui/theme/appImages';
import { icons } from '@/ui/theme/icons';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { useReachOut } from './useReachOut';

interface Props {
  resident: LinkedResident;
  staff: boolean;
  refresh: number;
}

export function ReachOutButtons({ resident, staff, refresh }: Props) {
  const phone = useSizeClass() === 'xs';
  const reach = useReachOut(resident, staff, refresh);
  const sharesVideo = useAppSelector(({ user }) => !staff && user.newFeatures?.share_video === true);
  return (
    <View style={[styles.buttons, phone ? null : styles.column]}>
      <AccessControl permission={{ module: staff ? 'ToAdminVideoCall' : 'VideoCall', xtra: reach.canCall }}>
        <MirunButton
          title="Video Call"
          imgName={appImages.video}
          badgeCount={reach.missedCalls}
          onPress={() => void reach.call('normal')}
          style={styles.button}
          testID="videoCallBtn"
        />
      </AccessControl>
      <AccessControl
        permission={{
          module: staff ? 'ToAdminVideoCall' : 'AutoconnectVideoCall',
          xtra: reach.canAutoConnect,
        }}
      >
        <MirunButton
          title="AutoConnect Video Call"
          kind="second"
          imgName={icons['video-plus']}
          loading={!reach.canAutoConnect}
          onPress={() => void reach.call('autoConnect')}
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
  buttons: { gap: 12 },
  column: { width: 311 },
  button: { alignSelf: 'stretch' },
});
