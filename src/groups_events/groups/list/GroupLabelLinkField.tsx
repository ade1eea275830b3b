import { StyleSheet, View } from 'react-native';

import type { Group } from '@/core/records/community';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';
import { ProfileImage } from '@/ui/widgets/ProfileImage';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { residentsText } from './list.logic';

interface Props {
  group: Group;
  onPress: (group: Group) => void;
  onMessage: (group: Group) => void;
}

/** A group in the list: the row opens it, its button the chat. */
export function GroupLabelLinkField({ group, onPress, onMessage }: Props) {
  const { id, name = '', description, total_members, profile_picture, msgCnt } = group;
  const phone = useSizeClass() === 'xs';
  const { showInfo } = useShowInfo();
  const message = (
    <MirunButton
      title="Message Group"
      kind="second"
      type="small"
      imgName={appImages.chat}
      badgeCount={msgCnt}
      accessibilityLabel={['Message Group', name, msgCnt].filter(Boolean).join(', ')}
      testID="secBtn"
      style={phone ? null : styles.button}
      onPress={() => onMessage(group)}
    />
  );
  return (
    <Card rows style={styles.card}>
      <MirunPressable
        holdsButtons
        accessibilityLabel={`Edit ${name}, ${residentsText(total_members)}`}
        onPress={() => onPress(group)}
        style={styles.inside}
      >
        <View style={styles.row}>
          <ProfileImage
            id={id}
            url={profile_picture?.url}
            name={name}
            hideName
            style={styles.picture}
            imgStyle={styles.picture}
            textStyle={styles.initial}
          />
          <View style={styles.texts}>
            <View style={styles.name}>
              <MirunText style={[textStyles.card, styles.shrink]}>{name}</MirunText>
              {description ? <InfoButton label={name} size={20} onPress={() => showInfo(description)} /> : null}
            </View>
            <MirunText style={textStyles.small}>{residentsText(total_members)}</MirunText>
          </View>
          {phone ? null : message}
          <MirunText style={textStyles.link}>Edit</MirunText>
          <MirunIcon name="chevron-right" size={40} width={20} height={20} iconColor={colors.winter_green_5} />
        </View>
        {phone ? message : null}
      </MirunPressable>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 12 },
  inside: { padding: 16, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { width: 66, height: 66, marginBottom: 0 },
  initial: { fontSize: 28, lineHeight: 36 },
  texts: { flex: 1, minWidth: 0, marginLeft: 4 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  shrink: { flexShrink: 1 },
  button: { width: 'auto', minWidth: 0 },
});
