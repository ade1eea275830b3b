import { StyleSheet, View } from 'react-native';

import { AccessControl } from '@/core/access/AccessControl';
import { assistTilesApi } from '@/core/api/assistTilesApi';
import { rememberAsker } from '@/core/community/asker';
import { tellError, tellFailure } from '@/core/dialogs/tell';
import { changeOrderOfItem } from '@/core/forms/lists';
import { isGone, isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { navigateTo } from '@/core/routes/navigateTo';
import { useBusy } from '@/core/routes/useBusy';
import { dispatch, getState } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { navigationActions } from '@/core/store/navigation';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { loadTiles } from '../shared/loadTiles';
import type { WorkingAssistTile } from '../tasks';
import { RowIcon } from './MultiListInputField';
import { recipientsText, reportTimeText } from './report.logic';
import { announceTile } from './saveTile';
import { workingTile } from './tile.logic';
import { useTileManagers } from './useTileManagers';

const hasTels = () => getState().user.moduleConfig?.includes('Tels') ?? false;

async function getTelsStatus(silent: boolean): Promise<ServerResponse<{ status: string }>> {
  if (!hasTels()) return { ok: true, data: { status: '' } };
  const answer = await assistTilesApi.getTelsStatus(getState().user.selectedCommunityId);
  if (!answer.ok && !silent) tellError('Error Refreshing Token Status');
  return answer;
}

const newTile: WorkingAssistTile = { id: '0', label: '', responseMessage: '' };

function openTile(assistTile: WorkingAssistTile) {
  dispatch(navigationActions.setFacilityPrefs({ assistTile }));
  navigateTo('ASSIST_TILE_SCREEN', { mode: assistTile === newTile ? 'create' : 'edit' });
}

/** What residents can ask for on their TVs, in the order in which it stands there, and the daily report about it. */
export function AssistTilesScreenV2() {
  const known = useAppSelector(({ navigation }) => navigation.assistTiles?.assistTiles);
  const tiles = known ?? [];
  const facility = useAppSelector(({ navigation }) => navigation.facilityPrefs?.facility);
  const { busy, cover } = useBusy();
  useTileManagers(true);
  const load = useAnswer(async (again): Promise<ServerResponse> => {
    return known && !again ? { ok: true, data: {} } : loadTiles(true);
  });

  const tels = useAnswer(getTelsStatus);
  const connected = tels.data?.status === 'connected';

  const create = () => {
    if (!hasTels() || !connected) {
      openTile(newTile);
      return;
    }
    dispatch(navigationActions.setFacilityPrefs({ assistTile: newTile }));
    navigateTo('ASSIST_TILE_TYPE_SCREEN');
  };
  const onOrderChange = async (direction: 'up' | 'down', index: number, assist_tile_id: string) => {
    const stillWanted = rememberAsker();
    const reference_position = direction === 'up' ? -1 : 1;
    const answer = await cover(assistTilesApi.updateAssistTileOrder({ assist_tile_id, reference_position }));
    if (answer.ok) {
      if (!stillWanted()) return;
      dispatch(navigationActions.setAssistTiles({ assistTiles: changeOrderOfItem(tiles, index, direction) }));
      // Colleagues may have moved others.
      void loadTiles(true);
      return;
    }
    if (isGone(answer) || isUncertain(answer)) announceTile();
    tellFailure(answer, `error occured: ${answer.data.error ?? ''}`);
  };
  return (
    <Screen dark headerTitle="Manage Community" onGoBack={() => navigateTo('FACILITY_PREFS_INDEX')} loading={busy}>
      <PageColumn>
        <MirunText role="heading" style={textStyles.section}>
          Assist Tiles
        </MirunText>
        <MirunText style={textStyles.body}>
          Tiles are in the order they appear on the TV. Press the up/down arrows to make adjustments.
        </MirunText>
        <MirunButton title="Create Assist Tile" imgName={appImages.add_circle} onPress={create} />
        {tiles.length ? null : <LoadState part load={load} failed="The assist tiles can’t be loaded." />}
        {tiles.map((item, index) => (
          <AssistTileItem
            key={item.assist_tile.assist_tile.id}
            item={workingTile(item.assist_tile, item.responses)}
            index={index}
            totalTiles={tiles.length}
            onSelectPress={openTile}
            onOrderChange={(...move) => void onOrderChange(...move)}
          />
        ))}
        <MirunText role="heading" style={textStyles.section}>
          Daily Reports
        </MirunText>
        <MirunButton
          title="Edit Report Parameters"
          kind="second"
          onPress={() => navigateTo('ASSIST_TILE_SEND_TO', { ctx: 'assist_daily_report' })}
        />
        <Card>
          <LabelDetailsField
            labelText="Report Time"
            linkTexts={[reportTimeText(facility?.assist_report_time)]}
            bottomSeparator
          />
          <LabelDetailsField labelText="Send To" linkTexts={recipientsText(facility ?? {})} />
        </Card>
        <AccessControl permission={{ module: 'Tels' }}>
          {tels.data ? (
            <TelsStatus connected={connected} onRefresh={() => void cover(tels.reload())} />
          ) : (
            <LoadState part load={tels} failed="The status of the TELS Integration can’t be loaded." />
          )}
        </AccessControl>
      </PageColumn>
    </Screen>
  );
}

interface ItemProps {
  item: WorkingAssistTile;
  index: number;
  totalTiles: number;
  onSelectPress: (item: WorkingAssistTile) => void;
  onOrderChange: (direction: 'up' | 'down', index: number, id: string) => void;
}

/** A tile: the arrows move it, anything else on its card opens it. */
const AssistTileItem = ({ item, index, totalTiles, onSelectPress, onOrderChange }: ItemProps) => (
  <Card rows>
    <View style={styles.item}>
      <View>
        {index > 0 ? (
          <RowIcon
            name="chevron-up"
            label={`Move ${item.label} up`}
            onPress={() => onOrderChange('up', index, item.id)}
          />
        ) : null}
        {index + 1 < totalTiles ? (
          <RowIcon
            name="chevron-down"
            label={`Move ${item.label} down`}
            onPress={() => onOrderChange('down', index, item.id)}
          />
        ) : null}
      </View>
      <MirunPressable
        role="button"
        accessibilityLabel={`Edit ${item.label}`}
        onPress={() => onSelectPress(item)}
        style={styles.open}
      >
        <View style={styles.texts}>
          <View style={styles.name}>
            <MirunText style={[textStyles.card, styles.label]}>{item.label}</MirunText>
            {item.type === 'Tels' ? (
              <MirunImage source={appImages.tels_logo} accessibilityLabel="TELS" style={styles.logo} />
            ) : null}
          </View>
          {item.subcategories?.map(({ id, response }) => (
            <MirunText key={id} style={textStyles.small}>
              {response}
            </MirunText>
          ))}
        </View>
        <MirunText style={textStyles.link}>{'Edit >'}</MirunText>
      </MirunPressable>
    </View>
  </Card>
);

interface DetailsProps {
  labelText: string;
  linkTexts: readonly string[];
  bottomSeparator?: boolean;
}

const LabelDetailsField = ({ labelText, linkTexts, bottomSeparator }: DetailsProps) => (
  <View>
    <MirunText style={textStyles.body}>{labelText}</MirunText>
    {linkTexts.map((text) => (
      <MirunText key={text} style={styles.value}>
        {text}
      </MirunText>
    ))}
    {bottomSeparator ? <ListItemSeparator style={styles.separator} /> : null}
  </View>
);

function TelsStatus({ connected, onRefresh }: { connected: boolean; onRefresh: () => void }) {
  const { showInfo } = useShowInfo();
  return (
    <>
      <View style={styles.name}>
        <MirunText role="heading" style={textStyles.section}>
          TELS Integration
        </MirunText>
        <InfoButton
          label="TELS Integration"
          size={20}
          onPress={() => showInfo('Users can choose to create Assist Tiles with or without TELS integration.')}
        />
      </View>
      <Card style={[styles.tels, connected ? null : styles.offline]}>
        <MirunText style={textStyles.body}>
          {'Status: '}
          <MirunText style={[textStyles.strong, { color: connected ? colors.winter_green_5 : colors.remote_3 }]}>
            {connected ? 'Online' : 'Offline'}
          </MirunText>
        </MirunText>
        {connected ? null : (
          <MirunText style={textStyles.body}>
            Something is wrong with TELS Integration. Please contact Mirun for help.
          </MirunText>
        )}
        <MirunButton title="Refresh" kind="second" onPress={onRefresh} />
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', minHeight: 64, paddingLeft: 4 },
  open: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, minHeight: 64 },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flexShrink: 1 },
  logo: { width: 50, height: 20 },
  value: { ...textStyles.section, color: colors.link_text },
  separator: { marginVertical: 10 },
  tels: { gap: 12 },
  offline: { borderColor: colors.magenta_5 },
});
