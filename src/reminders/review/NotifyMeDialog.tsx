import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { useOpenRecord } from '@/core/residents/openRecord';
import { MirunModal } from '@/ui/frames/MirunModal';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import type { NotifyDefault } from '../draft/draft.logic';
import { RadioRow } from '../parts/RadioRow';

const choicesFor = (name: string): { id: NotifyDefault; title: string; description: string }[] => [
  {
    id: 'Me',
    title: 'Notify only me by default',
    description: `“Notify Me” will be set to ON for you. ${name}'s other Contacts will have the “Notify Me” option set to OFF by default. All contacts can adjust this setting any time.`,
  },
  {
    id: 'All',
    title: 'Notify all contacts by default',
    description: '“Notify Me” will be set to ON for all contacts. This setting can be adjusted any time.',
  },
  {
    id: 'None',
    title: "Don't notify any contacts by default",
    description:
      '“Notify Me” will be set to OFF for all contacts (including you). This setting can be adjusted any time.',
  },
];

interface Props {
  visible: boolean;
  onClose: () => void;
  onFinish: (notify: NotifyDefault) => void;
}

/** Who hears of a new reminder's runs from the start. */
export function NotifyMeDialog({ visible, onClose, onFinish }: Props) {
  const name = useOpenRecord()?.name ?? '';
  const [chosen, setChosen] = useState<NotifyDefault>('Me');
  return (
    <MirunModal isVisible={visible} onBackdropPress={onClose} accessibilityLabel="Notify Me">
      <ScrollView contentContainerStyle={styles.content}>
        <MirunText style={textStyles.body}>
          “Notify Me” is a great way to keep track of your loved one. When ON, a user will be notified every time a
          reminder is sent and acted on.
        </MirunText>
        {choicesFor(name).map(({ id, ...choice }) => (
          <RadioRow key={id} {...choice} selected={id === chosen} onPress={() => setChosen(id)} />
        ))}
        <MirunButton title="Finish" onPress={() => onFinish(chosen)} />
      </ScrollView>
    </MirunModal>
  );
}

const styles = StyleSheet.create({ content: { gap: 12 } });
