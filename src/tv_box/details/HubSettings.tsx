import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { roomApi } from '@/core/api/roomApi';
import { useAnswer } from '@/core/http/useAnswer';
import { type Id, sameId } from '@/core/records/common';
import type { controlCenter } from '@/core/records/rooms';
import { isPassiveMode } from '@/core/records/tvBox';
import type { Cover } from '@/core/routes/useBusy';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { apmtSelector } from '@/core/store/room';
import { ccFwPermSelector } from '@/core/store/user';
import { getTimeZoneFromCommunity } from '@/core/time/community';
import { MirunDropdown } from '@/ui/fields/MirunDropdown';
import { MirunSwitch } from '@/ui/fields/MirunSwitch';
import { RadioRow } from '@/ui/fields/RadioRow';
import { FieldLabel } from '@/ui/forms/AppFormField';
import { useShowInfo } from '@/ui/forms/useShowInfo';
import { usePopup } from '@/ui/popups/usePopup';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { type HubValues, roomChoices } from './hub.logic';
import { editsOfHub, hubNow } from './saveHub';
import type { Place } from './useOpenBox';

interface Props {
  res_id: Id;
  room_id: Id;
  subRoom: Place;
  resSwitch: controlCenter;
  /** Told whether something differs from what is saved. */
  setDirty: (dirty: boolean) => void;
  cover: Cover;
}

const audioInputs = [
  { id: 'remote_mic', name: 'Use VelmoraTV remote mic for video calls' },
  { id: 'in_built_mic', name: 'Use Console mic for video calls' },
];
const backlights = (zone: string | undefined) => [
  { id: 'timed', name: `Off from 9:00 AM to 6:00 PM (${zone ?? ''})` },
  { id: 'on', name: 'Always on' },
  { id: 'off', name: 'Always off' },
];
const sleepTimers = [
  { id: '5', name: '5 Minutes' },
  { id: '15', name: '15 Minutes' },
  { id: '30', name: '30 minutes' },
  { id: '60', name: '1 hour' },
  { id: '120', name: '2 hours' },
  { id: '240', name: '4 hours' },
  { id: '-1', name: 'No sleep timer' },
];

const ABOUT_SLEEP =
  'If the TV is powered on from a system event such as an incoming video call or a Reminder and there is no interaction for the specified amount of time, the Console will show a prompt. If the prompt is ignored, the Console will automatically power the TV back off.';

/** What a TV box does in its room. All of it is sent at once, so it is known before anything can be changed. */
export function HubSettings(props: Props) {
  const { res_id, room_id, subRoom } = props;
  // After a move the form goes on with what it holds.
  const [start] = useState(subRoom.facility_sub_room.id);
  const settings = useAnswer(() => hubNow(res_id, start));
  const empty = useAnswer(() => roomApi.getEmptySubRooms({ room_id }), subRoom.facility_sub_room.id);
  if (!settings.data) return <LoadState load={settings} failed="The settings can’t be loaded." />;
  return <Form {...props} initial={settings.data} emptyRooms={empty.data?.facility_sub_rooms ?? []} />;
}

type FormProps = Props & { initial: HubValues; emptyRooms: Place['facility_sub_room'][] };

