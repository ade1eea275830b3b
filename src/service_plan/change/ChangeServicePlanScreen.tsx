import { StyleSheet, View } from 'react-native';

import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import type { planOption } from '@/core/records/billing';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { useActivePlan } from '../shared/billingRecord';
import { useMoving } from '../shared/moneyAction';
import { servicePlanApi } from '../shared/servicePlanApi';
import { offerButton, offersFor, priceOf, withBreak } from './offer.logic';
import { useChangePlan } from './useChangePlan';

async function loadOffers(boxId: string | null): Promise<ServerResponse<planOption[]>> {
  if (!boxId) return { ok: false, reason: 'notSent', data: {} };
  const answer = await servicePlanApi.getPlans(boxId);
  if (!answer.ok) return answer;
  return answer.data.success ? { ...answer, data: answer.data.items } : { ok: false, reason: 'rejected', data: {} };
}

/** Other plans for a TV box: from the next billing cycle on, or for good and at once. */
export function ChangeServicePlanScreen() {
  const active = useActivePlan();
  const { data, ...load } = useAnswer(() => loadOffers(active.switch_id), active.switch_id);
  const { allInAmount, keepPlan, choose, upgrade } = useChangePlan(active);
  const phone = useSizeClass() === 'xs';
  return (
    <Screen dark headerTitle="Change Service Plan" goBack loading={useMoving()}>
      <PageColumn>
        {data ? (
          <View style={phone ? styles.column : styles.grid}>
            {offersFor(active, data).map((item) => (
              <Offer key={item.id} item={item} {...offerButton(item, active)} onPress={() => void choose(item)} />
            ))}
          </View>
        ) : (
          <LoadState load={load} failed="Some error occured. Please try again later." />
        )}
      </PageColumn>
      <NoticeDialog
        isVisible={allInAmount !== undefined}
        heading="Are you sure you want to upgrade to All-In?"
        buttons={[
          { title: 'Upgrade to All-In', onPress: () => void upgrade() },
          { title: 'Cancel', kind: 'quiet', onPress: keepPlan },
        ]}
        onClose={keepPlan}
      >
        <MirunTextV2 style={textStyles.message} toBold={[`${allInAmount}.`]}>
          {`Your card will be charged ${allInAmount}.`}
        </MirunTextV2>
      </NoticeDialog>
    </Screen>
  );
}

type OfferProps = { item: planOption; title: string; disabled: boolean; onPress: () => void };

function Offer({ item, title, disabled, onPress }: OfferProps) {
  const { price, period } = priceOf(item);
  const phone = useSizeClass() === 'xs';
  return (
    <Card style={[styles.offer, phone ? null : styles.inGrid]}>
      {item.disc_text ? (
        <View style={styles.ribbon}>
          <MirunText type="semibold" style={styles.ribbonText}>
            {withBreak(item.disc_text)}
          </MirunText>
        </View>
      ) : null}
      <MirunText style={[textStyles.label, styles.centred]}>
        {item.is_lifetime ? 'All-In Membership' : 'Membership'}
      </MirunText>
      <MirunText style={[textStyles.section, styles.centred]} numberOfLines={1}>
        {item.title}
      </MirunText>
      <ListItemSeparator />
      <MirunText style={[textStyles.message, styles.centred]}>
        <MirunText type="semibold" style={styles.price}>
          {price}
        </MirunText>
        {period}
      </MirunText>
      <MirunText style={[textStyles.body, styles.centred, styles.text]}>{withBreak(item.long_title)}</MirunText>
      <MirunButton title={title} disabled={disabled} onPress={onPress} style={disabled ? styles.taken : null} />
    </Card>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 16 },
  offer: { gap: 12, overflow: 'hidden' },
  inGrid: { flexGrow: 1, flexBasis: 258 },
  centred: { textAlign: 'center' },
  price: { fontSize: 40, lineHeight: 48 },
  text: { flexGrow: 1 },
  taken: { backgroundColor: colors.white, borderWidth: 1, borderColor: colors.teal },
  ribbon: {
    position: 'absolute',
    top: 16,
    left: -44,
    width: 160,
    paddingVertical: 4,
    backgroundColor: colors.winter_green_5,
    transform: [{ rotate: '-45deg' }],
  },
  ribbonText: { fontSize: 14, lineHeight: 18, textAlign: 'center', color: colors.white },
});
