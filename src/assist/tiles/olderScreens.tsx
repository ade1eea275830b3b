/*
 * Edits the quick requests of a tile, and adds a second page with nothing but a Done button. In
 * "Create" mode the requests live in the store, inside the tile kept in facilityPrefs, and each
 * change writes a new copy there. Otherwise they live on the server: adding and removing call it,
 * then announce the change on messageService and load the list again. Both ways feed the same
 * rows.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dashboardApi } from '@/core/api/dashboardApi';
import { messageService } from '@/core/bus/messageService';
import { tellError } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import type { AssistTileResponse } from '@/core/records/assist';
import type { Id } from '@/core/records/common';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { ErrorText } from '@/ui/fields/ErrorText';
import { MirunTextbox } from '@/ui/fields/MirunTextbox';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { tellBriefly } from '../shared/actions';
import { RowIcon } from './MultiListInputField';
import { LONGEST } from './MultiListInputModal';
import { addTask } from './saveTile';

// No way leads to these two any more; their addresses may still be kept somewhere.

/** The tasks of a tile. A new tile keeps them until it is made. */
export function QuickRequestScreen() {
  const { mode } = useRouteParams('ASSIST_TILE_QUICK_RESPONSES');
  const { goBack } = useNavigation();
  const tile = useAppSelector(({ navigation }) => navigation.facilityPrefs?.assistTile);
  const [text, setText] = useState('');
  const [isEmpty, setIsEmpty] = useState(false);
  const isNew = mode === 'Create';
  // A new or missing tile is answered with an empty list and no request, since there is nothing to
  // ask the server for.
  const { data, reload } = useAnswer(async (): Promise<ServerResponse<AssistTileResponse[]>> =>
    isNew || !tile ? { ok: true, data: [] } : dashboardApi.listQuickRequests(tile.id),
  );
  // The empty array also covers the time before the first answer and a new tile that has no
  // requests yet.
  const rows = (isNew ? tile?.qResponses : data) ?? [];
  // Replaces the tile in the store with a copy that differs only in its requests. The selector
  // above then returns the new tile, which redraws the rows.
  const keep = (qResponses: AssistTileResponse[]) => {
    if (tile) dispatch(navigationActions.setFacilityPrefs({ assistTile: { ...tile, qResponses } }));
  };
  // Called after a server change whether it worked or not, so the rows follow what the server
  // holds.
  const changed = () => {
    messageService.send({ type: 'QUICK_RESPONSE_UPDATED', payload: undefined });
    void reload();
  };

  const add = async () => {
    if (!tile) return;
    // Trimming serves this check only; the text is kept as typed.
    if (!text.trim()) {
      setIsEmpty(true);
      return;
    }
    if (isNew) {
      // Compares exactly, so "Tea" and "tea" can both be added. This check covers only the
      // requests held in the store.
      if (rows.some(({ response }) => response === text)) {
        tellError('Request with same name already exists.');
        return;
      }
      // Takes the highest id plus one: rows 2 and 5 give 6, and no rows give 2. The 1 in Math.max
      // keeps an empty list from yielding minus infinity. These ids tell the rows apart for
      // deleting and as React keys.
      const id = String(Math.max(1, ...rows.map((row) => Number(row.id))) + 1);
      keep([...rows, { id, assist_tile_id: tile.id, response: text }]);
    } else {
      const answer = await addTask(tile.id, text);
      changed();
      // Leaving here skips the clearing below, so the text stays in the box for another try.
      if (!answer.ok) {
        tellBriefly(answer, 'Quick Request');
        return;
      }
    }
    setText('');
  };
  // A new tile's request is filtered out of the store at once, without a server call.
  const remove = async (id: Id) => {
    if (isNew) {
      keep(rows.filter((row) => row.id !== id));
      return;
    }
    const answer = await dashboardApi.deleteQuickRequests(id);
    // A failure is only logged; the reload that follows then shows whatever the server still has.
    if (!answer.ok) log.error('deleteQuickRequests Failure');
    changed();
  };
  return (
    <Screen dark headerTitle="Manage Community">
      <PageColumn width="form">
        <MirunText role="heading" style={textStyles.section}>
          Quick Requests
        </MirunText>
        <View>
          <FieldLabel label="Request Text" />
          <MirunTextbox
            value={text}
            onChangeText={(typed) => {
              setText(typed);
              // The error goes away with the first character that isn't a space, not only at the
              // next press of Add.
              if (typed.trim()) setIsEmpty(false);
            }}
            placeholder="Enter Request Text"
            maxLength={LONGEST}
            containerStyle={styles.text}
          />
          <ErrorText visible={isEmpty} text="Request Text should not be empty." />
          <MirunText style={[textStyles.small, styles.counter]}>
            {`${LONGEST - text.length} Characters remaining`}
          </MirunText>
        </View>
        <MirunButton title="Add" kind="second" onPress={() => void add()} />
        {rows.length ? (
          <Card rows>
            {rows.map(({ id, response = '' }) => (
              <View key={id} style={styles.row}>
                <RowIcon name="trash-can" label={`Delete ${response}`} onPress={() => void remove(id)} />
                <MirunText numberOfLines={2} style={textStyles.body}>
                  {response.trim()}
                </MirunText>
              </View>
            ))}
          </Card>
        ) : (
          <MirunText style={textStyles.message}>No Quick Requests found</MirunText>
        )}
        <MirunButton title="Done" onPress={goBack} />
      </PageColumn>
    </Screen>
  );
}

/**
 * Reads and saves nothing; Done simply goes back.
 */
export function AssistReportTimeSreen() {
  const { goBack } = useNavigation();
  return (
    <Screen dark headerTitle="Manage Community">
      <PageColumn width="form">
        <MirunButton title="Done" onPress={goBack} />
      </PageColumn>
    </Screen>
  );
}

const styles = StyleSheet.create({
  text: { marginHorizontal: 0, marginVertical: 0 },
  counter: { textAlign: 'right', marginTop: 4 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, paddingRight: 16 },
});
