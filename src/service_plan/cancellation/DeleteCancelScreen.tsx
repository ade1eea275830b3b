/*
 * Holds the last confirmation before a plan or membership ends. The user types a fixed word to
 * enable the button, which calls confirm from useEnding; that sends the request and decides what
 * follows. On success done opens the notice, and its OK button runs finish. The texts come from
 * the server, while headings, buttons and the word to type come from endingOf.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { fill } from '@/core/text/fill';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';

import { useMoving } from '../shared/moneyAction';
import { fillPlanText } from './cancellation.logic';
import { DELETION, endingOf, useReasonTexts } from './texts';
import { useEnding } from './useEnding';

/** The last step: the plan or the membership ends once the user has typed the word. */
export function DeleteCancelScreen() {
  // The date comes from the earlier screens and is only displayed; the request doesn't carry it.
  const { ctx, end_date = '' } = useRouteParams('DELETE_CANCEL_SCREEN');
  const navigation = useNavigation();
  const { texts = {}, loading } = useReasonTexts();
  // Shares the loading flag with the texts, so the screen shows as loading while either is under
  // way.
  const moving = useMoving();
  const { done, confirm, finish } = useEnding();
  // Compared exactly with the word: "CANCEL PLAN" for a plan, "DELETE" for a membership. Lower
  // case or a trailing space keeps the button disabled.
  const [typed, setTyped] = useState('');
  const deletes = ctx === DELETION;
  const ending = endingOf(ctx);
  const page = texts.cancel_plan_confirm_modal ?? {};
  // Undefined until the texts arrive, hence the optional access in the notice.
  const success = deletes ? texts.delete_membership_modal : texts.plan_cancelled_success_modal;
  // Applied to the first line and to its bold parts alike, so that a bold part containing the date
  // still matches the sentence.
  const dated = (text?: string) => fill(text, { BILLING_END_DATE: end_date }, true);
  return (
    <Screen dark headerTitle={ending.confirmHeader} goBack loading={loading || moving}>
      <PageColumn width="form">
        <MirunTextV2 style={textStyles.message} toBold={page.line1_bold?.map(dated)}>
          {dated(deletes ? page.line1_del_mem : page.line1)}
        </MirunTextV2>
        <MirunTextV2 style={textStyles.message} toBold={page.line2_bold}>
          {(deletes ? page.line2_del_mem : page.line2) ?? ''}
        </MirunTextV2>
        <MirunTextbox
          accessibilityLabel={`Type ${ending.word} to continue`}
          onChangeText={setTyped}
          autoCorrect={false}
          autoCapitalize="characters"
          onFocusUnderPadding
          containerStyle={styles.field}
        />
        <MirunButton
          title={ending.button}
          kind="danger"
          disabled={typed !== ending.word}
          onPress={() => void confirm()}
        />
        <MirunButton title={ending.keep} kind="quiet" onPress={navigation.goBack} />
      </PageColumn>
      <NoticeDialog
        isVisible={done}
        picture="checkbox_circle_fill"
        heading={success?.title}
        paragraphs={[fillPlanText(success?.desc, { BILLING_END_DATE: end_date })]}
        buttons={[{ title: 'OK', onPress: finish }]}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({ field: { marginHorizontal: 0, marginVertical: 0 } });
