import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import * as v from 'valibot';

import type { Group } from '@/core/records/community';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { ErrorText } from '@/ui/fields/ErrorText';
import { LabelSwitchField } from '@/ui/fields/LabelSwitchField';
import { AppForm } from '@/ui/forms/AppForm';
import { CountedField } from '@/ui/forms/CountedField';
import type { FormState } from '@/ui/forms/formState';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { ImageInputV2 } from '@/ui/media/ImageInput';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { NoGroup } from '../NoGroup';
import { useGroup } from '../useGroup';
import { type Category, categoryOf, kinds } from './kinds';
import { type GroupForm, useGroupEditor } from './useGroupEditor';

/** Makes a group or care setting, changes it, or deletes it. */
export function GroupEditScreenV2() {
  const { category = 'private', group_id } = useRouteParams('CREATE_GROUP');
  const { group, load } = useGroup(group_id);
  if (group_id === undefined) return <Editor category={Object.hasOwn(kinds, category) ? category : 'private'} />;
  return group ? <Editor key={group_id} category={categoryOf(group)} group={group} /> : <NoGroup load={load} />;
}

function Editor({ category, group }: { category: Category; group?: Group }) {
  const { noun, label, title, picture } = kinds[category];
  const editor = useGroupEditor(category, group);
  const form = useRef<FormState<GroupForm>>(null);
  const schema = v.object({ name: v.pipe(v.string(), v.trim(), v.nonEmpty(`${noun} name is required.`)) });
  const isCareSetting = category === 'care_setting';
  return (
    <Screen
      dark
      headerTitle={title}
      loading={editor.busy}
      onGoBack={() => editor.leave(form.current?.values.name ?? '')}
    >
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.section}>
          {group ? `Edit ${label}` : `Create a new ${label}`}
        </MirunText>
        {picture ? <ImageInputV2 imgUri={editor.picture} onSelect={editor.setPicture} /> : null}
        <AppForm<GroupForm>
          innerRef={form}
          initialValues={editor.opened}
          validationSchema={schema}
          onSubmit={editor.save}
        >
          {({ values, setFieldValue }) => (
            <>
              <View>
                <CountedField name="name" inputLabel={`${noun}  Name`} required maxLength={25} val={values.name} />
                <CountedField
                  name="description"
                  inputLabel={`${noun} Description`}
                  maxLength={75}
                  multiline
                  numberOfLines={3}
                  val={values.description}
                />
              </View>
              {isCareSetting && !group ? null : (
                <LabelLinkField
                  labelText="Residents"
                  linkText={membersText(editor.members)}
                  rightLinkText="Select"
                  onPress={editor.chooseMembers}
                />
              )}
              {isCareSetting ? null : (
                <Card rows>
                  <LabelSwitchField
                    labelText="Select this group by default for new residents?"
                    value={values.add_new_resident}
                    onPress={(on) => setFieldValue('add_new_resident', on)}
                  />
                  <MirunText style={[textStyles.small, styles.hint]}>
                    If toggled on, this group will be pre-selected when creating a new resident. The resident’s
                    membership in this group can be changed at any time.
                  </MirunText>
                </Card>
              )}
              {editor.taken !== undefined && editor.taken === values.name.trim() ? (
                <ErrorText text={`${noun} Name already exist for this Community`} />
              ) : null}
              <SubmitButton title={group ? 'Save Changes' : `Create ${noun}`} disabled={!editor.ready} />
              {group ? <Delete title={`Delete ${noun}`} onPress={editor.remove} /> : null}
            </>
          )}
        </AppForm>
      </PageColumn>
    </Screen>
  );
}

const membersText = (count: number) =>
  count > 0 ? `${count} ${count === 1 ? 'Resident' : 'Residents'}` : 'None selected';

const Delete = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <MirunPressable role="button" accessibilityLabel={title} onPress={onPress} style={styles.delete}>
    <MirunImage source={appImages.delete} tintColor={colors.remote_3} style={styles.bin} />
    <MirunText style={[textStyles.link, styles.red]}>{title}</MirunText>
  </MirunPressable>
);

const styles = StyleSheet.create({
  hint: { paddingHorizontal: 16, paddingBottom: 16 },
  delete: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 8, minHeight: 44 },
  bin: { width: 20, height: 20 },
  red: { color: colors.remote_3 },
});
