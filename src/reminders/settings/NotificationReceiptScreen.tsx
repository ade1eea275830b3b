import { View } from 'react-native';

import { useAllowed } from '@/core/access/AccessControl';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { step } from '../draft/step';
import { ChoiceCard } from '../shared/ChoiceCard';

/** The ids are the seconds that the servers keep. */
const delays = [
  { id: '0', name: 'Immediately' },
  { id: '900', name: '15 minutes' },
  { id: '1800', name: '30 minutes' },
  { id: '3600', name: '1 hour' },
  { id: '7200', name: '2 hour' },
  { id: '-1', name: 'Never (only send receipt on dismissal)' },
];

/** Whether the families hear that a reminder ran and was answered. Each choice holds at once. */
export const NotificationReceiptScreen = step(function NotificationReceiptScreen({ draft, patch, back }) {
  const hasFamilies = useAllowed({ module: 'Family' });
  const { remNotifcationReceipts: on, initalReceiptTime, linkedAccountNotifReceipt } = draft;
  return (
    <Screen dark>
      <PageColumn width="form">
        <Switched
          title="Notification Receipts"
          texts={
            hasFamilies
              ? [
                  'Allows VelmoraTV accounts linked to residents targeted for the notification to receive messages when the notification is shown and acted on.',
                  'If enabled, notification receipts will be enabled by default for linked VelmoraTV accounts.',
                ]
              : []
          }
          on={on}
          onSwitch={(value) => patch({ remNotifcationReceipts: value })}
        />
        {on ? (
          <>
            <Heading
              title="Send Initial Receipt"
              texts={[
                'Configures how soon the initial receipt is sent after the notification triggers. If the notification is dismissed before the initial receipt is sent, only the dismissal receipt will be sent.',
              ]}
            />
            <ChoiceCard
              one
              label="Send Initial Receipt"
              rows={delays}
              marked={[{ id: initalReceiptTime }]}
              onPress={({ id }) => patch({ initalReceiptTime: id })}
            />
            {hasFamilies ? (
              <Switched
                title="Linked Account Default"
                texts={['Choose if this notification receipt is enabled by default for all linked accounts.']}
                on={linkedAccountNotifReceipt}
                onSwitch={(value) => patch({ linkedAccountNotifReceipt: value })}
              />
            ) : null}
          </>
        ) : null}
        <MirunButton title="Done" onPress={back} />
      </PageColumn>
    </Screen>
  );
});

const states = [
  { id: 0, name: 'Disabled' },
  { id: 1, name: 'Enabled' },
];

interface HeadingProps {
  title: string;
  texts: readonly string[];
}

const Switched = ({ on, onSwitch, ...heading }: HeadingProps & { on: boolean; onSwitch: (on: boolean) => void }) => (
  <>
    <Heading {...heading} />
    <ChoiceCard
      one
      label={heading.title}
      rows={states}
      marked={[{ id: Number(on) }]}
      onPress={({ id }) => onSwitch(id === 1)}
    />
  </>
);

const Heading = ({ title, texts }: HeadingProps) => (
  <View>
    <MirunText style={textStyles.section} role="heading">
      {title}
    </MirunText>
    {texts.map((text) => (
      <MirunText key={text} style={textStyles.body}>
        {text}
      </MirunText>
    ))}
  </View>
);
