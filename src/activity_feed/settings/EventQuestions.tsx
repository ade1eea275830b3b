import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ask } from '@/core/dialogs/ask';
import { useAppSelector } from '@/core/store/appStore';
import { PushNotificationPermissionDialog } from '@/ui/popups/PushNotificationDialogs';
import { useOpenResidentName } from '@/ui/text/useOpenResidentName';
import { textStyles } from '@/ui/theme/textStyles';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { fillText } from '../fillText';
import { ChoiceCard } from './ChoiceCard';
import type { EventChoices } from './useEventChoices';

interface Props extends Pick<EventChoices, 'texts' | 'questions' | 'choices' | 'choose'> {
  /** Whether the camera may notice people in the room. */
  vision: boolean;
  /** The choices are about notifications, which this phone may not show. */
  notifying?: boolean;
}

/** One question for each event. */
export function EventQuestions({ texts, questions, choices, choose, vision, notifying }: Props) {
  const name = useOpenResidentName();
  const fill = (text: string | undefined) => fillText(text, { '${RESIDENT_NAME}': name });
  const pushIsOff = useAppSelector(({ user }) => !user.pushNotificationEnabled);
  const notified = useAppSelector(({ activityFeed }) => activityFeed.eventIdToNotifiyMe);
  const [explaining, setExplaining] = useState(false);
  return (
    <>
      {texts.setting_info ? (
        <View style={styles.info}>
          <MirunText style={textStyles.small}>{texts.setting_info}</MirunText>
          <InfoButton label={texts.setting_info} onPress={() => void ask({ body: [texts.info_modal_body ?? ''] })} />
        </View>
      ) : null}
      {questions
        .filter(({ velmora_vision_required }) => !velmora_vision_required || vision)
        .map((question) => (
          <ChoiceCard
            key={question.id}
            question={question}
            fill={fill}
            chosen={choices[question.id]}
            onWarningPress={notifying && pushIsOff && notified[question.id] ? () => setExplaining(true) : undefined}
            onChoose={({ id }) => choose(question.id, id)}
          />
        ))}
      <PushNotificationPermissionDialog visible={explaining} onClose={() => setExplaining(false)} />
    </>
  );
}

const styles = StyleSheet.create({ info: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
