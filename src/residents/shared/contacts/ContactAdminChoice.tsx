import { View } from 'react-native';

import { MirunDropdown } from '@/ui/fields/MirunDropdown';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunText } from '@/ui/widgets/MirunText';

const choices = [
  { id: 'off', name: 'Off' },
  { id: 'on', name: 'On' },
];

/** Whether an invited contact becomes an administrator of the link. */
export const ContactAdminChoice = ({ admin, onChange }: { admin: boolean; onChange: (admin: boolean) => void }) => (
  <View>
    <FieldLabel label="Contact Admin Permissions" required />
    <MirunDropdown
      data={choices}
      labelField="name"
      valueField="id"
      value={admin ? 'on' : 'off'}
      placeholder="Select"
      maxHeight={400}
      onChange={({ id }) => onChange(id === 'on')}
      accessibilityLabel="Contact Admin Permissions"
    />
    <MirunText style={textStyles.small}>Admin permissions can be adjusted later.</MirunText>
  </View>
);
