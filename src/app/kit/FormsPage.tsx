/*
 * Runs a whole form, from starting values through the schema to submission, and shows two views of
 * a one-time code. Submitted values are written as JSON under the form, so what the fields
 * delivered can be read on the page. Both code views share one piece of state, so typing in either
 * changes both.
 */
import { useState } from 'react';
import * as v from 'valibot';

import { MirunOtpView } from '@/ui/fields/MirunOtpView';
import { AppFormDropSelector } from '@/ui/forms/AppFormDropSelector';
import { forms } from '@/ui/forms/forms';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

import { Sample } from './Sample';

const { AppForm, FormField, FormImagePicker, LabelTexField, SubmitButton } = forms;

/**
 * Here the hyphens are required: 202-555-0102 passes, while 2025550102 and the starting value
 * 202-55 do not. An undefined care setting is rejected with its own message, but id 0, Assisted
 * Living, is a valid number. The photo and the nickname have no entry, and v.object raises no
 * issue for keys it does not name.
 */
const schema = v.object({
  name: v.pipe(v.string(), v.nonEmpty('Name is required.')),
  home: v.pipe(v.string(), v.regex(/^\d{3}-\d{3}-\d{4}$/, 'Home Phone should have 10 digits.')),
  care: v.number('Please choose a care setting.'),
});
const settings = ['Assisted Living', 'Independent Living', 'Memory Care'].map((name, id) => ({ id, name }));

export function FormsPage() {
  const [code, setCode] = useState('246');
  // Tells the selector which row is chosen; it is kept apart from the form's own care value.
  const [care, setCare] = useState<number>();
  const [saved, setSaved] = useState('');
  return (
    <>
      <Sample title="A form">
        <AppForm
          initialValues={{ photo: null, name: '', home: '202-55', care: undefined, nick: '' }}
          validationSchema={schema}
          onSubmit={(values) => setSaved(`Saved: ${JSON.stringify(values)}`)}
        >
          <FormImagePicker name="photo" />
          <FormField name="name" inputLabel="Name" required submitOnEnter />
          <FormField name="home" inputLabel="Home Phone" val="202-55" />
          <AppFormDropSelector
            name="care"
            inputLabel="Care Settings"
            required
            data={settings}
            valueField="id"
            selectedId={care}
            placeholder="Make a selection"
            onChange={({ id }) => setCare(id)}
          />
          <LabelTexField labelText="Nickname" name="nick" isForm placeholder="Mom" />
          <SubmitButton title="Save Changes" />
        </AppForm>
        <MirunText style={textStyles.small}>{saved}</MirunText>
      </Sample>
      <Sample title="One-time code">
        <MirunOtpView otp={code} onCodeChanged={setCode} keyboardType="numeric" />
        <MirunOtpView otp={code} onCodeChanged={setCode} error />
      </Sample>
    </>
  );
}
