import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { card, plan } from '@/core/records/billing';
import type { Resident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { dispatch } from '@/core/store/access';
import { servicePlanActions } from '@/core/store/servicePlan';
import { MenuRow } from '@/ui/lists/MenuRow';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { openSupport } from '@/ui/tv/ContactSupport';
import { Card } from '@/ui/widgets/Card';
import { MirunText } from '@/ui/widgets/MirunText';

import { useCosts } from '../shared/billingRecord';
import { partnerPlans, type PlanPlace } from '../shared/plan.logic';
import { ServicePlanStatus } from '../shared/ServicePlanStatus';
import { type Entry, planEntries } from './entries.logic';

interface Props {
  plans: plan[];
  card: Partial<card> | undefined;
  resident?: Resident;
  locationVariant: Exclude<PlanPlace, 'resident_screen'>;
}

/** What the plans cost, what is wrong with them, and what can be done about it. */
export function ServicePlanInformation({ plans, card: billed, resident, locationVariant }: Props) {
  const { costs } = useCosts();
  const managed = locationVariant === 'manage_service_plan';
  const block = (
    <>
      {managed ? (
        <MirunText role="heading" style={textStyles.section}>
          Service Plan
        </MirunText>
      ) : null}
      {plans.map((one) => (
        <Fragment key={one.plan_id}>
          <PendingChange plan={one} />
          <Costs rows={costs[one.plan_title ?? '']} />
        </Fragment>
      ))}
      <ServicePlanStatus
        plan={plans[0]}
        card={billed}
        resident={resident}
        locationVariant={locationVariant}
        brisvanePaymentFail={partnerPlans(plans)?.onePaid ?? false}
      />
    </>
  );
  if (!managed) return <View style={styles.block}>{block}</View>;

  const entries = planEntries(plans, costs.plan_details);
  return (
    <>
      <Card style={styles.block}>
        {block}
        {entries === 'support' ? <SupportLine cancelled={plans[0]?.status === 'cancelled'} /> : null}
      </Card>
      {entries !== 'support' && entries.length ? (
        <Card rows>
          {entries.map((entry) => (
            <EntryRow key={entry} entry={entry} plan={plans[0]!} />
          ))}
        </Card>
      ) : null}
    </>
  );
}

const named = ({ plan_title, plan_long_desc }: Pick<plan, 'plan_title' | 'plan_long_desc'>) =>
  `${plan_title}${plan_long_desc ? ` (${plan_long_desc})` : ''}`;

function PendingChange({ plan: { scheduled_plan_change, new_plan, ...current } }: { plan: plan }) {
  if (!scheduled_plan_change || !new_plan) return null;
  const next = named(new_plan);
  return (
    <MirunTextV2 style={textStyles.body} toBold={[next]}>
      {`You switched from ${named(current)} to ${next}. This change will take effect at the end of your current billing cycle.`}
    </MirunTextV2>
  );
}

interface CostRow {
  title?: string;
  amount?: string;
  plan?: string;
  bold?: boolean;
}

function Costs({ rows }: { rows: unknown }) {
  if (!Array.isArray(rows)) return null;
  return (rows as CostRow[]).map(({ title, amount, plan: period, bold }, index) => (
    <View key={index}>
      <MirunText style={bold ? textStyles.body : textStyles.label}>{title}</MirunText>
      <MirunText style={bold ? textStyles.section : textStyles.body}>
        {[amount, period].filter(Boolean).join(' ')}
      </MirunText>
    </View>
  ));
}

const SupportLine = ({ cancelled }: { cancelled: boolean }) => (
  <MirunText style={textStyles.body}>
    {cancelled ? 'To reactivate your Membership, please ' : 'To change or cancel your Membership, please '}
    <MirunText role="link" style={textStyles.link} onPress={openSupport}>
      Contact Support
    </MirunText>
    .
  </MirunText>
);

const looks = {
  change: { heading: 'Change Service Plan', imgIcon: appImages.switch_community, tile: 'place' },
  cancel: { heading: 'Cancel Service Plan', imgIcon: appImages.cancel_icon, tile: 'alert' },
  delete: { heading: 'Delete Membership', imgIcon: appImages.delete_v4, tile: 'alert' },
} as const;

function EntryRow({ entry, plan: chosen }: { entry: Entry; plan: plan }) {
  const open = () => {
    dispatch(servicePlanActions.setActiveServicePlan(chosen));
    if (entry === 'change') navigateTo('CHANGE_SERVICE_PLAN');
    else if (entry === 'cancel') navigateTo('CANCELLATION_SCREEN', { ctx: chosen.payment_status });
    else
      navigateTo('CANCELLATION_SCREEN', {
        ctx: 'del_mem',
        mem_id: chosen.switch_id ?? undefined,
        cancelled: chosen.status === 'cancelled',
      });
  };
  return <MenuRow {...looks[entry]} onPress={open} />;
}

const styles = StyleSheet.create({ block: { gap: 16 } });