function Form({ res_id, room_id, subRoom, resSwitch, setDirty, cover, initial, emptyRooms }: FormProps) {
  const [values, setValues] = useState(initial);
  const own = subRoom.facility_sub_room;
  /** The room chosen for the box, and where it stood then: once the box has moved, whoever moved it, the choice is over. */
  const [choice, setChoice] = useState<{ from: Id; to: Id }>();
  const room = choice && sameId(choice.from, own.id) ? choice.to : own.id;
  const moves = !sameId(room, own.id);
  const [edits] = useState(() => editsOfHub(res_id, room_id, initial));
  const user = useAppSelector((state) => state.user);
  const has = (feature: string) => ccFwPermSelector(user, feature, resSwitch.build_version);
  const resident = useAppSelector((state) => residentSelector(state.resident, res_id));
  const places = useAppSelector(({ room }) => apmtSelector(room, room_id)?.facility_sub_room_switches) ?? [];
  const { showInfo } = useShowInfo();
  const { openSuccessfullySavedPopup } = usePopup();

  const occupied = places.map((place) => place.facility_sub_room);
  const change = (some: Partial<HubValues>) => setValues({ ...values, ...some });
  const changed = moves || edits.isChanged(values);
  useEffect(() => setDirty(changed), [changed, setDirty]);
  const handleSubmit = async () => {
    const rooms = [...occupied, ...emptyRooms, own];
    const box = { switch_id: subRoom.switch_ids[0] ?? resSwitch.id, place: own.id, rooms };
    const answer = await edits.save(box, room, values);
    if (answer.status === 422) setChoice(undefined);
    if (answer.ok) openSuccessfullySavedPopup();
  };
  const radios = (name: 'video_call_audio_input' | 'remote_backlight', label: string, rows: typeof audioInputs) => (
    <View role="radiogroup" accessibilityLabel={label}>
      {rows.map((row) => (
        <RadioRow
          key={row.id}
          title={row.name}
          selected={values[name] === row.id}
          onPress={() => change({ [name]: row.id })}
        />
      ))}
    </View>
  );
  return (
    <>
      {has('hub_sett_room_sel') ? (
        <Card>
          <FieldLabel label="Room Name" required />
          <MirunDropdown
            data={roomChoices(occupied.length ? occupied : [own], emptyRooms, own)}
            labelField="name"
            valueField="id"
            value={room}
            placeholder="Select"
            accessibilityLabel="Room Name"
            onChange={({ id }) => setChoice({ from: own.id, to: id })}
          />
        </Card>
      ) : null}
      <Section title="Video Calls">
        {has('hub_sett_vc_aud_inp') && !isPassiveMode(resident?.usage_mode) ? (
          <>
            <MirunText style={textStyles.strong}>Audio Input:</MirunText>
            {radios('video_call_audio_input', 'Audio Input', audioInputs)}
          </>
        ) : null}
        {has('hub_sett_vc_cam_beh') ? (
          <>
            <MirunText style={textStyles.strong}>Camera Behavior:</MirunText>
            <View style={styles.camera}>
              <MirunText style={[textStyles.body, styles.fill]}>
                Automatically turn on camera when video calls start. This setting does not impact AutoConnect video
                calls.
              </MirunText>
              <MirunSwitch
                value={values.video_call_turn_on_camera}
                accessibilityLabel="Automatically turn on camera"
                toggleSwitch={(video_call_turn_on_camera) => change({ video_call_turn_on_camera })}
              />
            </View>
            <TextButton
              title="More Info"
              onPress={() =>
                showInfo(
                  `If enabled, the Console camera will be turned on as soon as video calls are initiated. This means VelmoraTV will not ask ${resident?.name ?? ''} for consent to turn on the camera during calls.`,
                )
              }
            />
          </>
        ) : null}
      </Section>
      {has('hub_sett_rem_backlight') ? (
        <Section title="Remote Backlight">
          {radios('remote_backlight', 'Remote Backlight', backlights(getTimeZoneFromCommunity()))}
        </Section>
      ) : null}
      {has('hub_sett_sleep_timer') ? (
        <Section title="Sleep Timer Prompt">
          <View>
            <FieldLabel label="Timer:" />
            <MirunDropdown
              data={sleepTimers}
              labelField="name"
              valueField="id"
              value={values.sleep_timer}
              placeholder="Select"
              accessibilityLabel="Timer:"
              onChange={({ id }) => change({ sleep_timer: id })}
            />
          </View>
          <TextButton title="More Info" onPress={() => showInfo(ABOUT_SLEEP)} />
        </Section>
      ) : null}
      <MirunButton title="Save Changes" disabled={!changed} onPress={() => void cover(handleSubmit())} />
    </>
  );
}

const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <Card style={styles.section}>
    <MirunText role="heading" style={textStyles.card}>
      {title}
    </MirunText>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  section: { gap: 8 },
  camera: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  fill: { flex: 1 },
});
