import { StyleSheet, View } from 'react-native';

import { chatApi } from '@/core/api/chatApi';
import { tell } from '@/core/dialogs/tell';
import { navigateTo } from '@/core/routes/navigateTo';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { useOpenChat } from '../ChatContext';
import type { BubbleProps } from './ChatMessage';
import { strongWords, words } from './words';

/** The resident's side would like to be called. */
export const CallbackRequest = (props: BubbleProps) =>
  useOpenChat().creatorType === 'AssistRequestChat' ? <OfAssistRequest {...props} /> : <OfResident {...props} />;

const picture = <MirunImage source={appImages.video} tintColor={colors.ochre_3} style={{ width: 24, height: 24 }} />;

function OfAssistRequest({ entry: { id, resolved_by: clearedBy } }: BubbleProps) {
  const { isNoResident, onCallPressed } = useOpenChat();
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <View style={styles.circle}>{picture}</View>
        <View>
          <MirunText style={strongWords}>Callback Requested</MirunText>
          {clearedBy ? (
            <View style={styles.cleared}>
              <MirunImage source={appImages.check_outline} tintColor={colors.white} style={styles.check} />
              <MirunText style={words}>Cleared</MirunText>
            </View>
          ) : null}
        </View>
      </View>
      {clearedBy ? null : (
        <View style={styles.row}>
          <MirunButton
            title="Call"
            type="small"
            disabled={isNoResident}
            onPress={onCallPressed}
            style={styles.button}
          />
          <MirunButton
            title="Clear"
            kind="quiet"
            type="small"
            onPress={() => void chatApi.resolveCallbackRequest({ chat_message_id: id })}
            style={styles.button}
          />
        </View>
      )}
    </View>
  );
}

function OfResident({ entry: { id, assist_tile_name: tile, resolved_by: resolvedBy, body } }: BubbleProps) {
  const { chatRoomId, isNoResident, isAdmin, onRequestCallbackPress } = useOpenChat();
  const title = tile || (isAdmin ? 'REQUEST CALLBACK' : 'Call me back');
  const resolve = () =>
    resolvedBy
      ? tell('Assist Request Resolved', '', { body: [`Resolved by - ${resolvedBy}`, `Message - ${body}`] })
      : navigateTo('RESIDENT_CHAT_RESOLVE_ASSIST_REQUEST', { message_id: id, chatRoomId, type: 'resolve-assist' });
  return (
    <View style={styles.row}>
      <MirunPressable
        accessibilityLabel={`${title}, Video Call`}
        disabled={isNoResident}
        onPress={onRequestCallbackPress}
        style={styles.circle}
      >
        {picture}
      </MirunPressable>
      <View style={styles.texts}>
        <MirunText style={strongWords}>{title}</MirunText>
        {tile ? (
          <MirunPressable onPress={resolve} style={styles.link}>
            <MirunText style={[words, styles.underlined]}>{resolvedBy ? 'RESOLVED' : 'Tap to resolve'}</MirunText>
          </MirunPressable>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  cleared: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  check: { width: 18, height: 18 },
  button: { width: 110 },
  texts: { flexShrink: 1 },
  link: { minHeight: 44, marginVertical: -9, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
