import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAllowed } from '@/core/access/AccessControl';
import { residentApi } from '@/core/api/residentApi';
import { roomApi } from '@/core/api/roomApi';
import { tellFailure } from '@/core/dialogs/tell';
import { isOn } from '@/core/forms/isOn';
import { isUncertain, type ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import type { RemoteConfiguration, Room } from '@/core/records/rooms';
import type { Cover } from '@/core/routes/useBusy';
import { dispatch } from '@/core/store/access';
import { residentActions } from '@/core/store/resident';
import { roomActions } from '@/core/store/room';
import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import { RadioRow } from '@/ui/fields/RadioRow';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import type { Sources } from './overview.logic';
import type { Scope } from './scope';

const modes = [
  { standard: true, name: 'Standard CH Up/Down', description: 'Channel Up/Down cycles through all TV channels.' },
  {
    standard: false,
    name: 'Favorites Only CH Up/Down',
    description: 'Channel Up/Down cycles through TV Favorites only.',
  },
];

const FAVOURITES_ONLY =
  'Set how you want the channel up and channel down buttons to function on Grandma’s VelmoraTV remote. • To turn on Favorites Only CH Up/Down, there must be 1 or more TV Favorite. • If Favorites Only CH Up/Down is turned on AND there’s only 1 TV Favorite, the channel up and channel down buttons will do nothing.';

interface Props {
  scope: Scope;
  sources: Sources;
  hasChannels: boolean;
  cover: Cover;
}

type Settings = { standard: boolean; guideTv: boolean; guideRoku: boolean };

const settingsOf = (record: RemoteConfiguration): Settings => ({
  standard: !['false', '0'].includes(String(record.remote_configuration_standard)),
  guideTv: isOn(record.guide_button),
  guideRoku: isOn(record.guide_button_roku),
});

const loadRecord = ({ room, residentId = '' }: Scope): Promise<ServerResponse<RemoteConfiguration & Partial<Room>>> =>
  room ? roomApi.roomDetails(room.id) : residentApi.getInfo(residentId);

async function loadSettings(scope: Scope): Promise<ServerResponse<Settings>> {
  const now = await loadRecord(scope);
  return now.ok ? { ok: true, data: settingsOf(now.data) } : now;
}

/** All of it goes at once; what the user hasn't changed goes as it is now, since others may have changed it. */
async function saveSettings(scope: Scope, changes: Partial<Settings>): Promise<ServerResponse<Settings>> {
  const { room, residentId = '', communityId: facility_id } = scope;
  const now = await loadRecord(scope);
  if (!now.ok) return { ...now, reason: 'notSent' };
  const settings = { ...settingsOf(now.data), ...changes };
  const fields = {
    remote_configuration_standard: settings.standard,
    guide_button: settings.guideTv,
    guide_button_roku: settings.guideRoku,
  };
  const answer = await (room
    ? roomApi.updateRoom({ facility_id, room_id: room.id, number: now.data.number, ...fields }, true)
    : residentApi.setFavoriteConfig({ facility_id, resident_id: residentId, ...fields }));
  if (!answer.ok) return answer;
  if (room) dispatch(roomActions.patchApmts({ id: room.id, data: fields }));
  else dispatch(residentActions.patchResident({ id: residentId, data: fields }));
  return { ok: true, data: settings };
}

/** What the remote's channel and guide keys do. All of it is sent at once, so nothing is shown before it is known. */
export function RemoteConfigurationBlock(props: Props) {
  const allowed = useAllowed(props.scope.room ? { role: 'apt_remote_config' } : null);
  const record = useAnswer(() => loadRecord(props.scope));
  if (!allowed) return null;
  return (
    <View style={styles.block}>
      <MirunText role="heading" style={textStyles.section}>
        Remote Configuration
      </MirunText>
      {record.data ? (
        <Controls {...props} start={settingsOf(record.data)} />
      ) : (
        <LoadState load={record} part failed="The Remote Configuration can’t be loaded." />
      )}
    </View>
  );
}

function Controls({ scope, sources, hasChannels, cover, start }: Props & { start: Settings }) {
  const { room, resident } = scope;
  const [settings, setSettings] = useState(start);
  const { showInfo } = useShowInfo();

  const save = async (changes: Partial<Settings>) => {
    const answer = await saveSettings(scope, changes);
    if (!answer.ok) tellFailure(answer, `Could not update remote config : ${answer.data.error ?? ''}`);
    const held = isUncertain(answer) ? await loadSettings(scope) : answer;
    if (held.ok) setSettings(held.data);
    else if (!isUncertain(answer)) setSettings(settings);
  };
  const change = (changes: Partial<Settings>) => {
    setSettings({ ...settings, ...changes });
    void cover(save(changes));
  };

  const subject = (room ? room.number || room.display_name : resident?.name) ?? '';
  const guide = (what: string, source: string) =>
    `${subject}’s ${what} are shown when the “Guide” button is pressed on the VelmoraTV remote and the current source device is ${source}.`;
  return (
    <>
      {sources.noBox ? null : (
        <>
          <MirunText style={textStyles.strong}>Standard CH Up/Down</MirunText>
          <Card role="radiogroup" accessibilityLabel="Standard CH Up/Down">
            {modes.map(({ standard, name, description }) => (
              <View key={name}>
                <RadioRow
                  title={name}
                  description={description}
                  selected={settings.standard === standard}
                  disabled={!standard && !hasChannels}
                  onPress={() => change({ standard })}
                />
                {standard ? null : (
                  <TextButton title="More Info" onPress={() => showInfo(FAVOURITES_ONLY)} style={styles.info} />
                )}
              </View>
            ))}
          </Card>
          <GuideCard
            title="Guide button displays TV Favorites"
            text={guide('TV Favorites', sources.boxName)}
            value={settings.guideTv}
            onChange={(guideTv) => change({ guideTv })}
          />
        </>
      )}
      {sources.noRoku ? null : (
        <GuideCard
          title="Guide button displays Roku Favorites"
          text={guide('Roku Favorites', 'Roku')}
          value={settings.guideRoku}
          onChange={(guideRoku) => change({ guideRoku })}
        />
      )}
    </>
  );
}

interface GuideProps {
  title: string;
  text: string;
  value: boolean;
  onChange: (on: boolean) => void;
}

const GuideCard = ({ title, text, value, onChange }: GuideProps) => (
  <Card style={styles.guide}>
    <View style={styles.words}>
      <MirunText style={textStyles.strong}>{title}</MirunText>
      <MirunText style={textStyles.small}>{text}</MirunText>
    </View>
    <MirunSwitch value={value} toggleSwitch={onChange} accessibilityLabel={title} />
  </Card>
);

const styles = StyleSheet.create({
  block: { gap: 12 },
  info: { marginLeft: 32 },
  guide: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1, gap: 4 },
});
