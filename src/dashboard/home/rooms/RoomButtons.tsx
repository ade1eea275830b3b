import { StyleSheet, View } from 'react-native';

import { mayDropIn } from '@/calls/shared/mayDropIn';
import { AccessControl } from '@/core/access/AccessControl';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { useAppSelector } from '@/core/store/appStore';
import { ccFwPermSelector } from '@/core/store/user';
import { appImages } from '@/ui/theme/appImages';
import { icons } from '@/ui/theme/icons';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { TextButton } from '@/ui/widgets/TextButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { mayBeOnline } from '../../shared/mayBeOnline';
import { controlTv } from '../controlTv';
import { useHome } from '../HomeContext';
import { findRemote } from './findRemote';
import type { RoomProps } from './RoomCard';

/** What can be done with the TV of a room. An offline box keeps its buttons: they say what helps. */
export function RoomButtons({ place, resident, staff, remoteTexts, findable }: RoomProps & { findable: boolean }) {
  const home = useHome();
  const { cover, showOffline } = home;
  const phone = useSizeClass() === 'xs';
  const switchId = place.switch_ids[0] ?? '';
  const hasFallback = useAppSelector(({ user }) => user.appConfig?.vantix_fallback_btn === true);
  const firmware = useAppSelector(({ room }) => room.switchStateDocs[switchId]?.release_version);
  const canDropIn = useAppSelector((state) => mayDropIn(state, switchId));
  const canFind = useAppSelector(({ user }) => ccFwPermSelector(user, 'find_remote', firmware));

  const ifOnline = (open: () => void) => async () => {
    const isHere = rememberPlace();
    const online = await mayBeOnline(resident, home, switchId);
    if (!isHere()) return;
    if (online) open();
    else showOffline();
  };
  const control = (variant: Parameters<typeof controlTv>[2] = {}) =>
    ifOnline(() => void cover(controlTv(resident, switchId, variant)));
  const button = [styles.button, phone ? styles.wide : null];
  return (
    <View style={[styles.buttons, phone ? null : styles.indented]}>
      <AccessControl permission={{ module: 'RemoteRemote', xtra: staff || resident.control_tv !== false }}>
        <MirunButton
          title="Vantix"
          kind="second"
          imgName={appImages.control}
          onPress={control()}
          style={button}
          testID={`${switchId}_controlTvBtn`}
        />
        {hasFallback ? (
          <MirunButton
            title="Vantix Fallback"
            kind="second"
            imgName={appImages.control}
            onPress={control({ fallback: true })}
            style={button}
            testID={`${switchId}_controlTvFallbackBtn`}
          />
        ) : null}
        {canDropIn ? (
          <MirunButton
            title="Drop In"
            kind="second"
            imgName={icons.webcam}
            onPress={ifOnline(() => navigateTo('DROP_IN_SCREEN', { ccId: switchId }))}
            style={button}
          />
        ) : null}
        <AccessControl permission={{ facility: 'show_control_phone' }}>
          <TextButton
            title="Control Phone"
            onPress={control({ controlPhone: true })}
            style={phone ? styles.line : styles.beside}
          />
        </AccessControl>
      </AccessControl>
      <AccessControl permission={{ role: 'find_remote', xtra: findable && canFind }}>
        <TextButton
          title="Find VelmoraTV Remote"
          onPress={() => void findRemote(switchId, remoteTexts)}
          style={phone ? styles.line : styles.beside}
        />
      </AccessControl>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, marginTop: 4 },
  indented: { marginLeft: 48, columnGap: 24 },
  button: { alignSelf: 'auto' },
  wide: { flexGrow: 1, flexBasis: 140 },
  beside: { alignSelf: 'center' },
  line: { width: '100%', alignItems: 'center' },
});
