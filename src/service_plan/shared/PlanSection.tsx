/*
 * Shows the notice about the record's first plan, unless the user has closed it. Closing stores
 * the plan's end date under its id and opens a dialog about the reminder; the stored dates are
 * read once on mount, and `isClosed` judges by them. The notice therefore waits for both the
 * record and the stored dates.
 */
import { useEffect, useState } from 'react';

import type { plan } from '@/core/records/billing';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { appStorage } from '@/core/storage/appStorage';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';

import { useBillingRecord } from './billingRecord';
import { isClosed, partnerPlans } from './plan.logic';
import { ServicePlanStatus } from './ServicePlanStatus';

/**
 * The storage key: under another one, the notices already closed would come back.
 */
const CLOSED = 'servicePlanEndDate';
/** End dates by plan id. */
type ClosedPlans = Record<string, string | undefined>;

/** Tells who pays for the resident's service when their plan needs attention. */
export function PlanSection({ residentId, refresh }: HomeSectionProps) {
  const resident = useAppSelector((state) => residentSelector(state.resident, residentId));
  const { record } = useBillingRecord(refresh);

  // Undefined until the storage has answered, `{}` when it held nothing. Without that difference a
  // closed notice would flash up on each start.
  const [closedPlans, setClosedPlans] = useState<ClosedPlans>();
  const [reminderOpen, setReminderOpen] = useState(false);
  useEffect(() => {
    void appStorage.get<ClosedPlans>(CLOSED).then((stored) => setClosedPlans(stored ?? {}));
  }, []);
  // The dialog opens at once, before the write is done. Spreading the others keeps what was stored
  // for other plans, and the state takes over what the storage gives back, which hides the notice.
  const closeServicePlan = async ({ plan_id, end_date }: plan) => {
    setReminderOpen(true);
    setClosedPlans(
      (await appStorage.change<ClosedPlans>(CLOSED, (others) => ({
        ...others,
        [plan_id ?? '']: end_date ?? undefined,
      }))) ?? {},
    );
  };

  const first = record?.plans[0];
  const partnerFailed = partnerPlans(record?.plans ?? [])?.onePaid ?? false;
  return (
    <>
      {first && closedPlans && !isClosed(first, closedPlans, partnerFailed) ? (
        <ServicePlanStatus
          plan={first}
          card={record.cards[0]}
          resident={resident}
          locationVariant="resident_screen"
          brisvanePaymentFail={partnerFailed}
          closeServicePlan={(closed) => void closeServicePlan(closed)}
        />
      ) : null}
      <ServicePlanReminderModal isVisible={reminderOpen} closeModal={() => setReminderOpen(false)} />
    </>
  );
}

/**
 * OK and dismissing both just hide the dialog; neither takes back the closing of the notice.
 */
const ServicePlanReminderModal = ({ isVisible, closeModal }: { isVisible: boolean; closeModal: () => void }) => (
  <NoticeDialog
    isVisible={isVisible}
    heading="You’ll get a 1 week reminder..."
    paragraphs={['We’ll remind you 1 week before your Membership is permanently deleted in case you change your mind.']}
    buttons={[{ title: 'OK', onPress: closeModal }]}
    onClose={closeModal}
  />
);
