/*
 * Draws the page where users edit their name, phone number and tile photo, and the video
 * preferences if the app's configuration turns them on. useManageAccount supplies the form's ref,
 * starting values, photo, submit handler and the way out; the screen adds the validation rules and
 * picks what to show by role and window size. The form's dirty flag and the hook's canSave meet in
 * the save button, which stays enabled once either has been true.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { isRelative, isUserAnAdmin } from '@/core/access/roles';
import { runtime } from '@/core/config/runtime';
import { navigateTo } from '@/core/routes/navigateTo';
import { useAppSelector } from '@/core/store/appStore';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormDropSelector } from '@/ui/forms/AppFormDropSelector';
import { AppFormField } from '@/ui/forms/AppFormField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { useHiddenBugReport, VersionLabel } from '@/ui/frames/versionLabel';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { useHiddenPresses } from '@/ui/widgets/useHiddenPresses';
import { useSizeClass } from '@/ui/widgets/useSizeClass';

import { required } from '../shared/fieldRules.logic';
import { frameRates, resolutions } from './account.logic';
import { ProfilePhotoInput } from './ProfilePhotoInput';
import { RecentsRemoval } from './RecentsRemoval';
import { useManageAccount } from './useManageAccount';

/**
 * An empty last name passes, while the mobile number is always tested against the pattern, even
 * when it is empty. The two preferred_ selectors have no rule here: v.object doesn't fail on keys
 * it doesn't know, it only leaves them out of its parsed output. A field that needs checking must
 * therefore be added here by the name its form field uses.
 */
const schema = v.object({
  firstName: required('First Name', 'First Name is required.'),
  lastName: v.string(),
  mobileNumber: v.pipe(v.string(), v.regex(runtime.phoneRegExp, 'Enter valid phone number')),
});

/**
 * Spread last into the three text fields, so it wins over the same props set before it. Without
 * "as const" the type of 'none' would widen to string, which a prop that takes only certain words
 * refuses.
 */
const plainBox = { autoCorrect: false, autoCapitalize: 'none' } as const;

/**
 * Role decides three parts. Staff get RecentsRemoval and no button for adding a user; everyone
 * else gets that button and no RecentsRemoval. The link for deleting the account needs a relative
 * for whom primaryAdmin is not set, and it hands the profile's email to the confirmation screen.
 */
export function ManageAccountScreen() {
  // The header's back action runs leave from this hook instead of being left to Screen, so
  // whatever has to happen on the way out belongs there.
  const { form, initialValues, picture, pickPhoto, canSave, handleSubmit, loading, leave, logOut } = useManageAccount();
  // The profile can be missing, so it is read with ?. throughout, and the tile then gets an empty
  // name. The video selectors need opentok_settings to be exactly true: a missing configuration
  // hides them.
  const { profile, primaryAdmin, appConfig } = useAppSelector(({ user }) => user);
  // The press counter feeds the bug report, whose handlers end up on the version label at the
  // bottom. While a report is under way, the whole page shows as loading.
  const { reporting, versionPresses } = useHiddenBugReport(useHiddenPresses());
  // Moves only the save button: on the smallest size it comes last, under the version label,
  // otherwise right below the fields.
  const phone = useSizeClass() === 'xs';
  const staff = isUserAnAdmin(profile?.role);

  return (
    <Screen dark loading={loading || reporting} headerTitle="Manage My Account" onGoBack={leave}>
      <PageColumn width="form">
        {staff ? null : (
          <MirunButton title="Add VelmoraTV User" kind="second" onPress={() => navigateTo('ACCOUNT_ADD_MIRUN_USER')} />
        )}
        <View>
          <MirunText style={textStyles.section} role="heading">
            Tile Preview
          </MirunText>
          <MirunText style={textStyles.small}>How you appear on the TV</MirunText>
          <ProfilePhotoInput name={profile?.first_name ?? ''} imgUri={picture} onSelect={pickPhoto} />
        </View>
        <View>
          <MirunText style={textStyles.label}>Email</MirunText>
          <MirunText style={textStyles.strong}>{profile?.email}</MirunText>
        </View>
        <AppForm innerRef={form} initialValues={initialValues} validationSchema={schema} onSubmit={handleSubmit}>
          {({ dirty }) => {
            // Built once and put into one of two places below, so the page never has two save
            // buttons. Either flag is enough: a change that the form's own values don't show can
            // still enable saving through canSave.
            const save = <SaveButton changed={canSave || dirty} />;
            return (
              <>
                <View>
                  <AppFormField
                    name="firstName"
                    inputLabel="First Name"
                    placeholder="First Name"
                    required
                    val={initialValues.firstName}
                    {...plainBox}
                  />
                  <AppFormField
                    name="lastName"
                    inputLabel="Last Name"
                    placeholder="Last Name"
                    val={initialValues.lastName}
                    {...plainBox}
                  />
                  <AppFormField
                    name="mobileNumber"
                    inputLabel="Mobile Number"
                    placeholder="Mobile Number(+1XXXXXXXXXX)"
                    val={initialValues.mobileNumber}
                    inputMode="tel"
                    {...plainBox}
                  />
                  {appConfig?.opentok_settings === true ? (
                    <>
                      <AppFormDropSelector
                        name="preferred_resolution"
                        inputLabel="Preferred Resolution"
                        data={resolutions}
                        valueField="id"
                        selectedId={initialValues.preferred_resolution}
                        onChange={() => {}}
                      />
                      <AppFormDropSelector
                        name="preferred_framerate"
                        inputLabel="Preferred Framerate"
                        data={frameRates}
                        valueField="id"
                        selectedId={initialValues.preferred_framerate}
                        onChange={() => {}}
                      />
                    </>
                  ) : null}
                </View>
                {phone ? null : save}
                <View style={styles.links}>
                  <MirunButton
                    title="Notification Settings"
                    kind="link"
                    onPress={() => navigateTo('ACCOUNT_NOTIFICATION_SETTINGS')}
                  />
                  <MirunButton title="Log Out" kind="link" onPress={logOut} />
                  {isRelative(profile?.role) && !primaryAdmin ? (
                    <MirunButton
                      title="Delete my account"
                      color="transparent"
                      txtColor="remote_3"
                      onPress={() =>
                        navigateTo('ACCOUNT_DELETE_CONFIRMATION_SCREEN', {
                          ctx: 'delete_account',
                          linkedRelativeEmail: profile?.email,
                        })
                      }
                    />
                  ) : null}
                  {staff ? <RecentsRemoval /> : null}
                </View>
                <VersionLabel {...versionPresses} />
                {phone ? save : null}
              </>
            );
          }}
        </AppForm>
      </PageColumn>
    </Screen>
  );
}

/** Stays enabled when the old values are typed back: it then closes the page. */
function SaveButton({ changed }: { changed: boolean }) {
  // Works as a latch: nothing sets it back to false while the button stays mounted. With "Ann"
  // changed to "Anna" and back to "Ann", changed goes false, true, false, but enabled goes false,
  // true, true.
  const [enabled, setEnabled] = useState(false);
  // React allows a component to set its own state while rendering and renders it again before
  // going on to its children, so the button isn't first shown disabled. The check of enabled is
  // what ends this: without it, each render would ask for another.
  if (changed && !enabled) setEnabled(true);
  return <SubmitButton title="Save Changes" disabled={!enabled} />;
}

const styles = StyleSheet.create({
  links: { alignItems: 'center' },
});
