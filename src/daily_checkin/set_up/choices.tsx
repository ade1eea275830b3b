import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Load } from '@/core/http/useAnswer';
import type { ListItem as Option } from '@/core/records/lists';
import type { Relative } from '@/core/records/residents';
import { useOpenRecord } from '@/core/residents/openRecord';
import { useServerTexts } from '@/core/session/serverTexts';
import { fill } from '@/core/text/fill';
import { AppForm } from '@/ui/forms/AppForm';
import { AppFormDropSelector } from '@/ui/forms/AppFormDropSelector';
import { ListItem } from '@/ui/lists/ListItem';
import { RowList } from '@/ui/lists/RowList';
import { BulletLine } from '@/ui/text/BulletLine';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunIcon } from '@/ui/widgets/MirunIcon';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { nameOf, type PhotoOption, withChosen } from './setUp.logic';

/** Lines for whoever wants to know more. */
export function MoreInformation({ texts }: { texts: readonly string[] | undefined }) {
  const [open, setOpen] = useState(false);
  return (
    <View>
      <MirunPressable onPress={() => setOpen(!open)} aria-expanded={open} style={styles.toggle}>
        <MirunText style={textStyles.link}>{open ? 'Less Information' : 'More Information'}</MirunText>
        <MirunIcon
          name={open ? 'chevron-up' : 'chevron-down'}
          size={40}
          width={20}
          height={20}
          iconColor={colors.winter_green_5}
        />
      </MirunPressable>
      {open ? texts?.map((text, index) => <BulletLine key={index} text={text} />) : null}
    </View>
  );
}

interface PhotoProps {
  options: readonly PhotoOption[];
  include: boolean;
  onChoose: (include: boolean) => void;
}

export function PhotoChoice({ options, include, onChoose }: PhotoProps) {
  const name = useOpenRecord()?.name ?? '';
  const { disclaimer, disclaimer_confirm } = (include && options.find(({ id }) => id === 'include')) || {};
  return (
    <>
      <MirunText style={textStyles.body}>
        A photo can give you more assurance of your loved one&apos;s well-being.
      </MirunText>
      {options.length ? (
        <Card rows role="radiogroup">
          <RowList
            rows={options}
            keyOf={({ id }) => id}
            renderRow={({ id, name: title, desc }) => (
              <ListItem
                id={id}
                title={title}
                titleStyle={textStyles.strong}
                subTitle={desc}
                subTitleStyle={textStyles.small}
                radioButton
                selected={include === (id !== 'notInclude')}
                onPress={() => onChoose(id !== 'notInclude')}
              />
            )}
          />
        </Card>
      ) : null}
      {disclaimer ? <MirunText style={textStyles.body}>{fill(disclaimer, { RESIDENT_NAME: name })}</MirunText> : null}
      {disclaimer_confirm ? <MirunText style={textStyles.strong}>{disclaimer_confirm}</MirunText> : null}
    </>
  );
}

interface ContactProps {
  /** Undefined while they aren't known. */
  contacts: readonly Relative[] | undefined;
  load: Load;
  isChosen: (contact: Relative) => boolean;
  onToggle: (contact: Relative) => void;
  /** Administrators may in any case. */
  lockAdmins?: boolean;
}

export const WhoMaySee = ({ contacts, load, isChosen, onToggle, lockAdmins }: ContactProps) => (
  <>
    {contacts ? (
      <Card rows>
        <RowList
          rows={contacts}
          keyOf={({ uuid }) => uuid}
          label="Who can see and clear Daily Check-Ins?"
          renderRow={(contact) => (
            <ListItem
              id={contact.uuid}
              title={nameOf(contact)}
              titleStyle={textStyles.body}
              selected={contact.admin || isChosen(contact)}
              disabled={lockAdmins && contact.admin}
              containerStyle={contact.admin ? styles.dim : null}
              onPress={() => onToggle(contact)}
            />
          )}
        />
      </Card>
    ) : (
      <LoadState part load={load} failed="The contacts can’t be loaded." />
    )}
    <MirunText style={textStyles.body}>All contacts with admin privileges can see and clear Daily Check-Ins.</MirunText>
    <MirunText style={textStyles.body}>
      Important: If the Daily Check-In photo is enabled, it will be sent to all admins and contacts selected above.
    </MirunText>
    <MirunText style={textStyles.body}>Only contacts with admin privileges can edit the Daily Check-In.</MirunText>
  </>
);

interface IntervalProps {
  options: readonly Option[];
  chosen: Option | undefined;
  onChoose: (interval: Option) => void;
}

/** How often contacts hear again of a check-in that nobody answered. */
export function IntervalChoice({ options, chosen, onChoose }: IntervalProps) {
  const { texts: info } = useServerTexts<string[]>('alert_update_interval_info');
  return (
    <>
      <AppForm initialValues={{ alert_interval: '' }} onSubmit={() => undefined}>
        <AppFormDropSelector
          name="alert_interval"
          inputLabel="Notify Contacts Every"
          required
          data={withChosen(options, chosen)}
          selectedId={chosen?.id}
          valueField="id"
          onChange={onChoose}
        />
      </AppForm>
      <MoreInformation texts={info} />
    </>
  );
}

const styles = StyleSheet.create({
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4, minHeight: 44 },
  dim: { opacity: 0.6 },
});
