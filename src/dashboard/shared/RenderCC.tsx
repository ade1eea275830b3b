/*
 * Lists the rooms of an apartment on a card, each with icons for the state of its TV box.
 * `RenderCC` reads the rooms from the store by `room_id`; each `BoxRow` then subscribes to its own
 * box through `iconsOf`. Pressing the icons calls the card's `onWarningPress`, whichever room they
 * belong to.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { type RootState, useAppSelector } from '@/core/store/appStore';
import { isBoxKnown, placesOutcome } from '@/core/store/outcomes';
import { ongoingCallSelector } from '@/core/store/resident';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { MirunPressable } from '@/ui/widgets/pressables';

import { type CardIcon, cardIcons } from './boxStatus.logic';
import { useNarrow } from './CardFrame';
import type { dashboardCard } from './cards.logic';

/**
 * Spoken for the icons, which carry no text. The `Record` type makes the compiler demand a meaning
 * for each `CardIcon`.
 */
const meanings: Record<CardIcon, string> = {
  no_wifi: 'Offline',
  tv_2: 'TV On',
  no_camera: 'Camera Disconnected',
  no_remote: 'Remote Disconnected',
  setting_red_v3: 'Console in setup',
  no_battery: 'Remote Battery Low',
  video_teal: 'On a Call',
  no_msp: 'Smart Plug',
};

interface Props {
  item: Pick<dashboardCard, 'room_id' | 'res_id'>;
  /** Fewer icons, as the filtered lists show them. */
  brief?: boolean;
  onWarningPress: () => void;
}

/** The rooms of an apartment with the state of the TV box in each. */
export const RenderCC = memo(function RenderCC({ item, brief, onWarningPress }: Props) {
  const places = useAppSelector(({ room }) => room.apmtSwitchesMap[item.room_id]?.facility_sub_room_switches);
  const outcome = useAppSelector(placesOutcome);
  // That there are no rooms is stated only once loading has succeeded; before that, or after a
  // failure, nothing is drawn.
  if (!places?.length) {
    return outcome === 'success' ? <MirunText style={textStyles.small}>No Control Centers Installed</MirunText> : null;
  }
  // Only the first switch of a room feeds its row, even if the room has several.
  return places.map(({ facility_sub_room: { id, name }, switch_ids }) => (
    <BoxRow
      key={id}
      name={name}
      switchId={switch_ids[0] ?? ''}
      residentId={item.res_id}
      brief={brief}
      onPress={onWarningPress}
    />
  ));
});

/** As one text, so that a row is drawn again only when its own icons change. */
const iconsOf = (state: RootState, switchId: Id, residentId: Id | undefined, brief?: boolean) => {
  // An unknown box shows just the room's name. Without this test its missing online entry would be
  // drawn as 'no_wifi'.
  if (!isBoxKnown(state, switchId)) return '';
  const { room, resident } = state;
  // Brief cards show no calls, so the selector is not asked there; a card without a resident has
  // no call to look up.
  const onCall = !brief && residentId !== undefined && ongoingCallSelector(resident, residentId);
  // A box that is online and on, with a working plug but no camera, gives 'tv_2,no_camera'.
  // Strings compare by value, while a new array would differ at each store update.
  return cardIcons(room.switchStateDocs[switchId], room.switchOnlineMap[switchId], onCall, brief).join();
};

interface RowProps {
  name: string;
  switchId: Id;
  residentId?: Id;
  brief?: boolean;
  onPress: () => void;
}

function BoxRow({ name, switchId, residentId, brief, onPress }: RowProps) {
  const phone = useNarrow();
  const icons = useAppSelector((state) => iconsOf(state, switchId, residentId, brief));
  // Splitting an empty text would give one empty name, hence the separate case. The cast holds
  // because the text was joined from `CardIcon` names, none of which contains a comma.
  const shown = icons ? (icons.split(',') as CardIcon[]) : [];
  return (
    <View style={styles.row}>
      <MirunText numberOfLines={1} style={[textStyles.small, styles.name, phone ? styles.wideName : null]}>
        {name}
      </MirunText>
      {shown.length ? (
        <MirunPressable
          style={[styles.icons, phone ? styles.iconsAtEnd : null]}
          onPress={onPress}
          testID={`boxIcons_${switchId}`}
          accessibilityLabel={[name, shown.map((icon) => meanings[icon]).join(', ')].filter(Boolean).join(': ')}
        >
          {shown.map((icon) => (
            <MirunImage key={icon} source={appImages[icon]} style={styles.icon} testID={`imgIcon_${icon}`} />
          ))}
        </MirunPressable>
      ) : null}
    </View>
  );
}

/**
 * The icons are 44 high with margins of -7 above and below, so they take up 30, the `minHeight` of
 * a row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 30 },
  name: { width: 140, paddingRight: 8, color: colors.gray_2 },
  wideName: { width: 'auto', flex: 1 },
  // Tall enough for a finger; the rows stay as close as their texts need.
  icons: { flexDirection: 'row', alignItems: 'center', gap: 16, minWidth: 44, height: 44, marginVertical: -7 },
  iconsAtEnd: { justifyContent: 'flex-end' },
  icon: { width: 22, height: 22 },
});
