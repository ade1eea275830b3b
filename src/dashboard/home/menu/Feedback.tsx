import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunBadge } from '@/ui/widgets/MirunBadge';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { FeedBackTypeSelectDialog } from '../notices/dialogs';

export function Feedback() {
  const [open, setOpen] = useState(false);
  const isNew = useAppSelector(({ user }) => user.newFeatures?.feedback === true);
  const write = () => {
    setOpen(false);
    navigateTo('GENERAL_FEEDBACK');
  };
  return (
    <>
      <MirunPressable onPress={() => setOpen(true)}>
        <Card style={styles.card}>
          <View style={styles.texts}>
            <MirunText style={[textStyles.body, styles.text]}>Got feedback?</MirunText>
            <View style={styles.line}>
              <MirunText style={[textStyles.strong, styles.text]}>Let us know how we’re doing</MirunText>
              <MirunIcon name="chevron-right" size={40} width={20} height={20} iconColor={colors.winter_green_5} />
            </View>
          </View>
          {isNew ? <MirunBadge isNew text="NEW" /> : null}
        </Card>
      </MirunPressable>
      <FeedBackTypeSelectDialog isVisible={open} onClose={() => setOpen(false)} onBtn1Press={write} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
  text: { color: colors.heading },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
