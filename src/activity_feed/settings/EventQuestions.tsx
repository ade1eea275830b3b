/*
 * Turns the event questions of the server into cards, one for each event that applies to the room.
 * Answers live with the caller: `choices` maps a question's id to the chosen option's id, and
 * `choose` reports a new pair. Notification settings add the marks, the warning and the closing
 * text.
 */
import { useAppSelector } from '@/core/store/appStore';
import { fill } from '@/core/text/fill';
import { useOpenResidentName } from '@/ui/text/useOpenResidentName';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { ChoiceCard } from './ChoiceCard';
import { PushWarning } from './PushWarning';
import { SettingInfo } from './SettingInfo';
import type { EventChoices } from './useEventChoices';

interface Props extends Pick<EventChoices, 'texts' | 'questions' | 'choices' | 'choose' | 'notifies'> {
  /** Whether the camera may notice people in the room. */
  vision: boolean;
  /** The choices are about notifications, which this phone may not show. */
  notifying?: boolean;
}

/** One question for each event. */
export function EventQuestions({ texts, questions, choices, choose, notifies, vision, notifying }: Props) {
  const name = useOpenResidentName();
  // Puts the resident's name where a text holds the `RESIDENT_NAME` placeholder; each card gets
  // this function as its `fill`.
  const filled = (text: string | undefined) => fill(text, { RESIDENT_NAME: name });
  // A setting that is missing counts as off. The warning also needs `notifies`, so it stays away
  // when no notification is wanted.
  const pushIsOff = useAppSelector(({ user }) => !user.pushNotificationEnabled);
  // Looked up by question id, so only the events flagged here get the mark on their card.
  const notified = useAppSelector(({ activityFeed }) => activityFeed.eventIdToNotifiyMe);
  // The same text as in the feed's banner, here shown below the questions on notifications.
  const important = useAppSelector(({ activityFeed }) => activityFeed.activityInfo.activity_feed_important_text);
  return (
    <>
      {notifies && pushIsOff ? <PushWarning /> : null}
      {texts.setting_info ? <SettingInfo text={texts.setting_info} more={[texts.info_modal_body ?? '']} /> : null}
      {questions
        .filter(({ velmora_vision_required }) => !velmora_vision_required || vision)
        .map((question) => (
          <ChoiceCard
            key={question.id}
            question={question}
            fill={filled}
            chosen={choices[question.id]}
            notifying={notifying && notified[question.id]}
            onChoose={({ id }) => choose(question.id, id)}
          />
        ))}
      {notifying ? <MirunText style={textStyles.body}>{important}</MirunText> : null}
    </>
  );
}
