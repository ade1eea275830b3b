/*
 * Lets the user take or choose a profile picture, or put it off. The choice is kept in the
 * createProfile part of the store and drives the whole page: once it exists, a preview and
 * Continue appear, the inputs offer a replacement, and the button for later goes away. The upload
 * itself waits until the mobile number step is submitted.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { useAppDispatch, useAppSelector } from '@/core/store/appStore';
import { createProfileActions } from '@/core/store/createProfile';
import { BorderScreen } from '@/ui/frames/BorderScreen';
import { CameraInput, GalleryInput } from '@/ui/media/PhotoInput';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunHeading } from '@/ui/widgets/MirunHeading';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { WelcomeCard } from './WelcomeCard';

export function SetProfilePicScreen() {
  const picture = useAppSelector(({ createProfile }) => createProfile.profileImage);
  const dispatch = useAppDispatch();
  // CreateProfileNavigator can open directly on this screen, so there may be nothing to go back
  // to; Go Back is drawn only when there is.
  const navigation = useNavigation();
  // Shared by the camera and gallery inputs, which differ only in their text. The const assertion
  // keeps values such as 'button' as literal types instead of widening them to string.
  const input = {
    buttonType: 'button',
    buttonColor: picture ? 'collapsed_background' : 'teal',
    txtColor: picture ? 'gray_1' : 'winter_green_1',
    // The type is taken from the store's own field without its empty case. A new picture replaces
    // the old one, and the page redraws through the selector.
    onSelect: (image: NonNullable<typeof picture>) => dispatch(createProfileActions.setProfileImage(image)),
  } as const;
  // Serves both Continue and the button for later. Without a picture profileImage stays empty, and
  // the later save simply has nothing to upload.
  const goOn = () => navigateTo('SET_MOBILE_NUMBER_SCREEN');
  return (
    <BorderScreen showVersion>
      <MirunHeading style={styles.heading}>Add your Profile Picture</MirunHeading>
      <MirunText style={textStyles.body}>Your picture makes it easier for your loved one to know it’s you.</MirunText>
      {picture ? (
        <MirunImage fills source={{ uri: picture.uri }} style={styles.picture} accessibilityLabel="Your picture" />
      ) : null}
      <View style={styles.buttons}>
        <CameraInput {...input} buttonText={picture ? 'Retake picture' : 'Take a picture'} />
        <GalleryInput {...input} buttonText={picture ? 'Upload a new picture' : 'Upload a picture'} />
        {picture ? <MirunButton title="Continue" onPress={goOn} /> : null}
        {navigation.canGoBack() ? <MirunButton title="Go Back" kind="quiet" onPress={navigation.goBack} /> : null}
        {picture ? null : <MirunButton title="Add a picture later" kind="link" onPress={goOn} />}
      </View>
      <WelcomeCard />
    </BorderScreen>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 8 },
  picture: {
    width: 200,
    height: 200,
    borderRadius: 12,
    alignSelf: 'center',
    marginTop: 24,
    backgroundColor: colors.light_ochre_8,
  },
  buttons: { gap: 12, marginTop: 24 },
});
