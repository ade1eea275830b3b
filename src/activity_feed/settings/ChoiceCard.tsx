/*
 * Draws one question of the server as a card and hands the chosen option to the caller. It keeps
 * no state: `chosen` comes in, `onChoose` goes out, and the caller must pass the new id back for
 * the selection to move. `ChoiceCard` draws the picture, headings and explanation, then leaves the
 * answers to `Dropdown` or `Radios`, which get the same props. Texts of the server may hold
 * placeholders, which `fill` replaces before they are shown.
 */
import { StyleSheet, View } from 'react-native';

import { ask } from '@/core/dialogs/ask';
import { MirunDropdown } from '@/ui/fields/MirunDropdown';
import { MirunRadioButton } from '@/ui/fields/MirunRadioButton';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { appImage } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { PressableWithoutFeedback } from '@/ui/widgets/pressables';
import { TextButton } from '@/ui/widgets/TextButton';

import type { Option } from './choice.logic';
import { PushOffMark } from './PushOffMark';
import { SettingInfo } from './SettingInfo';

/** A question as the server words it. */
export interface Question {
  /**
   * Also the key under which `EventQuestions` finds and stores the answer.
   */
  id: string;
  /** "dropdown", else radio buttons. */
  type?: string;
  /** A picture of the catalogue. */
  img?: string;
  setting_info?: string;
  heading?: string;
  subheading?: string;
  boldText?: readonly string[];
  /**
   * Labels the dropdown or stands above the radio buttons, which do without it if it is missing.
   */
  question?: string;
  /**
   * One text or several; `listOf` brings both to a list.
   */
  question_bold?: readonly string[] | string;
  link_text?: string;
  /** What the link explains, and the button beside `setting_info`. */
  info_modal_body?: readonly string[] | string;
  /**
   * Missing options leave the dropdown empty or the radio group without buttons.
   */
  options?: readonly Option[];
  /** Only asked where the camera may notice people. */
  velmora_vision_required?: boolean;
}

interface Props {
  question: Question;
  /** Fills the placeholders. */
  fill?: (text: string | undefined) => string;
  /**
   * The id of an option, not its name. Undefined, or an id that no option has, leaves every radio
   * button unselected.
   */
  chosen: string | undefined;
  disabled?: boolean;
  /** It is about notifications, which this phone may not show. */
  notifying?: boolean;
  /**
   * Receives the whole option; `EventQuestions` takes only its id.
   */
  onChoose: (option: Option) => void;
}

/**
 * Stands in when no `fill` is given. It turns undefined into an empty string, so labels can rely
 * on getting a string.
 */
const same = (text: string | undefined) => text ?? '';
/**
 * A single text `a` becomes a list of one, a list stays as it is, and undefined becomes an empty
 * list.
 */
const listOf = (text: readonly string[] | string = []) => (typeof text === 'string' ? [text] : text);

/** A question with one answer. */
export function ChoiceCard(props: Props) {
  const { question, fill = same, notifying } = props;
  const { img, setting_info, heading, subheading, link_text, info_modal_body } = question;
  // Whether a picture was found, rather than whether `img` is set, decides if the icon is drawn.
  const picture = appImage(img);
  // Filled once for both uses, the button beside `setting_info` and the link. The link is drawn
  // only if it has a title and this list isn't empty.
  const more = listOf(info_modal_body).map(fill);
  return (
    <Card style={styles.card}>
      {setting_info || heading || subheading || picture || notifying ? (
        <View style={styles.top}>
          {picture ? <MirunImage source={picture} tintColor={colors.ochre_3} style={styles.icon} /> : null}
          {notifying ? <PushOffMark /> : null}
          <View style={styles.text}>
            {setting_info ? <SettingInfo text={setting_info} more={more} /> : null}
            {heading ? (
              <MirunTextV2 style={textStyles.card} toBold={question.boldText}>
                {fill(heading)}
              </MirunTextV2>
            ) : null}
            {subheading ? <MirunText style={textStyles.small}>{fill(subheading)}</MirunText> : null}
          </View>
        </View>
      ) : null}
      {link_text && more.length ? <TextButton title={link_text} onPress={() => void ask({ body: more })} /> : null}
      {question.type === 'dropdown' ? <Dropdown {...props} /> : <Radios {...props} />}
    </Card>
  );
}

function Dropdown({ question, fill = same, chosen, disabled, onChoose }: Props) {
  // Used twice, as the visible label and as the name that a screen reader gives the field.
  const label = fill(question.question);
  return (
    <View>
      <FieldLabel label={label} required />
      <MirunDropdown
        data={question.options ?? []}
        labelField="name"
        valueField="id"
        value={chosen}
        placeholder="Select"
        disable={disabled}
        accessibilityLabel={label}
        onChange={onChoose}
      />
    </View>
  );
}

/**
 * The whole row can be pressed, not just its button, and both call `onChoose` with the same
 * option. The row is kept out of the tab order and the accessibility tree, so that a keyboard or
 * screen reader meets each option once, as a radio button. `disabled` must reach both, or one of
 * them would still answer. The group takes its spoken name from the question, or from the heading
 * if there is none.
 */
function Radios({ question, fill = same, chosen, disabled, onChoose }: Props) {
  return (
    <>
      {question.question ? (
        <MirunTextV2 style={textStyles.body} toBold={listOf(question.question_bold)}>
          {fill(question.question)}
        </MirunTextV2>
      ) : null}
      <View role="radiogroup" accessibilityLabel={fill(question.question ?? question.heading)}>
        {question.options?.map((option) => (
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
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { width: 24, height: 24 },
  text: { flex: 1 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
});
