import { StyleSheet, View } from 'react-native';

import { ask } from '@/core/dialogs/ask';
import { MirunRadioButton } from '@/ui/fields/MirunRadioButton';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { appImage, appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable, PressableWithoutFeedback, PressRoom } from '@/ui/widgets/pressables';
import { TextButton } from '@/ui/widgets/TextButton';

import type { Option } from './choice.logic';

/** A question as the server words it. */
export interface Question {
  id: string;
  /** A picture of the catalogue. */
  img?: string;
  heading?: string;
  boldText?: readonly string[];
  question?: string;
  question_bold?: readonly string[] | string;
  link_text?: string;
  /** What the link explains. */
  info_modal_body?: readonly string[];
  options?: readonly Option[];
  /** Only asked where the camera may notice people. */
  velmora_vision_required?: boolean;
}

interface Props {
  question: Question;
  /** Fills the placeholders. */
  fill?: (text: string | undefined) => string;
  chosen: string | undefined;
  disabled?: boolean;
  /** The phone shows no notifications: the warning beside the picture leads to its settings. */
  onWarningPress?: () => void;
  onChoose: (option: Option) => void;
}

const same = (text: string | undefined) => text ?? '';
const listOf = (text: readonly string[] | string = []) => (typeof text === 'string' ? [text] : text);

/** A question with one answer. */
export function ChoiceCard({ question, fill = same, chosen, disabled, onWarningPress, onChoose }: Props) {
  const { img, heading, link_text, info_modal_body, options = [] } = question;
  const picture = appImage(img);
  return (
    <Card style={styles.card}>
      {heading || picture || onWarningPress ? (
        <View style={styles.top}>
          {picture ? <MirunImage source={picture} tintColor={colors.ochre_3} style={styles.icon} /> : null}
          {onWarningPress ? (
            <MirunPressable
              onPress={onWarningPress}
              accessibilityLabel="Notifications are turned off"
              style={styles.icon}
            >
              <PressRoom width={24} />
              <MirunImage source={appImages.error_warning_line} style={styles.icon} />
            </MirunPressable>
          ) : null}
          <MirunTextV2 style={[textStyles.card, styles.text]} toBold={question.boldText}>
            {fill(heading)}
          </MirunTextV2>
        </View>
      ) : null}
      {link_text && info_modal_body?.length ? (
        <TextButton title={link_text} onPress={() => void ask({ body: info_modal_body.map(fill) })} />
      ) : null}
      {question.question ? (
        <MirunTextV2 style={textStyles.body} toBold={listOf(question.question_bold)}>
          {fill(question.question)}
        </MirunTextV2>
      ) : null}
      <View role="radiogroup" accessibilityLabel={fill(question.question ?? heading)}>
        {options.map((option) => (
          <PressableWithoutFeedback
            key={option.id}
            style={styles.option}
            tabIndex={-1}
            accessible={false}
            disabled={disabled}
            onPress={() => onChoose(option)}
          >
            <MirunRadioButton
              selected={option.id === chosen}
              disabled={disabled}
              accessibilityLabel={option.name}
              onPress={() => onChoose(option)}
            />
            <View style={styles.text}>
              <MirunText style={textStyles.body}>{option.name}</MirunText>
              {option.desc ? <MirunText style={textStyles.small}>{option.desc}</MirunText> : null}
            </View>
          </PressableWithoutFeedback>
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24 },
  text: { flex: 1 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
});
