import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { servicePlan as billing } from '@/core/records/billing';
import { ErrorText } from '@/ui/fields/ErrorText';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { UpdateBillingInfoDialog } from '../card/UpdateBillingInfoDialog';
import { partnerPlans } from '../shared/plan.logic';
import { Fact } from './Fact';

/** The cards on file, and the way to another one. */
export function CardInformation({ record: { cards, plans } }: { record: billing }) {
  const [open, setOpen] = useState(false);
  const problem = plans[0]?.payment_status !== 'success' || partnerPlans(plans)?.allPaid === false;
  return (
    <Card style={styles.card}>
      <MirunText role="heading" style={textStyles.section}>
        Your Card
      </MirunText>
      {cards.map(({ card_id, name, last4, exp_month, exp_year }, index) => (
        <View key={card_id ?? index} style={styles.facts}>
          <ErrorText text="There was a problem billing this card." visible={problem} />
          <Fact label="Name:" value={name || '--'} />
          <Fact label="Card Number:" value={`XXXX XXXX XXXX ${last4 ?? ''}`} />
          <Fact
            label="Expiration Date:"
            value={exp_month && exp_year ? `${String(exp_month).padStart(2, '0')}/${exp_year}` : '--'}
          />
        </View>
      ))}
      <MirunButton title="Update Billing Info" onPress={() => setOpen(true)} />
      <UpdateBillingInfoDialog isVisible={open} onClose={() => setOpen(false)} />
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 16 }, facts: { gap: 12 } });
