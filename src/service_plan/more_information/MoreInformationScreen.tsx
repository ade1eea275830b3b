/*
 * Explains a cancelled or unpaid plan in the server's words. It first settles which plan is meant,
 * then whose name belongs to it, and `moreAbout` turns both into the texts. The plan is the one a
 * notice has put into the store, or else the first of the record. Without a plan, or once a fresh
 * record shows it as settled, a load state takes the whole screen.
 */
import { StyleSheet, View } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunBullet } from '@/ui/text/MirunBullet';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import { useActivePlan, useBillingRecord } from '../shared/billingRecord';
import { isSettled } from '../shared/plan.logic';
import { nameOnPlan } from '../shared/residentOfBox';
import { moreAbout, type MoreTexts } from './more.logic';

/** What happens when a plan was cancelled or not paid. */
export function MoreInformationScreen() {
  const { resident_name } = useRouteParams('MORE_INFORMATION');
  const { record, load } = useBillingRecord();
  // Looked up in the record by id, so a renewed record also renews what is said here; the chosen
  // copy stands in while the record lacks it.
  const active = useActivePlan();
  const { texts = {}, loading } = useServerTexts<MoreTexts>('service_plan_more_information');
  // A push leads here without a choice: it is about the family's first plan.
  const plan = active.plan_id ? active : record?.plans[0];
  // `||` lets an empty name fall through to the one from the route, and at last to an empty text.
  const name = useAppSelector((state) => nameOnPlan(state, plan?.switch_id)) || resident_name || '';
  // Runs before the check for a plan, so it has to cope with none: it then words a failed payment
  // and gives no warning.
  const { header, title, subtitle, warning, bold, points } = moreAbout(plan, record?.plans ?? [], texts, name);
  // The push that led here may be older than the payment.
  const settled = plan && load.renewed && isSettled(plan, record?.plans ?? []);
  // `renewed` is true only after a request made from this screen has brought an answer. A record
  // kept from earlier therefore can't declare the plan paid by itself.
  if (!plan || settled)
    return (
      <Screen headerTitle="Service Plan" goBack>
        <LoadState
          load={load}
          failed="Your service plan can’t be loaded."
          image={settled ? 'check' : undefined}
          empty={settled ? 'Your service plan is paid.' : 'You don’t have a service plan.'}
        />
      </Screen>
    );
  // Only the texts can still be loading here: a plan is known by now.
  return (
    <Screen loading={loading} headerTitle={header} goBack>
      <PageColumn width="form">
        {title ? (
          <MirunText role="heading" style={textStyles.dialogHeading}>
            {title}
          </MirunText>
        ) : null}
        {subtitle ? <MirunText style={textStyles.message}>{subtitle}</MirunText> : null}
        {warning ? (
          <MirunTextV2 style={textStyles.message} toBold={bold}>
            {warning}
          </MirunTextV2>
        ) : null}
        {points.map((text) => (
          <View key={text} style={styles.point}>
            <MirunBullet color={colors.gray_1} style={styles.dot} />
            <MirunText style={[textStyles.body, styles.text]}>{text}</MirunText>
          </View>
        ))}
        <ContactSupport needHelp style={styles.help} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  point: { flexDirection: 'row', gap: 12 },
  dot: { width: 6, height: 6, marginTop: 9 },
  text: { flex: 1 },
  help: { marginTop: 16 },
});
