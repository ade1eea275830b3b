import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Id, sameId } from '@/core/records/common';
import type { CareSetting } from '@/core/records/community';
import type { Resident } from '@/core/records/residents';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { MirunDropdown } from '@/ui/fields/MirunDropdown';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { RowList } from '@/ui/lists/RowList';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunText } from '@/ui/widgets/MirunText';

import { careSettingOf } from '../../shared/careSettingOf';
import { type Move, moveResidents } from '../../shared/moveResidents';
import { type GroupDraft, storeDraft } from '../editor/drafts';
import { useOf } from './picker.logic';
import { ResidentPicker } from './ResidentPicker';
import { useResidents } from './useResidents';

interface Props {
  /** Which takes the moves over; without one they are made here. */
  editor?: string;
  draft?: GroupDraft;
}

/** Gives every resident a care setting. */
export function AssignCareSettings({ editor, draft }: Props) {
  const use = useOf(draft);
  const list = useResidents(use);
  const [moves, setMoves] = useState<readonly Move[]>(draft?.moves ?? []);
  const { busy, cover, close } = useBusy();
  useUnsaved(moves.length > 0);
  const begun = useRef(false);

  const choose = (resident: Resident, to: Id) => {
    const from = careSettingOf(resident);
    const others = (before: readonly Move[]) => before.filter(({ resident_id }) => resident_id !== resident.id);
    setMoves((now) =>
      sameId(to, from) ? others(now) : [...others(now), { resident_id: resident.id, ...(from && { from }), to }],
    );
  };
  const save = async () => {
    if (begun.current) return;
    begun.current = true;
    await cover(moveResidents(moves));
    begun.current = false;
    close();
  };
  const done = () => {
    if (!editor || !draft) return void save();
    storeDraft(editor, { ...draft, moves });
    return close();
  };
  return (
    <ResidentPicker
      use={use}
      list={list}
      empty="No records present"
      button={draft ? 'Done' : 'Save Changes'}
      saving={busy}
      onDone={done}
    >
      <Card rows>
        <RowList
          rows={list.rows}
          keyOf={({ id }) => id}
          label="Residents"
          renderRow={(resident) => (
            <Row
              resident={resident}
              number={list.numberOf(resident)}
              value={moves.find(({ resident_id }) => resident_id === resident.id)?.to ?? careSettingOf(resident)}
              careSettings={list.careSettings}
              onChoose={choose}
            />
          )}
        />
      </Card>
    </ResidentPicker>
  );
}

interface RowProps {
  resident: Resident;
  number: string | undefined;
  value: Id | undefined;
  careSettings: readonly CareSetting[];
  onChoose: (resident: Resident, to: Id) => void;
}

function Row({ resident, number, value, careSettings, onChoose }: RowProps) {
  const known = careSettings.some(({ id }) => sameId(id, value));
  return (
    <View style={styles.row}>
      <View style={styles.who}>
        <MirunText style={[textStyles.strong, styles.name]}>{resident.name}</MirunText>
        <MirunText style={textStyles.small}>{number}</MirunText>
      </View>
      <FieldLabel label="Care Setting" required />
      <MirunDropdown
        data={careSettings}
        labelField="name"
        valueField="id"
        value={value}
        placeholder="Unassigned"
        accessibilityLabel={`Care Setting, ${resident.name}`}
        style={known ? null : styles.open}
        onChange={({ id }) => onChoose(resident, id)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { padding: 16 },
  who: { flexDirection: 'row', alignItems: 'center', gap: 12, marginBottom: 8 },
  name: { flex: 1 },
  open: { borderColor: colors.magenta_5 },
});
