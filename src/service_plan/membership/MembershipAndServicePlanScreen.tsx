/*
 * Shows the resident who is marked as owner, the plan, a few lines from the server and a way to
 * get help. Residents, record and texts load on their own, and each part appears when its data is
 * there; a record that fails leaves a load state in its place while the rest stays. The owner ties
 * the parts together: name and picture head the card, and the name also goes into the server's
 * line.
 */
import { StyleSheet, View } from 'react-native';

import { clientApi } from '@/core/api/clientApi';
import { useAnswer } from '@/core/http/useAnswer';
import { toLinkedResident } from '@/core/records/linkedResident';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { ServicePlanInformation } from '../information/ServicePlanInformation';
import { useBillingRecord } from '../shared/billingRecord';

/**
 * The server may leave out any of these; a missing or empty one is skipped.
 */
interface MembershipTexts {
  contact_text?: string;
  line_1?: string;
  line_2?: string;
}

/**
 * Plain quotes keep this a literal marker. In backticks it would be evaluated as an expression.
 */
const NAME = '${RESIDENT_NAME}';

/** The membership in short: for whom, what it costs, and whom to ask. */
export function MembershipAndServicePlanScreen() {
  const communityId = useAppSelector(({ user }) => user.profile?.facility_id ?? '');
  const { record, load } = useBillingRecord();
  const { texts = {} } = useServerTexts<MembershipTexts>('membership_service_plan_information');
  const { data } = useAnswer(() => clientApi.getResidents(communityId), communityId);
  // The first owner counts. Without one the card has no heading, and a line that names the
  // resident stays away.
  const owned = data?.data.find(({ owner }) => owner);
  const resident = owned && toLinkedResident(owned);
  // `String` keeps `includes` working even if the server sends something that is no text.
  const line = String(texts.line_1 ?? '');
  // A line with the marker is held back until the resident is known; one without it shows at once.
  // The replacement is a function because `replace` reads patterns such as `$&` in a plain string,
  // and a name must come out as written. Only the first marker in the line is filled.
  const lines = [
    texts.contact_text,
    resident || !line.includes(NAME) ? line.replace(NAME, () => resident?.name ?? '') : undefined,
    texts.line_2,
  ];
  // An email of null means a record that has arrived but gets no plan part. The load state is only
  // for a record that isn't there.
  return (
    <Screen dark headerTitle="Membership and Service Plan" goBack>
      <PageColumn>
        <Card style={styles.card}>
          {resident ? (
            <>
              <View style={styles.person}>
                <MirunImage
                  fills
                  source={resident.profile_picture?.url ? { uri: resident.profile_picture.url } : appImages.profile}
                  style={styles.photo}
                />
                <MirunText role="heading" style={[textStyles.person, styles.name]}>
                  {resident.name}
                </MirunText>
              </View>
              <ListItemSeparator />
            </>
          ) : null}
          {record ? (
            record.email === null ? null : (
              <>
                <ServicePlanInformation
                  locationVariant="membership"
                  plans={record.plans}
                  card={record.cards[0]}
                  resident={resident}
                />
                <ListItemSeparator />
              </>
            )
          ) : (
            <LoadState part load={load} failed="Your service plan can’t be loaded." />
          )}
          {lines.map((text) =>
            text ? (
              <MirunText key={text} style={textStyles.body}>
                {text}
              </MirunText>
            ) : null,
          )}
          <ContactSupport needHelp />
        </Card>
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  photo: { width: 96, height: 96, borderRadius: 12 },
  name: { flex: 1 },
});
