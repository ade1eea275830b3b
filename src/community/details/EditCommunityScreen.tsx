import { StyleSheet, View } from 'react-native';

import { useAppSelector } from '@/core/store/appStore';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { ImageInputV2 } from '@/ui/media/ImageInput';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import type { CommunityRecord } from '../shared/records';
import { schema } from './details.logic';
import { useEditCommunity } from './useEditCommunity';

const HELP = 'A way for residents and family members to contact the community to get help.';

export function EditCommunityScreen() {
  const facility = useAppSelector(({ navigation }) => navigation.facilityPrefs?.facility);
  return facility ? <Editor facility={facility} /> : null;
}

function Editor({ facility }: { facility: CommunityRecord }) {
  const editor = useEditCommunity(facility);
  const { start, phone, phoneError, cameraImage } = editor;
  const leave = () => void editor.leave();
  return (
    <Screen dark headerTitle="Edit Community" onGoBack={leave} loading={editor.loading}>
      <PageColumn width="form">
        <ImageInputV2
          size={167}
          imgUri={cameraImage?.uri ?? facility.pic_uri}
          placeholderImage={appImages.community}
          onSelect={editor.setCameraImage}
        />
        <AppForm initialValues={start} validationSchema={schema} onSubmit={editor.save} innerRef={editor.form}>
          <View>
            <AppFormField name="name" inputLabel="Community Name" required val={start.name} autoCapitalize="words" />
            <AppFormField name="address" inputLabel="Address" required val={start.address} />
            <AppFormField
              name="zipcode"
              inputLabel="Zip Code"
              required
              val={start.zipcode}
              disabled
              containerStyle={styles.dimmed}
            />
            <Hint text="Contact your VelmoraTV account administrator if you need to update your zip code." />
            <AppFormField
              name="phone_number"
              inputLabel="Phone Number"
              value={phone}
              onChangeText={editor.typePhone}
              errorText={phoneError}
              inputMode="tel"
            />
            {phoneError ? null : <Hint text={HELP} />}
            <AppFormField
              name="email"
              inputLabel="Email"
              val={start.email}
              inputMode="email"
              autoCapitalize="none"
              autoCorrect={false}
            />
            <Hint text={HELP} />
          </View>
          <View style={styles.buttons}>
            <SubmitButton title="Save Changes" />
            <MirunButton title="Cancel" kind="quiet" onPress={leave} />
          </View>
        </AppForm>
      </PageColumn>
    </Screen>
  );
}

const Hint = ({ text }: { text: string }) => <MirunText style={[textStyles.small, styles.hint]}>{text}</MirunText>;

const styles = StyleSheet.create({ dimmed: { opacity: 0.6 }, hint: { marginBottom: 16 }, buttons: { gap: 12 } });
