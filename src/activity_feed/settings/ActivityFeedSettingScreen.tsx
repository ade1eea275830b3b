/*
 * Lists the switches that the server describes for a room and saves each one when it is flipped.
 * `loadSettings` reads the descriptions first, as they name the switches, and then all their
 * values; the screen gets both or a failure. One map of values serves the rows and the settings
 * nested in them, and `item` ties an entry of that map to its control. The map changes only after
 * the server has accepted a change; after a failure everything is read again.
 */
import { Fragment, useState } from 'react';

import { appServerApi } from '@/core/api/appServerApi';
import { ask } from '@/core/dialogs/ask';
import { tellUncertain } from '@/core/dialogs/tell';
import type { ServerResponse } from '@/core/http/serverResponse';
import { useAnswer } from '@/core/http/useAnswer';
import { log } from '@/core/logging/log';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { MirunBulletText } from '@/ui/text/MirunBulletText';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunText } from '@/ui/widgets/MirunText';

import { useFeedRoom } from '../useFeedRoom';
import { MirunActivitySettingItem } from './MirunActivitySettingItem';
import { readSwitch, saveSwitch, VISION } from './roomSettings';

interface Setting {
  id: string;
  title: string;
  description?: string;
}

/**
 * The description of a row is a list of sections, while that of a nested setting is a single text,
 * hence the `Omit`.
 */
interface Row extends Omit<Setting, 'description'> {
  type?: string;
  badge?: boolean;
  info?: string;
  isZorvek?: boolean;
  description?: { title?: string; sub_desc?: string; sub_desc1?: string }[];
  settings?: Setting[];
}

interface Loaded {
  rows: Row[];
  /**
   * Keyed by switch id, for rows and nested settings together, so an id that occurs in both places
   * is one switch.
   */
  values: Readonly<Record<string, boolean>>;
}

/** Which switches a room has, and how they stand: one that can't be read must not pass for off. */
async function loadSettings(place: Parameters<typeof readSwitch>[1]): Promise<ServerResponse<Loaded>> {
  const texts = await appServerApi.getPrefsOptions<Row[]>('activiy_feed_settings');
  if (!texts.ok) return texts;
  // `VISION` is always read, even if no row names it, because its value decides whether nested
  // settings are shown. A row `a` with settings `b` and `c` gives `VISION`, `a`, `b`, `c`.
  const ids = [VISION, ...texts.data.flatMap(({ id, settings = [] }) => [id, ...settings.map((one) => one.id)])];
  // The set drops repeated ids, so each switch is read once; the reads run side by side.
  const values = await Promise.all([...new Set(ids)].map(async (id) => [id, await readSwitch(id, place)] as const));
  // Undefined means unread, false means off. One unread switch fails the whole load, even if the
  // others answered.
  if (values.some(([, value]) => value === undefined)) return { ok: false, reason: 'unanswered', data: {} };
  return { ok: true, status: 200, data: { rows: texts.data, values: Object.fromEntries(values) as Loaded['values'] } };
}

/** The switches of a room that belong to no single event. Each is saved as it is flipped. */
export function ActivityFeedSettingScreen() {
  const { facility_sub_room_id } = useRouteParams('ACTIVITY_FEED_SETTING_SCREEN');
  const { residentId, roomId, zorvek } = useFeedRoom(facility_sub_room_id);
  const place = { resident_id: residentId, facility_sub_room_id: roomId };
  const load = useAnswer(() => loadSettings(place), roomId);
  const [saving, setSaving] = useState(false);
  // Empty until loaded, so the page shows only the load state and no switch that looks off.
  const { rows = [], values = {} } = load.data ?? {};

  const save = async (id: string, enable: boolean) => {
    setSaving(true);
    const answer = await saveSwitch(id, enable, place);
    setSaving(false);
    // Replaces this one value and keeps the rest. Until then the control is still given the old
    // value, while the screen shows as loading.
    if (answer.ok) return load.update((before) => ({ ...before, values: { ...before.values, [id]: enable } }));
    log.error(`error setting ${id}`, answer.data);
    // When only the answer was lost, the camera looks, or no longer does, whatever the switch says.
    tellUncertain(answer);
    // Fetches the true state, since the request may have taken effect although its answer failed.
    void load.reload();
  };
  // Shared by rows and nested settings, so both are saved the same way. An id without a value
  // shows as off.
  const item = ({ id, title }: Pick<Setting, 'id' | 'title'>) => ({
    title,
    value: values[id] === true,
    onValueChange: (on: boolean) => void save(id, on),
  });

  return (
    <Screen headerTitle="VelmoraTV Vision" loading={saving}>
      <PageColumn>
        {load.data ? null : <LoadState load={load} failed="The settings can’t be loaded." />}
        {rows
          .filter(({ isZorvek }) => !isZorvek || zorvek)
          .map((row) => (
            <Card key={row.id} style={{ gap: 12 }}>
              <MirunActivitySettingItem
                {...item(row)}
                type={row.type}
                badge={row.badge}
                onInfoPress={() => void ask({ body: [row.info ?? ''] })}
              />
              <ListItemSeparator />
              {row.description?.map(({ title, sub_desc = '', sub_desc1 }, index) => (
                <Fragment key={index}>
                  <MirunText style={textStyles.card}>{title}</MirunText>
                  <MirunBulletText text={sub_desc} style={textStyles.body} />
                  {sub_desc1 ? <MirunText style={textStyles.body}>{sub_desc1}</MirunText> : null}
                </Fragment>
              ))}
              {values[VISION]
                ? row.settings?.map((setting) => (
                    <Fragment key={setting.id}>
                      <ListItemSeparator />
                      <MirunActivitySettingItem {...item(setting)} description={setting.description} />
                    </Fragment>
                  ))
                : null}
            </Card>
          ))}
      </PageColumn>
    </Screen>
  );
}
