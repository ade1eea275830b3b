import { useRoute } from '@react-navigation/native';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { nonEmpty, object, pipe, string } from 'valibot';

import { ask, askToExit } from '@/core/dialogs/ask';
import { tellError } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswerOnce } from '@/core/http/useAnswer';
import { useUnsaved } from '@/core/routes/unsaved';
import { useBusy } from '@/core/routes/useBusy';
import { useClose } from '@/core/routes/useClose';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useAppSelector } from '@/core/store/appStore';
import { sortFunc } from '@/core/text/naturalOrder';
import { ErrorText } from '@/ui/fields/ErrorText';
import { AppForm } from '@/ui/forms/AppForm';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { CountedField } from '@/ui/forms/CountedField';
import type { FormState } from '@/ui/forms/formState';
import { SubmitButton } from '@/ui/forms/SubmitButton';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunBulletText } from '@/ui/text/MirunBulletText';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import type { StaffRow } from '../shared/staff.logic';
import type { WorkingAssistTile } from '../tasks';
import { MultiListInputField } from './MultiListInputField';
import { addTile, editsOfTile, readAudience, removeTile, type TileType, updateTile } from './saveTile';
import { type Choice, type SelectedSubs, selectionOf } from './sendTo.logic';
import { SendToScreenV2 } from './SendToScreenV2';
import { audiences, draftOf } from './tile.logic';
import { useSubcategories } from './useSubcategories';
import { useTileManagers } from './useTileManagers';

const schema = object({
  name: pipe(string(), nonEmpty('Name is required')),
  message: pipe(string(), nonEmpty('Message is required')),
});
const noTile: WorkingAssistTile = { id: '0', label: '', responseMessage: '' };

/** Without it, somebody has to choose. */
async function loadAudience(tile: WorkingAssistTile): Promise<ServerResponse<SelectedSubs>> {
  const answer = await readAudience(tile);
  if (answer.ok) return answer;
  tellError('Error loading assist tile subscribers.');
  return { ok: true, data: {} };
}

/** Makes or changes a tile: something that residents can ask for on their TVs. */
export function AssitTileScreen() {
  const { mode, tile_type } = useRouteParams('ASSIST_TILE_SCREEN');
  const working = useAppSelector(({ navigation }) => navigation.facilityPrefs?.assistTile);
  // A link names no tile: a new one begins.
  const editing = mode === 'edit' && working !== undefined && working.id !== noTile.id;
  const tile = editing ? working : noTile;
  const type = (editing ? tile.type : tile_type) ?? 'Mirun';
  const { admins, load } = useTileManagers();
  const audience = useAnswerOnce(async (): Promise<ServerResponse<SelectedSubs>> => {
    return editing ? loadAudience(tile) : { ok: true, data: { parent: ['ALL_RESIDENTS'] } };
  });
  const title = editing ? 'Edit Assist Tile' : 'Create Assist Tile';
  if (!admins || !audience.data) {
    return (
      <Screen dark headerTitle={title}>
        <PageColumn width="form">
          <LoadState
            load={{ ...load, loading: !load.failed }}
            failed="The accounts of the community can’t be loaded."
          />
        </PageColumn>
      </Screen>
    );
  }
  return <TileForm {...{ title, tile, type, editing, admins }} audience={audience.data} />;
}

interface FormProps {
  title: string;
  tile: WorkingAssistTile;
  type: TileType;
  editing: boolean;
  admins: readonly StaffRow[];
  audience: SelectedSubs;
}

const audienceOf = (choice: Choice) => {
  const { send_to, subscriber_ids_2 } = selectionOf(choice);
  return `${send_to} ${subscriber_ids_2}`;
};

