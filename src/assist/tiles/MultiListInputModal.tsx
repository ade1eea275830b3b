/*
 * Two dialogs in one shared frame: one ticks rows of a list, the other takes a short text. Each
 * keeps a draft in its own state, filled from the props on mounting, and hands it out on submit.
 * Neither closes itself after that, so the caller has to unmount it. While the draft is empty the
 * submit button is disabled.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { ChoiceCard } from '@/reminders/shared/ChoiceCard';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { MirunModal } from '@/ui/frames/MirunModal';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import type { ListedItem } from './MultiListInputField';

/**
 * Limits the text box and feeds its counter, here and on the Quick Requests screen, so limit and
 * counter can't drift apart.
 */
export const LONGEST = 25;

interface Opened {
  title: string;
  onClose: () => void;
}

interface FrameProps extends Opened {
  submitBtnTxt: string;
  disabled: boolean;
  onSubmit: () => void;
  children: ReactNode;
}

/**
 * The modal is visible for as long as this is mounted; Cancel and the modal's own closing both end
 * in onClose, which passes on no draft.
 */
function Frame({ title, onClose, children, submitBtnTxt, disabled, onSubmit }: FrameProps) {
  return (
    <MirunModal isVisible onClose={onClose} accessibilityLabel={title}>
      <View style={styles.box}>
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {title}
        </MirunText>
        {children}
        <MirunButton title={submitBtnTxt} disabled={disabled} onPress={onSubmit} />
        <MirunButton title="Cancel" kind="quiet" onPress={onClose} />
      </View>
    </MirunModal>
  );
}

interface ListProps<Item> extends Opened {
  listItems: readonly Item[];
  selectedListItems: readonly Item[];
  submitBtnTxt: string;
  onSubmit: (chosen: Item[]) => void;
}

/** Ticks several of a list. */
export function ListModal<Item extends ListedItem & { name: string }>(props: ListProps<Item>) {
  const { listItems, selectedListItems, submitBtnTxt, onSubmit, ...frame } = props;
  // Later changes to selectedListItems don't reach this draft. New ticks go to the end, so with B
  // selected, ticking A gives B, A. Unticking goes by id, so a different object with the same id
  // is removed too.
  const [ticked, setTicked] = useState<readonly Item[]>(selectedListItems);
  // With nothing ticked there is no submitting, so this dialog can't hand back an empty selection.
  // The spread turns the readonly draft into an array the caller may change.
  return (
    <Frame {...frame} submitBtnTxt={submitBtnTxt} disabled={!ticked.length} onSubmit={() => onSubmit([...ticked])}>
      <ScrollView style={styles.list}>
        <ChoiceCard
          label={frame.title}
          rows={listItems}
          marked={ticked}
          onPress={(row, wasMarked) =>
            setTicked(wasMarked ? ticked.filter(({ id }) => id !== row.id) : [...ticked, row])
          }
        />
      </ScrollView>
    </Frame>
  );
}

interface TextProps extends Opened {
  inputFieldLabel: string;
  submitBtnTxt: string;
  /** What is changed; else something is added. */
  text?: string;
  onSubmit: (text: string) => void;
}

/** Asks for a few words. */
export function TextModal({ inputFieldLabel, submitBtnTxt, text = '', onSubmit, ...frame }: TextProps) {
  // Starts with the old text when editing and empty when adding. Spaces alone keep the button
  // disabled, but what is submitted is the text as typed, untrimmed. "Bingo" leaves 20 characters.
  const [typed, setTyped] = useState(text);
  return (
    <Frame {...frame} submitBtnTxt={submitBtnTxt} disabled={!typed.trim()} onSubmit={() => onSubmit(typed)}>
      <View>
        <FieldLabel label={inputFieldLabel} required />
        <MirunTextbox
          autoFocus
          value={typed}
          onChangeText={setTyped}
          maxLength={LONGEST}
          accessibilityLabel={inputFieldLabel}
          containerStyle={styles.text}
        />
        <MirunText style={[textStyles.small, styles.counter]}>
          {`${LONGEST - typed.length} Characters remaining`}
        </MirunText>
      </View>
    </Frame>
  );
}

const styles = StyleSheet.create({
  box: { gap: 12 },
  list: { maxHeight: 400 },
  text: { marginHorizontal: 0, marginVertical: 0 },
  counter: { textAlign: 'right', marginTop: 4 },
});
