import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunListItem } from '@/ui/lists/MirunListItem';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { MOST_CHARACTERS } from './apartment.logic';
import { useEditApartment } from './useEditApartment';

const schema = v.object({
  number: v.pipe(
    v.string(),
    v.check((text) => text.trim() !== '', 'Please enter valid Apartment Number'),
  ),
});

/** An apartment's number, and who lives there. */
export function EditApartment() {
  const { start, selected, select, form, busy, cancel, save, markEmpty, remove } = useEditApartment();
  const picture = selected?.profile_picture?.url;
  return (
    <Screen dark headerTitle="Edit Apartment" onGoBack={cancel} loading={busy}>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.person}>
          Apartment
          <MirunText style={[textStyles.person, selected ? null : styles.warning]}>
            {selected ? ' Occupied' : ' Empty'}
          </MirunText>
        </MirunText>
        <AppForm
          initialValues={{ number: start }}
          enableReinitialize
          innerRef={form}
          validationSchema={schema}
          onSubmit={save}
        >
          <AppFormField
            name="number"
            inputLabel="Apartment Number or Name"
            required
            val={start}
            maxLength={MOST_CHARACTERS}
          />
          <View style={styles.resident}>
            <MirunText style={textStyles.label}>Resident:</MirunText>
            <Card rows>
              <MirunListItem
                hideBSep
                imgIcon={picture ? { uri: picture } : appImages.question}
                tile={picture ? undefined : 'people'}
                heading={selected?.name ?? 'Select a resident'}
                linkText={selected ? 'Change' : 'Select'}
                linkTxtStyle={styles.link}
                onPress={select}
              />
            </Card>
          </View>
          <SubmitButton title="Save Changes" />
          <MirunButton title="Cancel" kind="quiet" onPress={cancel} />
        </AppForm>
        {selected ? (
          <MirunButton
            title="Remove Resident from Apartment"
            kind="link"
            imgName={appImages.remove_resident}
            onPress={markEmpty}
          />
        ) : null}
        <MirunButton title="Delete Apartment" kind="link" imgName={appImages.delete_v3} onPress={remove} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  warning: { color: colors.remote_3 },
  resident: { gap: 4 },
  link: { color: colors.winter_green_5 },
});
