import { StyleSheet, View } from 'react-native';

import { DateLib } from '@/core/time/dates';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { useOpenChat } from '../ChatContext';
import type { chatMsgObj } from '../message.logic';

interface Props {
  entry: chatMsgObj;
  label: string;
  by?: boolean;
  details?: boolean;
}

/** What happened to an assist request, across the chat. */
export function AssistEventLine({ entry, label, by, details }: Props) {
  const { viewDetailsPressed } = useOpenChat();
  return (
    <View style={styles.event}>
      <View style={styles.title}>
        <View style={styles.rule} />
        <MirunText style={textStyles.strong}>{label}</MirunText>
        <View style={styles.rule} />
      </View>
      <MirunText style={[textStyles.body, styles.centred]}>
        {by ? `by ${entry.sender_name ?? ''}` : entry.body}
      </MirunText>
      <MirunText style={textStyles.small}>{DateLib(entry.time).format('MMM DD, h:mma')}</MirunText>
      {details ? (
        <MirunButton title="View Details" kind="second" type="xsmall" onPress={() => viewDetailsPressed(entry.id)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  event: { alignItems: 'center', gap: 2, paddingVertical: 12 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12, alignSelf: 'stretch' },
  rule: { flex: 1, height: 1, backgroundColor: colors.light_ochre_5 },
  centred: { textAlign: 'center' },
});
