import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunPressable } from '@/ui/widgets/pressables';

import { ChatInput } from './ChatInput';
import type { Remote } from './useRemote';

const help = [
  'You can enter a command from the current device’s remote control.',
  'For example, if the current device is a set-top box, you can type in:',
  '• “10” to tune to channel 10.',
  '• “Record” to send the record command.',
].join('\n');

interface Props {
  remote: Remote;
  onTyping: (typing: boolean, text: string) => void;
}

/** For what the remote has no key. */
export function CommandInput({ remote, onTyping }: Props) {
  const landscape = useAppSelector(({ layout }) => layout.orientation === 'LANDSCAPE');
  const { showInfo } = useShowInfo();
  return (
    <View style={[styles.row, { maxWidth: remote.isZorvek ? 260 : 343 }]}>
      <View style={[styles.field, landscape ? styles.light : null]}>
        <ChatInput
          placeholder="Type Command"
          placeholderColor={landscape ? colors.gray_2 : colors.white}
          textInputStyle={{ color: landscape ? colors.black : colors.white }}
          onSubmit={remote.sendSearchCommand}
          onTyping={onTyping}
        />
      </View>
      <MirunPressable accessibilityLabel="About Commands" style={styles.info} onPress={() => showInfo(help)}>
        <MirunImage source={appImages.white_info} style={styles.icon} />
      </MirunPressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, flexShrink: 1, flexBasis: 180, flexDirection: 'row', alignItems: 'center' },
  field: { flex: 1, minWidth: 0, flexDirection: 'row', borderRadius: 6 },
  light: { backgroundColor: colors.white },
  info: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 16, height: 16 },
});
