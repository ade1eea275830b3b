/*
 * Draws a box about a plan that needs attention, with a link to billing and, where there is more
 * to say, a button to the explanation. `planNotice` decides whether a box is due and what stands
 * in it; the component adds what that decision needs from the store and handles the presses. The
 * button hands the plan over through the store, so the screen it opens depends on that step coming
 * first.
 */
import { StyleSheet, View } from 'react-native';

import { currentEnv } from '@/core/config/envConfig';
import type { card, plan } from '@/core/records/billing';
import type { Resident } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { servicePlanActions } from '@/core/store/servicePlan';
import { outside } from '@/platform/outside';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { useCosts } from './billingRecord';
import { partnerPlans, planNotice, type PlanPlace } from './plan.logic';

/**
 * `plan` may be undefined so that a caller can pass the first plan of a record unchecked. Of the
 * card only `last4` is used.
 */
interface Props {
  plan: plan | undefined;
  card: Partial<card> | undefined;
  resident: Resident | undefined;
  locationVariant: PlanPlace;
  /** Of the two plans of a partner's customer only one is paid. */
  brisvanePaymentFail?: boolean;
  /** Where the notice can be closed. */
  closeServicePlan?: (closed: plan) => void;
}

/** What is wrong with a family's plan, and what to do about it. */
export function ServicePlanStatus(props: Props) {
  // The split lets the hooks of `Notice` run only when there is a plan, and spares it any check
  // for one.
  return props.plan ? <Notice {...props} plan={props.plan} /> : null;
}

function Notice({
  plan: reported,
  card: billed,
  resident,
  locationVariant,
  brisvanePaymentFail = false,
  closeServicePlan,
}: Props & { plan: plan }) {
  // The whole record is needed: the partner's end date comes from all its plans, not from the
  // reported one alone.
  const servicePlan = useAppSelector((state) => state.servicePlan.servicePlan);
  const communityId = useAppSelector(({ user }) => user.selectedCommunityId);
  const costs = useCosts().costs.plan_details;
  // `paidForever` has three states: undefined while the costs haven't loaded, true when the plan's
  // title has `delete_membership` set to exactly true, and false otherwise, also for a title the
  // costs don't know.
  const notice = planNotice(reported, {
    locationVariant,
    brisvanePaymentFail,
    partnerEndDate: partnerPlans(servicePlan.plans)?.endDate,
    last4: billed?.last4,
    paidForever: costs && costs[reported.plan_title ?? '']?.delete_membership === true,
  });
  // Stands below the hooks, as React needs them to run in the same order on each render, with or
  // without a notice.
  if (!notice) return null;

  const address = `${currentEnv().chat_base_url}/org/${communityId}/account/membership`;
  // The membership screen is the page of that address itself: from there the button leads on to the card.
  const openBilling = () =>
    locationVariant === 'membership' ? navigateTo('MANAGE_SERVICE') : void outside.openUrl(address);
  // The order matters: MoreInformationScreen takes its plan from the store. Without the dispatch
  // it would explain the plan chosen before, or the first of the record. The name goes along as a
  // parameter, for when none is found for the plan itself.
  const showMore = () => {
    dispatch(servicePlanActions.setActiveServicePlan(reported));
    navigateTo('SERVICE_PLAN_NAVIGATOR', {
      screen: routeNames.MORE_INFORMATION,
      params: { resident_name: resident?.name },
    });
  };
  // Draws the lines above and below the billing link. The text is the key, so lines within one
  // list must differ.
  const line = ({ text, bold }: { text: string; bold?: string[] }) => (
    <MirunTextV2 key={text} style={textStyles.body} toBold={bold}>
      {text}
    </MirunTextV2>
  );
  // The empty View holds the place of the sign: with `space-between` a lone close icon would move
  // to the left. The icon needs both a closable notice and a caller that handles closing.
  return (
    <View style={[styles.box, notice.alarm ? styles.alarm : null]}>
      {notice.warns || notice.closable ? (
        <View style={styles.top}>
          {notice.warns ? <MirunImage source={appImages.warning_icon} style={styles.sign} /> : <View />}
          {notice.closable && closeServicePlan ? (
            <MirunIcon
              name="close"
              size={48}
              width={24}
              height={24}
              iconColor={colors.gray_1}
              accessibilityLabel="Close"
              onPress={() => closeServicePlan(reported)}
            />
          ) : null}
        </View>
      ) : null}
      {notice.before.map(line)}
      <MirunPressable role="link" onPress={openBilling} style={styles.address}>
        <MirunText style={[textStyles.body, styles.words]}>
          {'Please update your billing information by going to '}
          <MirunText style={{ color: colors.winter_green_5 }}>{address}</MirunText>
        </MirunText>
        <MirunIcon name="chevron-right" size={48} width={24} height={24} iconColor={colors.winter_green_5} />
      </MirunPressable>
      {notice.after.map(line)}
      {notice.hasMore ? (
        <MirunButton
          title="More Information"
          kind={notice.alarm ? 'danger' : 'quiet'}
          onPress={showMore}
          style={styles.more}
        />
      ) : null}
    </View>
  );
}

/**
 * `alarm` follows `box` in the style list, so its two colours win while border width and spacing
 * stay. `minWidth: 0` on `words` lets the text shrink beside the chevron, though the address is
 * long.
 */
const styles = StyleSheet.create({
  box: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.light_ochre_10,
  },
  alarm: { borderColor: colors.extra_3, backgroundColor: colors.magenta_9 },
  top: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  sign: { width: 24, height: 24 },
  address: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  words: { flex: 1, minWidth: 0 },
  more: { marginTop: 4 },
});
