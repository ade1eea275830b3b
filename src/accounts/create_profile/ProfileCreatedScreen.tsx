/*
 * Greets the user by picture after the profile has been saved and picks the next step by role.
 * Staff have nothing left to answer, so the server is told that the set-up is complete and the
 * navigation guard decides where they go. Others continue with the questions about their relation
 * to a resident, and their set-up isn't reported as complete here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { isUserAnAdmin } from '@/core/access/roles';
import { clientApi } from '@/core/api/clientApi';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunText } from '@/ui/widgets/MirunText';
import { ProfileImage } from '@/ui/widgets/ProfileImage';

import { handleNavigationGuard } from '../shared/navigationGuard';

/** Ends the set-up of staff; families go on with questions about their resident. */
export function ProfileCreatedScreen() {
  const user = useAppSelector((state) => state.user.profile);
  const { ctx } = useRouteParams('RESIDENT_PROFILE_CREATED_SCREEN');
  const [loading, setLoading] = useState(false);
  // Decides both the sentence on the page and what Continue does, so the two can't disagree. The
  // role is undefined while there is no profile.
  const staff = isUserAnAdmin(user?.role);

  const updateProfileData = async () => {
    // With ctx "res" the resident version of the question opens and gets ctx passed along; any
    // other value opens the general one, without parameters.
    if (!staff)
      return ctx === 'res' ? navigateTo('RESIDENT_RELATION_SCREEN', { ctx }) : navigateTo('SET_RELATION_SCREEN');
    setLoading(true);
    // Awaited so that the guard runs after the server has answered. Loading stays on through both.
    await clientApi.profileSetupComplete();
    return handleNavigationGuard();
  };

  return (
    <BorderScreen loading={loading} style={styles.page}>
      <MirunHeading style={styles.heading}>Welcome!</MirunHeading>
      <ProfileImage
        id={user?.id}
        url={user?.profile_picture?.uri}
        name={`${user?.first_name ?? ''} ${user?.last_name ?? ''}`.trimStart()}
        style={styles.picture}
      />
      <MirunText style={[textStyles.message, styles.centred]}>
        {staff
          ? 'Your profile is complete!'
          : 'Now, let’s answer some questions to personalize your VelmoraTV experience.'}
      </MirunText>
      <MirunButton title="Continue" onPress={updateProfileData} />
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24 },
  heading: { textAlign: 'center' },
  picture: { alignSelf: 'center' },
  centred: { textAlign: 'center' },
});
