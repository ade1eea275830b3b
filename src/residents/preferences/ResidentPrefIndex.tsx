import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { log } from '@/core/logging/log';
import { sameId } from '@/core/records/common';
import { useOpenRecord } from '@/core/residents/openRecord';
import { navigateTo } from '@/core/routes/navigateTo';
import { routeNames } from '@/core/routes/routeNames';
import { useAppSelector } from '@/core/store/appStore';
import { sortedByName } from '@/core/text/naturalOrder';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { useResidentGroups } from '../groups/useResidentGroups';
import { useCareSettings } from '../shared/communityLists';
import { ContactInfo } from '../shared/ContactInfo';
import { ResidentPicture } from '../shared/ResidentPicture';
import { callsSummary, remindersSummary } from './preferences.logic';

/** What staff set for one resident. */
export function ResidentPrefIndex() {
  const resident = useOpenRecord();
  const modules = useAppSelector(({ user }) => user.moduleConfig);
  const hasGroups = modules?.includes('Group') ?? false;
  const { careSettings, load: careSettingsLoad } = useCareSettings(hasGroups);
  const { groups, load: groupsLoad } = useResidentGroups(resident?.id);
  const { showInfo } = useShowInfo();
  const phone = useSizeClass() === 'xs';
  if (!resident) return null;

  const { id, active, care_setting_id } = resident;
  const ifActive = (open: () => void) => () =>
    active === true ? open() : log.debug('The resident is inactive: these preferences stay closed');
  const careSetting = careSettings?.find((setting) => sameId(setting.id, care_setting_id));
  const failed = (load: { failed: boolean }) => (load.failed ? 'This can’t be shown right now.' : undefined);

  return (
    <Screen dark headerTitle={resident.name}>
      <PageColumn>
        <Card style={phone ? styles.card : [styles.card, styles.besides]}>
          <View style={styles.person}>
            <ResidentPicture resident={resident} size={96} />
            <View style={styles.names}>
              <MirunText role="heading" style={textStyles.person}>
                {resident.name}
              </MirunText>
              {resident.room_id === '0' ? <MirunText style={styles.warning}>No Apartment</MirunText> : null}
              <AccessControl permission={{ role: 'resident_edit' }}>
                <TextButton
                  title="Edit"
                  onPress={() =>
                    navigateTo('RESIDENT_EDIT_NAVIGATOR', {
                      screen: routeNames.RESIDENT_EDIT,
                      params: { mode: 'edit' },
                    })
                  }
                />
              </AccessControl>
            </View>
          </View>
          <AccessControl permission={{ role: 'resident_preferences' }}>
            <ContactInfo
              email={resident.email}
              mobileNumber={resident.mobile_number}
              phoneNumber={resident.phone_number}
              emergencyContactName={resident.emergency_contact_name}
              emergencyContactNumber={resident.emergency_contact_number}
            />
          </AccessControl>
        </Card>
        <MirunText role="heading" style={textStyles.section}>
          Preferences and Settings
        </MirunText>
        <AccessControl permission={{ module: 'Group' }}>
          <LabelLinkField
            labelText="Care Setting"
            linkText={careSettings ? (careSetting?.name ?? 'Not Configured') : undefined}
            errMsg={careSettings ? undefined : failed(careSettingsLoad)}
            onInfoPress={() => showInfo('Care Setting: Configure the Care Setting for this Resident.')}
            onPress={() =>
              navigateTo('CARE_SETTING_SELECT_SCREEN', { cs_id: care_setting_id ?? undefined, res_id: id })
            }
          />
        </AccessControl>
        <LabelLinkField
          labelText="Notification Preferences"
          linkText={remindersSummary(resident)}
          onInfoPress={() =>
            showInfo(
              'Notification Preferences: If Enabled, you can choose whether notifications are allowed to turn the resident TV(s) on or send an SMS message to the resident (these options are set when a notification is configured).\nIf Disabled, notifications are not allowed for this resident.',
            )
          }
          onPress={ifActive(() => navigateTo('RESIDENT_REMINDER_PREFS'))}
        />
        <AccessControl permission={{ module: 'VideoCall' }}>
          <LabelLinkField
            labelText="Video Call Preferences"
            linkText={callsSummary(resident, modules ?? [])}
            onInfoPress={() =>
              showInfo(
                'Video Call Preferences: Configures video calling permissions. If Disabled, the resident is not allowed to make or receive video calls.',
              )
            }
            onPress={ifActive(() => navigateTo('RESIDENT_VIDEO_CALL_PREFS', { ctx: 'resident-prefs' }))}
          />
        </AccessControl>
        <AccessControl permission={{ module: 'Group' }}>
          <LabelLinkField
            labelText="Groups"
            linkTexts={groups ? sortedByName(groups).map(({ name = '' }) => name) : undefined}
            errMsg={groups ? undefined : failed(groupsLoad)}
            onInfoPress={() => showInfo('Groups: Display the groups this resident is a member of.')}
            onPress={() =>
              navigateTo('RESIDENT_GROUP_SELECT_SCREEN', { mode: 'edit', residentId: id, resident_id: id })
            }
          />
        </AccessControl>
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  besides: { flexDirection: 'row', justifyContent: 'space-between' },
  person: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 16,
    flexShrink: 1,
    maxWidth: '100%',
  },
  names: { flexShrink: 1 },
  warning: { ...textStyles.body, color: colors.remote_3 },
});
