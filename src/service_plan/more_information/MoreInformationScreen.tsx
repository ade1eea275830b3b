import { StyleSheet, View } from 'react-native';

import { useRouteParams } from '@/core/routes/useRouteParams';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunBullet } from '@/ui/text/MirunBullet';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { MirunText } from '@/ui/widgets/MirunText';

import { moreAbout, type MoreTexts } from './more.logic';

/** What happens when a plan was cancelled or not paid. */
export function MoreInformationScreen() {
  const { resident_name } = useRouteParams('MORE_INFORMATION');
  const { activeServicePlan, servicePlan } = useAppSelector((state) => state.servicePlan);
  const name =
    useAppSelector(
      ({ resident, navigation }) => residentSelector(resident, navigation.resident?.residentObj?.id)?.name,
    ) ??
    resident_name ??
    '';
  const { texts = {}, loading } = useServerTexts<MoreTexts>('service_plan_more_information');
  // A push leads here without a choice: it is about the family's first plan.
  const plan = activeServicePlan.plan_id ? activeServicePlan : servicePlan.plans[0];
  const { header, title, subtitle, warning, bold, points } = moreAbout(plan, servicePlan.plans, texts, name);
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
