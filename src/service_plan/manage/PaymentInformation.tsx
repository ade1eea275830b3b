/*
 * Lists the invoices it is given, with the server's notes for the billed plan. The notes are
 * picked once by the plan's title and handed to `invoiceRow` for each invoice; that function
 * decides whether a row shows them, and this component lays out what comes back.
 */
import { StyleSheet, View } from 'react-native';

import type { payment, plan } from '@/core/records/billing';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { MirunText } from '@/ui/widgets/MirunText';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { useCosts } from '../shared/billingRecord';
import { Fact } from './Fact';
import { invoiceRow } from './invoice.logic';

/**
 * By plan title. A title may have no notes and a note may have no text, so both are checked on
 * reading.
 */
type Notes = Record<string, { text?: string }[] | undefined>;

/** The invoices, in the order of the servers. */
export function PaymentInformation({ payments, plan: billed }: { payments: payment[]; plan: plan | undefined }) {
  const phone = useSizeClass() === 'xs';
  // Falls back to an empty list while the costs are missing, so the invoices don't wait for their
  // notes.
  const notes = (useCosts().costs.membership_service_payment as Notes | undefined)?.[billed?.plan_title ?? ''] ?? [];
  // Notes without a text add nothing: [{ text: 'a' }, {}] becomes ['a'].
  const texts = notes.flatMap(({ text }) => text ?? []);
  return (
    <Card style={styles.card}>
      <MirunText role="heading" style={textStyles.section}>
        Your Payments
      </MirunText>
      {payments.map((invoice, index) => {
        const row = invoiceRow(invoice, texts);
        // `||` makes an empty number fall back to the index as well, as several invoices without
        // one would otherwise share a key.
        return (
          <View key={invoice.number || index} style={styles.invoice}>
            <ListItemSeparator />
            <View style={phone ? styles.stacked : styles.columns}>
              <View style={styles.column}>
                <MirunText style={textStyles.small}>{row.date}</MirunText>
                <MirunText style={textStyles.strong}>{row.total}</MirunText>
                {row.notes.map((text) => (
                  <MirunText key={text} style={textStyles.small}>
                    {text}
                  </MirunText>
                ))}
              </View>
              <View style={styles.column}>
                <Fact label="Period:" value={row.period} />
              </View>
              <View style={styles.column}>
                <Fact label="Invoice Number:" value={row.number} />
              </View>
            </View>
          </View>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  invoice: { gap: 16 },
  stacked: { gap: 12 },
  columns: { flexDirection: 'row', gap: 16 },
  column: { flexGrow: 1, flexShrink: 1 },
});
