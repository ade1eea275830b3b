/*
 * Explains what ending a plan or a membership entails before the user commits to it. The route's
 * ctx picks one of two sets of server texts, and the bulleted terms pass through isShown, so those
 * that don't fit the refund are left out. Nothing ends here: going on leads to the question about
 * reasons, or straight to the typed confirmation when the route says cancelled.
 */
import { View } from 'react-native';

import { ask } from '@/core/dialogs/ask';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunBulletText } from '@/ui/text/MirunBulletText';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { fillPlanText, isShown } from './cancellation.logic';
import { DELETION, endingOf, useConfirmationTexts } from './texts';
import { usePlanNames } from './usePlanNames';

/**
 * Only informs, so the answer of the dialog is dropped.
 */
const explain = (text: string) => void ask({ version: 2, body: [text] });

/** What the end of a plan or a membership means. */
export function CancelServicePlanScreen() {
  const { ctx = '', mem_id, cancelled } = useRouteParams('CANCELLATION_SCREEN');
  // The empty default lets the lookups below give undefined, not throw, while the texts load.
  const { texts = {}, loading } = useConfirmationTexts();
  const { details, names } = usePlanNames();
  const deletes = ctx === DELETION;
  // Sentences and the bold parts of the terms both go through this: a bold part with a placeholder
  // has to match the words of the filled sentence.
  const filled = (text: string | undefined) => fillPlanText(text, names);
  // Used in the popup for a lifetime plan and as a paragraph when details has delete_membership;
  // an empty text drops it from both.
  const lifetime = filled(texts.lifetime_text);

  const goOn = () => {
    // Travels along in the route, so that the later screens show the same date as this one.
    const end_date = names.BILLING_END_DATE;
    if (cancelled) navigateTo('DELETE_CANCEL_SCREEN', { ctx, mem_id, end_date });
    else navigateTo('BEFORE_CANCELLATION_SCREEN', { ctx, mem_id, cancelled, end_date });
  };
  return (
    <Screen dark headerTitle={endingOf(ctx).header} goBack loading={loading}>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.dialogHeading}>
          {filled(deletes ? texts.title_del_mem : texts.title)}
        </MirunText>
        <MirunTextV2
          style={textStyles.body}
          toBold={texts.line1_bold}
          linkText={texts.line1_LinkText}
          onlinkURLPress={() =>
            explain(`${texts.line1_popup_text ?? ''}${details?.is_lifetime && lifetime ? `•${lifetime}` : ''}`)
          }
        >
          {filled(deletes ? texts.line1_del_mem : texts.line1)}
        </MirunTextV2>
        {(deletes ? texts.line2_del_mem : texts.line2)?.filter(isShown).map((term, index) => (
          <View key={index}>
            <MirunBulletText
              text={filled(term.text)}
              style={textStyles.body}
              toBold={term.bold?.map(filled)}
              linkText={term.linkText}
              onlinkURLPress={() => explain(term.popup_text ?? '')}
            />
          </View>
        ))}
        {details?.delete_membership && lifetime ? <MirunText style={textStyles.body}>{lifetime}</MirunText> : null}
        <ContactSupport needHelp />
        <MirunButton
          title={deletes ? filled(texts.delete_button_text) || 'Delete Membership' : 'Continue with cancellation'}
          kind="danger"
          onPress={goOn}
        />
      </PageColumn>
    </Screen>
  );
}
