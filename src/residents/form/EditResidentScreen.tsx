import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { navigateTo } from '@/core/routes/navigateTo';
import { ErrorText } from '@/ui/fields/ErrorText';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormDropSelector } from '@/ui/forms/AppFormDropSelector';
import { AppFormField } from '@/ui/forms/AppFormField';
import { ChoiceField } from '@/ui/forms/ChoiceField';
import { CountedField } from '@/ui/forms/CountedField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { ImageInputV2 } from '@/ui/media/ImageInput';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';

import { proposedNickName } from '../relation/nickName.logic';
import { DeleteResident } from './DeleteResident';
import type { Field, Mode, ResidentForm } from './form.logic';
import { useResidentForm } from './useResidentForm';

type Form = ReturnType<typeof useResidentForm>;

export const AddResidentForm = () => <EditResidentScreen mode="create" />;
export const EditResidentForm = () => <EditResidentScreen mode="edit" />;

function EditResidentScreen({ mode }: { mode: Mode }) {
  const form = useResidentForm(mode);
  const { record, viewer, isEditable } = form;
  const create = mode === 'create';
  return (
    <Screen dark headerTitle={create ? 'Add Resident' : 'Edit Resident'} onGoBack={form.leave} loading={form.loading}>
      <PageColumn width="form">
        <Portrait name={(viewer !== 'staff' && record.nick_name) || record.name || ''} form={form} />
        <AppForm initialValues={form.initialValues} validationSchema={form.schema} onSubmit={form.save}>
          {({ setFieldValue }) => (
            <>
              {viewer === 'staff' ? null : (
                <>
                  <Title title="Private Details" text="Private details are personal and can only be seen by you." />
                  {isEditable('nick_name') ? <PrivateNames form={form} setFieldValue={setFieldValue} /> : null}
                  <Title title="Public Details" text="Public details are visible to all linked accounts." />
                </>
              )}
              <View>
                <PublicDetails form={form} create={create} />
              </View>
              {form.error ? <ErrorText text={form.error} /> : null}
              {viewer === 'staff' && !create ? (
                <DeleteResident name={record.name ?? ''} onDelete={form.remove} />
              ) : null}
              <SubmitButton title={create ? 'Add Resident' : 'Save Changes'} />
            </>
          )}
        </AppForm>
      </PageColumn>
    </Screen>
  );
}

const Title = ({ title, text }: { title: string; text: string }) => (
  <View>
    <ListItemSeparator style={styles.line} />
    <MirunText role="heading" style={textStyles.section}>
      {title}
    </MirunText>
    <MirunText style={textStyles.small}>{text}</MirunText>
  </View>
);

function Portrait({ name, form }: { name: string; form: Form }) {
  return (
    <View>
      <View style={styles.person}>
        <View style={styles.picture}>
          {form.picture ? (
            <MirunImage fills source={{ uri: form.picture }} style={styles.photo} accessibilityLabel={name} />
          ) : (
            <MirunImage source={appImages.gallery} tintColor={colors.light_ochre_4} style={styles.glyph} />
          )}
        </View>
        <MirunText role={name ? 'heading' : undefined} style={[textStyles.person, styles.name]}>
          {name}
        </MirunText>
      </View>
      {form.isEditable('profile_picture') ? (
        <ImageInputV2
          hidePreview
          desc="This photo is shown on the TV and to all linked accounts."
          onSelect={form.pickPicture}
        />
      ) : null}
    </View>
  );
}

interface PrivateProps {
  form: Form;
  setFieldValue: (name: string, value: unknown) => void;
}

function PrivateNames({ form: { record, relations, initialValues }, setFieldValue }: PrivateProps) {
  const [nickName, setNickName] = useState(initialValues.nick_name);
  return (
    <View>
      <AppFormDropSelector
        name="relation_family"
        inputLabel={record.resident_name || record.name}
        data={relations}
        valueField="id"
        selectedId={initialValues.relation_family}
        placeholder="Make a selection"
        maxItems={6}
        onChange={({ id }) => {
          if (record.nick_name) return;
          setNickName(proposedNickName(id));
          setFieldValue('nick_name', proposedNickName(id));
        }}
      />
      <AppFormField
        name="nick_name"
        inputLabel="Nickname"
        val={nickName}
        onChangeText={setNickName}
        autoCapitalize="words"
      />
    </View>
  );
}

