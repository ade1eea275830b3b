/*
 * Lays out everything about the user's service plan on one page. Two loads feed it separately: the
 * billing record decides whether there is a plan to show at all, and the costs decide which plans
 * show a card. So the plans and payments appear as soon as the record is there, with a load state
 * standing where the cards will be.
 */
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { LoadState } from '@/ui/widgets/LoadState';

import { ServicePlanInformation } from '../information/ServicePlanInformation';
import { useBillingRecord, useCosts } from '../shared/billingRecord';
import { AccountInformation } from './AccountInformation';
import { CardInformation } from './CardInformation';
import { PaymentInformation } from './PaymentInformation';

/** What the family pays for, with which card, and what was paid. */
export function ManageServicePlanScreen() {
  const { record, load } = useBillingRecord();
  const { costs, load: costsLoad } = useCosts();
  const details = costs.plan_details;
  // Falsy for any plan until the details have come. After that a card shows unless its plan's
  // title has `hide_cards` set; a title the details don't know shows its card too.
  const showsCard = (title: string | null) => details && !details[title ?? '']?.hide_cards;
  return (
    <Screen dark headerTitle="Manage Service Plan" goBack>
      <PageColumn>
        <AccountInformation />
        {record?.plans.length ? (
          <>
            <ServicePlanInformation locationVariant="manage_service_plan" plans={record.plans} card={record.cards[0]} />
            {details ? null : <LoadState part load={costsLoad} failed="Your card can’t be loaded." />}
            {record.plans.map(({ plan_id, plan_title }) =>
              showsCard(plan_title) ? <CardInformation key={plan_id} record={record} /> : null,
            )}
            {record.payments.length ? <PaymentInformation payments={record.payments} plan={record.plans[0]} /> : null}
          </>
        ) : (
          <LoadState load={load} failed="Your service plan can’t be loaded." empty="You don’t have a service plan." />
        )}
      </PageColumn>
    </Screen>
  );
}
