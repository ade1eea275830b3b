import { ScrollView, StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { apmtSelector } from '@/core/store/room';

import { MirunModal } from '../frames/MirunModal';
import { colors } from '../theme/colors';
import { textStyles } from '../theme/textStyles';
import { MirunButton } from '../widgets/MirunButton';
import { MirunLoadingView } from '../widgets/MirunLoadingView';
import { MirunText } from '../widgets/MirunText';
import { openSupport, useContactSupportText, useHasDthSetup } from './ContactSupport';

type Texts = { csltxt?: string; dthtxt?: string; lines?: { text: string }[]; text2?: string };
type Props = { isVisible: boolean; roomId?: Id; resident_name?: string; onClose: () => void };

/** Says that a resident's TV box can't be reached, and who can help. */
export function MirunResOfflineDialog({ isVisible, roomId, resident_name, onClose }: Props) {
  const { texts = {}, loading } = useServerTexts<Texts>('mirun_res_offline_text', isVisible);
  const hasBox = useAppSelector(({ room }) =>
    Boolean(roomId && apmtSelector(room, roomId)?.facility_sub_room_switches?.length),
  );
  const hasDth = useHasDthSetup();
  const { bodyGenerator } = useContactSupportText();
  const heading = hasBox ? `${resident_name || 'The resident'}'s Console is offline` : 'No Mirun is Associated';
  return (
    <MirunModal isVisible={isVisible} onClose={onClose} testID="resOfflineModal" accessibilityLabel={heading}>
      <MirunText role="heading" testID="hdrTextResOfflineModal" style={textStyles.dialogHeading}>
        {heading}
      </MirunText>
      <ScrollView contentContainerStyle={styles.body}>
        <MirunText style={styles.text}>{hasDth ? texts.dthtxt : texts.csltxt}</MirunText>
        {hasDth ? (
          <>
            {texts.lines?.map(({ text }, index) => (
              <View key={index} style={styles.line}>
                <MirunText style={styles.text}>{`${index + 1}. `}</MirunText>
                <MirunText style={[styles.text, styles.fill]}>{text}</MirunText>
              </View>
            ))}
            <MirunText style={styles.text}>
              {texts.text2 ? `${texts.text2} ` : ''}
              <MirunText type="semibold" role="link" onPress={openSupport} style={{ color: colors.teal_4 }}>
                Contact Support
              </MirunText>
              .
            </MirunText>
          </>
        ) : (
          bodyGenerator()
        )}
      </ScrollView>
      <MirunButton title="OK" style={styles.button} onPress={onClose} />
      {loading ? <MirunLoadingView /> : null}
    </MirunModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: 8, paddingTop: 8 },
  text: { fontSize: 18, lineHeight: 26, color: colors.gray_2 },
  line: { flexDirection: 'row' },
  fill: { flex: 1 },
  button: { width: '100%', maxWidth: 400, marginTop: 24, alignSelf: 'center' },
});
