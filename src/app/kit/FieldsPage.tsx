/*
 * Shows the input widgets in typical states: form fields, text boxes, search, dropdown, stars and
 * settings rows. The form gets its starting values and a schema through AppForm, while search, the
 * first dropdown and the stars are controlled by the page, which passes the value down from state
 * and takes the change back through a setter. Nothing is saved, since submitting calls a function
 * that does nothing.
 */
import { useState } from 'react';
import * as v from 'valibot';

import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunDropdown } from '@/ui/fields/MirunDropdown';
import { MirunSearchBox } from '@/ui/fields/MirunSearchBox';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { Stars } from '@/ui/fields/Stars';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormField } from '@/ui/forms/AppFormField';
import { LabelLinkField } from '@/ui/forms/LabelLinkField';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { useShowInfo } from '@/ui/forms/useShowInfo';

import { Sample } from './Sample';

const done = () => undefined;
/**
 * Hyphens in the home number are optional, so 202-555-0102 and 2025550102 both pass. The starting
 * value 202-55 fails, because after 202- only two digits are left for the second group of three.
 * The empty email fails as well, so the form starts with two errors to find.
 */
const schema = v.object({
  email: v.pipe(v.string(), v.email('Please enter a valid email.')),
  home: v.pipe(v.string(), v.regex(/^(\d{3}-?){2}\d{4}$/, 'Home Phone should have 10 digits.')),
});
/**
 * The position in the list becomes the id, so Independent Living gets 1 and is the one greyed out.
 * Assisted Living gets 0, which is a real choice and the value of the disabled dropdown: code that
 * asks whether something is chosen must test for undefined, not for a falsy value.
 */
const settings = ['Assisted Living', 'Independent Living', 'Memory Care'].map((name, id) => ({
  id,
  name,
  greyout: id === 1,
}));

export function FieldsPage() {
  const [search, setSearch] = useState('Ann');
  const [setting, setSetting] = useState<number>();
  const [rating, setRating] = useState(3);
  const { showInfo } = useShowInfo();
  // One explanation serves the email field's info press and the settings rows that can be pressed.
  const explain = () => showInfo('Any changes to name will also be reflected on the TV.');
  return (
    <>
      <Sample title="Form fields">
        <AppForm initialValues={{ email: '', home: '202-55' }} validationSchema={schema} onSubmit={done}>
          <AppFormField
            name="email"
            inputLabel="Email"
            required
            showInputFieldInfo
            onInfoPress={explain}
            placeholder="you@example.com"
          />
          <AppFormField name="mobile" inputLabel="Mobile Phone" val="202-555-0102" />
          <AppFormField name="home" inputLabel="Home Phone" val="202-55" />
          <AppFormField name="apartment" inputLabel="Apartment" val="101 (2 rooms)" disabled textLink="Change" />
          <SubmitButton title="Save Changes" />
        </AppForm>
      </Sample>
      <Sample title="Text boxes">
        <MirunTextbox placeholder="Plain" />
        <MirunTextbox placeholder="With an icon" icon="send" iconSize={48} iconLabel="Send" />
        <MirunTextbox val="Enabled" selectedOptions={[{ name: 'Email' }, { name: 'Text message' }]} />
        <MirunTextbox multiline numberOfLines={3} placeholder="Several lines" />
        <ErrorText text="Please enter a name." />
      </Sample>
      <Sample title="Search">
        <MirunSearchBox searchVal={search} onChange={setSearch} onPress={() => setSearch('')} />
      </Sample>
      <Sample title="Dropdown">
        <MirunDropdown
          data={settings}
          labelField="name"
          valueField="id"
          value={setting}
          placeholder="Make a selection"
          accessibilityLabel="Care Settings"
          testIDPrefix="care"
          selectedFeature={2}
          onChange={({ id }) => setSetting(id)}
        />
        <MirunDropdown data={settings} labelField="name" valueField="id" value={0} disable onChange={done} />
      </Sample>
      <Sample title="Stars">
        <Stars rating={rating} onRate={setRating} />
      </Sample>
      <Sample title="Settings rows">
        <LabelLinkField labelText="Send To" linkText="3 groups" onPress={explain} onInfoPress={explain} />
        <LabelLinkField labelText="Repeat" linkTexts={['Monday', 'Friday']} rightLinkText="Edit" onPress={explain} />
        <LabelLinkField labelText="Remote" linkText="Not configured" disabled warning />
        <LabelLinkField labelText="Time" linkText="08:00 AM" errMsg="Please choose a later time." onPress={explain} />
      </Sample>
    </>
  );
}