function TileForm({ title, tile, type, editing, admins, audience: stored }: FormProps) {
  const { lv = 1 } = useRouteParams('ASSIST_TILE_SCREEN');
  const { key } = useRoute();
  const form = useRef<FormState<{ name: string; message: string }>>(null);
  const [opened] = useState(() => draftOf(tile, admins, stored));
  const [edits] = useState(() => editsOfTile(tile, opened, admins));
  const [managers, setManagers] = useState<readonly StaffRow[]>(() =>
    admins.filter(({ email }) => opened.managers.includes(email)),
  );
  const [audience, setAudience] = useState<Choice>();
  const [firstAudience, setFirstAudience] = useState<Choice>();
  const tasks = useSubcategories(tile, editing);
  const [problem, setProblem] = useState('');
  const { busy, cover } = useBusy();
  const close = useClose(Number(lv));

  const emails = managers.map(({ email }) => email);
  const choseOthers =
    emails.join() !== opened.managers.join() ||
    Boolean(audience && firstAudience && audienceOf(audience) !== audienceOf(firstAudience));
  useUnsaved(choseOthers);
  const goBackHandler = async () => {
    const changed = form.current?.dirty || choseOthers;
    if (!changed || (await askToExit('exitAssistTileScreen'))) close();
  };
  const finish = async (work: Promise<boolean>) => {
    if (await cover(work)) close();
  };
  const submitHandler = async ({ name, message }: { name: string; message: string }) => {
    if (type === 'Mirun' && !managers.length) {
      setProblem('Please select atleast one user to notify.');
      return;
    }
    if (type === 'Mirun' && (!audience || audience.error)) return;
    setProblem('');
    const draft = { name, message, managers: emails, audience: audience ?? opened.audience };
    await finish(editing ? updateTile({ tile, type, edits, draft, admins }) : addTile(key, type, draft, tasks.items));
  };
  const removeAssistTile = async () => {
    const sure = await ask({
      version: 2,
      heading: 'Delete Assist Tile?',
      body: ['Any unresolved Assist Requests from this tile will be moved to the Resolved Requests tab.'],
      submitTxt: 'Delete',
      cancelTxt: 'Cancel',
    });
    if (sure) await finish(removeTile(tile));
  };
  const { showInfo } = useShowInfo();
  return (
    <Screen dark headerTitle={title} onGoBack={() => void goBackHandler()} loading={busy || tasks.busy}>
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.section}>
          {type === 'Tels' ? 'TELS Managed' : 'Mirun Managed'}
        </MirunText>
        <AppForm
          initialValues={{ name: tile.label, message: tile.responseMessage }}
          validationSchema={schema}
          onSubmit={submitHandler}
          innerRef={form}
        >
          <CountedField
            name="name"
            inputLabel="Assist Tile Name"
            required
            val={tile.label}
            maxLength={20}
            counter="Characters remaining"
            showInputFieldInfo
            onInfoPress={() =>
              showInfo(
                'The name of the Assist Tiles that a resident can pick from when submitting a new Assist Request.',
              )
            }
          />
          <CountedField
            name="message"
            inputLabel="Response Message"
            required
            val={tile.responseMessage}
            maxLength={75}
            counter="Characters remaining"
            multiline
            numberOfLines={3}
            showInputFieldInfo
            onInfoPress={() =>
              showInfo('The message that appears when a resident submits an Assist Request using this tile.')
            }
          />
          {type === 'Mirun' ? (
            <Labelled
              label="Tile Managers(s)"
              required
              info="Admin or staff responsible for requests within this Assist Tile. The tile manager(s) will be notified when Assist Requests are created using this tile."
            >
              <MultiListInputField
                modalType="list"
                selectedItems={managers}
                textOf={({ name }) => name}
                placeholder="Add at least one"
                modalTitle="Assign at least one tile manager"
                modalSubmitBtnTxt="Assign Tile Manager(s)"
                modalListItems={[...admins].sort((a, b) => sortFunc(a.name, b.name))}
                onSubmit={setManagers}
                onDeleteItem={(id) => setManagers(managers.filter((manager) => manager.id !== id))}
              />
            </Labelled>
          ) : null}
          <Labelled
            label="Assist Tile Subcategories"
            info="If an Assist Tile is “Maintenance”, a subcategory might be “Leaky Faucet”."
          >
            <MultiListInputField
              modalType="input-field"
              selectedItems={tasks.items}
              textOf={({ response = '' }) => response}
              placeholder="Add one"
              modalTitle={editing ? 'Edit Assist Tile subcategory' : 'Add Assist Tile subcategory'}
              modalInputFieldLabel="Subcategory Name"
              modalSubmitBtnTxt="Add Subcategory"
              modalEditBtnTxt="Edit Tile Subcategory"
              onSubmit={(text) => void tasks.add(text)}
              onEdit={(text, id) => void tasks.edit(text, id)}
              onDeleteItem={(id) => void tasks.remove(id)}
              changeOrderOfItem={(index, direction, id) => void tasks.move(index, direction, id)}
            />
          </Labelled>
          {type === 'Tels' ? (
            <MirunBulletText
              text="Note:• TELS Managed Assist Requests are tied to apartments instead of residents.• TELS Managed Assist Requests are shown to all residents."
              style={textStyles.body}
            />
          ) : (
            <SendToScreenV2
              title="Show To"
              onInfoPress={() =>
                showInfo('The residents who can see this Assist Tile when they go to submit a new Assist Request.')
              }
              sendToOpts={audiences}
              selectedSubs={stored}
              onSelect={(chosen) => {
                setAudience(chosen);
                if (audienceOf(chosen).trim()) setFirstAudience((first) => first ?? chosen);
              }}
            />
          )}
          <ErrorText visible={Boolean(problem)} text={problem} />
          <View style={styles.buttons}>
            <SubmitButton title={editing ? 'Save Changes' : 'Create'} />
            <MirunButton title="Cancel" kind="quiet" onPress={() => void goBackHandler()} />
            {editing ? (
              <MirunButton
                title="Delete Assist Tile"
                kind="link"
                imgName={appImages.delete}
                onPress={() => void removeAssistTile()}
              />
            ) : null}
          </View>
        </AppForm>
      </PageColumn>
    </Screen>
  );
}

function Labelled({
  info,
  children,
  ...label
}: {
  label: string;
  required?: boolean;
  info: string;
  children: ReactNode;
}) {
  const { showInfo } = useShowInfo();
  return (
    <View>
      <FieldLabel {...label} showInfo onInfoPress={() => showInfo(info)} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ buttons: { gap: 12 } });
