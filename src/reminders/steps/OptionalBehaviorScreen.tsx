import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { optionalBehavior } from '@/core/config/options';
import { navigateTo } from '@/core/routes/navigateTo';
import { MirunCheckbox } from '@/ui/fields/MirunCheckbox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { step } from '../draft/step';
import { titleOf } from '../shared/titles';
import { useChime } from '../shared/useChime';
import { StepButtons } from './StepButtons';

const behaviors = [
  {
    field: 'turnOnTv',
    title: 'Turn on TV',
    lines: [
      'If the TV is off when the notification is sent, the TV will be turned on.',
      'If there is no response after 2 hours, the TV will be turned off.',
      'VelmoraTV will not turn the TV off if it was already on when the notification was sent.',
    ],
  },
  {
    field: 'playChime',
    title: 'Play chime',
    lines: [
      'If enabled, a chime will play when the reminder is shown. The chime will increase in volume over 2 minutes.',
    ],
  },
] as const;

/** What the TV does besides showing the card. */
export const OptionalBehaviorScreen = step(function OptionalBehaviorScreen(props) {
  const { draft, patch, steps, ofReview, leave, back } = props;
  const [chosen, setChosen] = useState({ turnOnTv: draft.turnOnTv, playChime: draft.playChime });
  const chime = useChime(draft.type === 'wellness');

  const next = () => {
    const [tvOn, ringtone] = optionalBehavior;
    const names = [...(chosen.turnOnTv ? [tvOn!.name] : []), ...(chosen.playChime ? [ringtone!.name] : [])];
    patch({ ...chosen, optionalBehavior: names.join(',') });
    if (ofReview) back();
    else navigateTo(steps.autoDismiss);
  };
  return (
    <Screen dark headerTitle={titleOf(draft)} onGoBack={leave}>
      <PageColumn width="form">
        <MirunText style={textStyles.section} role="heading">
          Optional Behaviors
        </MirunText>
        {behaviors.map(({ field, title, lines }) => (
          <Card key={field} style={styles.card}>
            <MirunCheckbox
              value={chosen[field]}
              accessibilityLabel={title}
              onValueChange={(value) => setChosen({ ...chosen, [field]: value })}
              style={styles.box}
            />
            <View style={styles.texts}>
              <MirunText style={textStyles.strong}>{title}</MirunText>
              {lines.map((line) => (
                <MirunText key={line} style={textStyles.body}>
                  {line}
                </MirunText>
              ))}
              {field === 'playChime' ? (
                <TextButton title={chime.playing ? 'Stop Chime' : 'Preview Chime'} onPress={chime.toggle} />
              ) : null}
            </View>
          </Card>
        ))}
        <StepButtons ofReview={ofReview} onNext={next} />
      </PageColumn>
    </Screen>
  );
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12 },
  // Level with the first line.
  box: { marginTop: 2 },
  texts: { flex: 1, gap: 8 },
});
