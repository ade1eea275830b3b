import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import type { LinkedResident } from '@/core/records/residents';
import type { HomeSectionProps } from '@/core/residents/homeSection';
import { readRights } from '@/core/residents/readRights';
import { navigateTo } from '@/core/routes/navigateTo';
import { rememberPlace } from '@/core/routes/rememberPlace';
import { routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { ContactInfo } from '@/residents/shared/ContactInfo';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { useHome } from '../HomeContext';
import { namesOf } from './names.logic';
import { openPreferences } from './openPreferences';
import { ReachOutButtons } from './ReachOutButtons';

/** Who the resident is, and the ways to reach them. */
export function ProfileCard({ residentId, staff, refresh }: HomeSectionProps) {
  const resident = useAppSelector(({ resident: state }) => residentSelector(state, residentId));
  const phone = useSizeClass() === 'xs';
  if (!resident) return null;
  const contacts = (
    <ContactInfo
      email={resident.email}
      mobileNumber={resident.mobile_number}
      phoneNumber={resident.phone_number}
      emergencyContactName={resident.emergency_contact_name}
      emergencyContactNumber={resident.emergency_contact_number}
    />
  );
  return (
    <Card style={phone ? null : styles.besides}>
      <View style={styles.person}>
        {resident.room_id === '0' ? null : (
          <AccessControl permission={{ role: 'resident_preferences' }}>
            <MirunText role="heading" style={textStyles.section}>
              Resident
            </MirunText>
          </AccessControl>
        )}
        <Person resident={resident} staff={staff} />
        {phone ? contacts : null}
        <ReachOutButtons resident={resident} staff={staff} refresh={refresh} />
      </View>
      {phone ? null : contacts}
    </Card>
  );
}

/** The form begins with the record as staff have it now. */
async function openForm(resident: LinkedResident) {
  const isHere = rememberPlace();
  if ((await readRights(resident)) && isHere())
    navigateTo('RESIDENT_EDIT_NAVIGATOR', { screen: routeNames.RESIDENT_EDIT });
}

function Person({ resident, staff }: { resident: LinkedResident; staff: boolean }) {
  const { cover } = useHome();
  const { large, small } = namesOf(resident, staff);
  const url = resident.profile_picture?.url;
  return (
    <View style={styles.portrayed}>
      <MirunImage
        fills
        source={url ? { uri: url } : appImages.profile}
        style={styles.portrait}
        accessibilityLabel={large}
      />
      <View style={styles.names}>
        <MirunText numberOfLines={1} role="heading" style={textStyles.person}>
          {large}
        </MirunText>
        {small ? (
          <MirunText numberOfLines={1} style={styles.small}>
            {small}
          </MirunText>
        ) : null}
        {resident.room_id === '0' ? <MirunText style={styles.small}>No Apartment</MirunText> : null}
        <AccessControl permission={{ role: 'resident_preferences' }}>
          <TextButton title="Preferences and Settings" onPress={() => void cover(openPreferences(resident, staff))} />
        </AccessControl>
        <AccessControl permission={{ role: 'resident_nickname_edit' }}>
          <TextButton title="Edit" onPress={() => void cover(openForm(resident))} />
        </AccessControl>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  besides: { flexDirection: 'row', gap: 24 },
  person: { flexGrow: 1, flexShrink: 1, gap: 16 },
  portrayed: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  portrait: { width: 96, height: 96, borderRadius: 12 },
  names: { flex: 1 },
  small: { ...textStyles.body, color: textStyles.small.color },
});
