/*
 * Edits a room's on/off settings on one page: photo events, the daily summary e-mail and sneeze
 * detection. `loadValues` merges the different server answers into one record of id to boolean.
 * What is shown is layered from `unset`, the stored values and the user's own turns, and a save
 * sends the ids whose shown value differs from the stored one. Headings, texts and the list of
 * switches come from the server.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { type Place, roomApi } from '@/core/api/roomApi';
import { ask } from '@/core/dialogs/ask';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { useBusy } from '@/core/routes/useBusy';
import { useServerTexts } from '@/core/session/serverTexts';
import { fill } from '@/core/text/fill';
import { usePopup } from '@/ui/popups/usePopup';
import { useOpenResidentName } from '@/ui/text/useOpenResidentName';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { InfoButton } from '@/ui/widgets/InfoButton';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';
import { MirunText } from '@/ui/widgets/MirunText';

import type { FeedRoom } from '../useFeedRoom';
import { differ, unchanged } from './choice.logic';
import { MirunActivitySettingItem } from './MirunActivitySettingItem';
import { allSaved, readSwitch, savePhotos, saveSwitch, SNEEZES, SUMMARY_MAIL } from './roomSettings';

interface Texts {
  settings?: {
    heading: string;
    head_info_modal_body?: string;
    options: {
      id: string;
      title: string;
      type?: string;
      badge?: boolean;
      description?: string;
      /**
       * An option without this is hidden. The two flags below narrow further: the first needs
       * `vision`, the second a room with `zorvek`.
       */
      show_setting?: boolean;
      VTV_vision_dependent?: boolean;
      isZorvek?: boolean;
    }[];
    sub_bottom_text?: string;
    bottom_text?: string;
  }[];
}

type Values = Readonly<Record<string, boolean>>;

/**
 * These ids are read and saved as photo settings, `others` through `readSwitch` and `saveSwitch`.
 * A new switch has to join one of the lists, or `loadValues` won't read it.
 */
const photographed = ['tv_on', 'user_entered_room'];
const others = [SUMMARY_MAIL, SNEEZES];
/** Photo switches that were never set are saved as off; `others` that couldn't be read only once the user turns them. */
const unset: Values = Object.fromEntries(photographed.map((id) => [id, false]));

async function loadValues(place: Place): Promise<ServerResponse<Values>> {
  const photos = await roomApi.getActivityFeedPicSettings(place);
  // Without the photo settings the whole page fails to load; another switch that can't be read is
  // merely left out.
  if (!photos.ok) return photos;
  const photographs = photos.data.data.filter(({ event_type }) => photographed.includes(event_type));
  const read = await Promise.all(others.map(async (id) => [id, await readSwitch(id, place)] as const));
  // An unreadable switch must stay absent rather than become false, or it would pass for a stored
  // answer.
  const known = read.filter((entry): entry is [string, boolean] => entry[1] !== undefined);
  const data = Object.fromEntries([...photographs.map((one) => [one.event_type, one.enable] as const), ...known]);
  return { ok: true, status: 200, data };
}

interface Props {
  room: FeedRoom;
  vision: boolean;
  /** Told whether there is something to lose. */
  setDirty: (dirty: boolean) => void;
}

/** Which events of a room are photographed, and what else it reports. */
export function RoomSwitches({ room: { residentId, roomId, zorvek }, vision, setDirty }: Props) {
  const place = { resident_id: residentId, facility_sub_room_id: roomId };
  const name = useOpenResidentName();
  const { openSuccessfullySavedPopup } = usePopup();
  const load = useAnswer(() => loadValues(place), roomId);
  const { texts, loading } = useServerTexts<Texts>('activity_feed_wellness_event_screenV2');
  const [turned, setTurned] = useState<Values>({});
  const { busy, cover } = useBusy();
  const stored = load.data ?? {};
  // Later layers win. With `tv_on: true` stored and `sneeze_detection` turned on, this gives
  // `tv_on: true`, `user_entered_room: false` and `sneeze_detection: true`.
  const values = { ...unset, ...stored, ...turned };
  // Compares only what the user turned, so `unset` alone doesn't enable the button, and a switch
  // turned back to its stored value is no change.
  const dirty = differ(turned, stored);
  useEffect(() => setDirty(dirty), [dirty, setDirty]);

  const save = async () => {
    // In the example above `tv_on` is skipped, while `user_entered_room` goes along because false
    // differs from undefined.
    const changes = Object.entries(values).filter(([id, enable]) => enable !== stored[id]);
    const requests = changes.map(([id, enable]) =>
      others.includes(id)
        ? saveSwitch(id, enable, place)
        : savePhotos(place, { event_type: id, enable, frequency: 'every_time' }),
    );
    const readAgain = () => {
      // Forgets the stored value of what was just sent, as a request that seems to have failed may
      // still have got through. Until the reload answers, these ids count as changed, and `turned`
      // keeps the user's choice.
      load.update((before) => unchanged(before, values));
      void load.reload();
    };
    const done = await cover(allSaved('picture settings.', requests, readAgain));
    if (!done) return;
    // Has to go with the clearing of `turned`: otherwise the switches would fall back to their old
    // stored values.
    load.update(() => values);
    setTurned({});
    openSuccessfullySavedPopup('none');
  };

  if (!load.data) return <LoadState load={load} failed="The settings can’t be loaded." />;
  return (
    <>
      {texts?.settings?.map(({ heading, head_info_modal_body = '', options, sub_bottom_text, bottom_text }) => (
        <View key={heading} style={{ gap: 12 }}>
          <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
            <MirunText style={textStyles.section}>{heading}</MirunText>
            <InfoButton size={20} label={heading} onPress={() => void ask({ body: [head_info_modal_body] })} />
          </View>
          {options
            .filter(
              ({ show_setting, VTV_vision_dependent, isZorvek }) =>
                show_setting && (!VTV_vision_dependent || vision) && (!isZorvek || zorvek),
            )
            .map(({ id, ...option }) => (
              <Card key={id}>
                <MirunActivitySettingItem
                  {...option}
                  value={values[id] === true}
                  onValueChange={(on) => setTurned({ ...turned, [id]: on })}
                />
              </Card>
            ))}
          {[sub_bottom_text, fill(bottom_text, { RESIDENT_NAME: name })].map((text, index) =>
            text ? (
              <MirunText key={index} style={textStyles.body}>
                {text}
              </MirunText>
            ) : null,
          )}
        </View>
      ))}
      <MirunButton title="Save Changes" disabled={!dirty} onPress={() => void save()} />
      {loading || busy ? <MirunLoadingView /> : null}
    </>
  );
}