/** The plain text boxes of the public details. */
const boxes: { name: Field & keyof ResidentForm; label: string; info?: string; tel?: true }[] = [
  { name: 'mobile_number', label: 'Home Phone', info: "Set the phone number for the resident's landline.", tel: true },
  {
    name: 'phone_number',
    label: 'Mobile Phone',
    info: "Set the resident's mobile phone number. This is the number where SMS notications will be sent (if enabled).",
    tel: true,
  },
  {
    name: 'emergency_contact_name',
    label: 'Emergency Contact Name',
    info: 'Set the name of the person to contact in case of emergency. This information will be included in wellness check reports.',
  },
  {
    name: 'emergency_contact_number',
    label: 'Emergency Contact Number',
    info: 'Set the phone number of the person to contact in case of emergency. This information will be included in wellness check reports.',
    tel: true,
  },
];

function PublicDetails({ form, create }: { form: Form; create: boolean }) {
  const { isEditable, initialValues, record, joins, apartment } = form;
  const { showInfo } = useShowInfo();
  const info = (text: string) => ({ showInputFieldInfo: true, onInfoPress: () => showInfo(text) });
  const name = {
    name: 'name',
    inputLabel: create ? 'Resident Name' : 'Name',
    required: form.viewer === 'staff' || record.admin === true,
    val: initialValues.name,
    maxLength: 25,
    ...info('Any changes to name will also be reflected on the TV.'),
  };
  const mode = create ? 'create' : 'edit';
  return (
    <>
      {isEditable('name') ? (
        <CountedField {...name} counter="Characters remaining" autoCapitalize="words" />
      ) : (
        <AppFormField {...name} editable={false} />
      )}
      {isEditable('apartment') ? (
        <ChoiceField
          name="apartment"
          inputLabel="Apartment"
          required={!create}
          text={apartment.text}
          link={create ? 'Select' : 'Change'}
          onPress={() => navigateTo('RESIDENT_SELECT_APMT', { mode, residentName: record.name })}
        />
      ) : null}
      {isEditable('email') ? (
        <AppFormField
          name="email"
          inputLabel="Email"
          val={initialValues.email}
          inputMode="email"
          autoCapitalize="none"
          autoCorrect={false}
        />
      ) : null}
      {isEditable('care_setting') ? (
        <AppFormDropSelector
          name="care_setting"
          inputLabel="Care Settings"
          required
          data={form.careSettings}
          valueField="id"
          placeholder="Make a selection"
          maxItems={6}
          onChange={() => {}}
          {...info('Configure the Care Setting for this Resident.')}
        />
      ) : create ? (
        <LoadState part load={form.careSettingsLoad} failed="The care settings can’t be loaded." />
      ) : null}
      {isEditable('groups') ? (
        <ChoiceField
          name="groups"
          inputLabel="Groups"
          text={joins.length ? `${joins.length} groups` : 'None'}
          link="Change"
          onPress={() => navigateTo('RESIDENT_GROUP_SELECT_SCREEN', { mode: 'create' })}
          {...info('Configure the Groups for this resident.')}
        />
      ) : null}
      {boxes.map((box) =>
        isEditable(box.name) ? (
          <AppFormField
            key={box.name}
            name={box.name}
            inputLabel={box.label}
            val={initialValues[box.name]}
            inputMode={box.tel ? 'tel' : undefined}
            {...(box.info ? info(box.info) : null)}
          />
        ) : null,
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: { marginVertical: 12 },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: {
    width: 96,
    height: 96,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.light_ochre_7,
    backgroundColor: colors.white,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  photo: { width: 96, height: 96 },
  glyph: { width: 48, height: 42 },
  name: { flex: 1 },
});
