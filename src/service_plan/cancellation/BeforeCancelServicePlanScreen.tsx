/*
 * Collects why a plan or membership is to end and hands the answer to the confirmation step. The
 * reasons on offer and most of the texts come from the server, with the plan's names filled in.
 * Chosen reasons and the comment stay in local state until the user goes on; then they become one
 * string in the store, while the route carries the context, membership id and end date.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { toggled } from '@/core/forms/lists';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { servicePlanActions } from '@/core/store/servicePlan';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { ChoiceChip } from '@/ui/widgets/ChoiceChip';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { fillPlanText, reasonText } from './cancellation.logic';
import { DELETION, endingOf, useReasonTexts } from './texts';
import { usePlanNames } from './usePlanNames';

const COMMENTS = 'Additional Comments:';

/** Asks why the user leaves. */
export function BeforeCancelServicePlanScreen() {
  // Without a date from the caller the next screen still receives a string, and an empty ctx
  // counts as cancelling a plan.
  const { ctx = '', mem_id, end_date = '' } = useRouteParams('BEFORE_CANCELLATION_SCREEN');
  const { texts, loading } = useReasonTexts();
  const { names } = usePlanNames();
  const [chosen, setChosen] = useState<string[]>([]);
  const [comment, setComment] = useState('');
  // Until the texts arrive this is empty, so there are no reasons to choose and the button, which
  // needs one, stays disabled.
  const page = texts?.before_cancel_page_info ?? {};
  const ending = endingOf(ctx);

  // The updater form builds on the latest list, so two quick taps don't overwrite each other.
  const toggle = (reason: string) => setChosen((before) => toggled(before, reason));
  const goOn = () => {
    // Must be stored for the next screen, which reads the reason from the store and not from its
    // route. Reasons A and B with the comment "too dear" become "A,B comment:too dear".
    dispatch(servicePlanActions.setReason(reasonText(chosen, comment)));
    navigateTo('DELETE_CANCEL_SCREEN', { ctx, mem_id, end_date });
  };
  return (
    <Screen dark headerTitle={ending.header} goBack loading={loading}>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {fillPlanText(ctx === DELETION ? page.title_del_mem : page.title, names)}
        </MirunText>
        <MirunTextV2 style={textStyles.body} toBold={page.sub_head_bold}>
          {page.sub_head ?? ''}
        </MirunTextV2>
        <View style={styles.reasons}>
          {page.reasons?.map(({ name }) => {
            // The filled text is both the label and the value kept in chosen, so the comparison
            // below has to use it too; the raw name serves only as key.
            const reason = fillPlanText(name, names);
            return (
              <ChoiceChip
                key={name}
                role="checkbox"
                text={reason}
                chosen={chosen.includes(reason)}
                onPress={() => toggle(reason)}
              />
            );
          })}
        </View>
        <View>
          <FieldLabel label={COMMENTS} required />
          <MirunTextbox
            accessibilityLabel={COMMENTS}
            placeholder="Please share additional details about why you’re canceling."
            value={comment}
            onChangeText={setComment}
            multiline
            numberOfLines={4}
            containerStyle={styles.box}
          />
        </View>
        {[page.bottom_text1, page.bottom_text2].map((text) =>
          text ? (
            <MirunText key={text} style={textStyles.body}>
              {text}
            </MirunText>
          ) : null,
        )}
        <MirunButton title={ending.button} kind="danger" disabled={!chosen.length || !comment} onPress={goOn} />
        <ContactSupport needHelp />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  reasons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  box: { marginHorizontal: 0, marginVertical: 0 },
});
