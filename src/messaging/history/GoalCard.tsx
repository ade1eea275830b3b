import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { sitReminder } from '@/core/records/reminders';
import { appImages, type ImageName } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { generateRepeatTxt } from '../goals/repeatText';

interface Props {
  icons: readonly ImageName[];
  title: string;
  name: string;
  goal: sitReminder | undefined;
  edit: () => void;
  /** How much there was. */
  lines: readonly string[];
  /** The ways to reach the resident, once there is a goal. */
  children: ReactNode;
}

export const GoalCard = ({ icons, title, name, goal, edit, lines, children }: Props) => (
  <Card style={styles.card}>
    <View style={styles.top}>
      <View style={styles.icons}>
        {icons.map((icon) => (
          <MirunImage key={icon} source={appImages[icon]} tintColor={colors.ochre_3} style={styles.icon} />
        ))}
      </View>
      {goal ? <TextButton title="Edit" onPress={edit} /> : null}
    </View>
    <MirunText role="heading" style={textStyles.card}>
      {title}
    </MirunText>
    <MirunText style={textStyles.body}>
      {goal ? generateRepeatTxt(goal.repeat) : `Reminders are a great way to help you and ${name} stay in touch.`}
    </MirunText>
    {goal ? children : <MirunButton title="Set reminder" onPress={edit} />}
    {lines.map((line) => (
      <MirunText key={line} style={textStyles.small}>
        {line}
      </MirunText>
    ))}
  </Card>
);

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  icons: { flexDirection: 'row', gap: 12 },
  icon: { width: 28, height: 28 },
});
