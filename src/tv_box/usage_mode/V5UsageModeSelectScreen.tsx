/*
 * Offers the usage modes sent by the server as radio cards and saves the one that is kept. Three
 * values carry a choice: stored is what the resident has, chosen overlays it, and before remembers
 * the previous selection while a dialog asks for confirmation. The mode isn't saved until Save
 * Changes is pressed, and leaving with a different selection asks first. The passive option also
 * depends on the source devices and the microphone, and its own card shows what is wrong with the
 * devices.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { appServerApi } from '@/core/api/appServerApi';
import { USAGE_MODE } from '@/core/config/options';
import { useAnswer } from '@/core/http/useAnswer';
import type { UsageMode } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { useServerTexts } from '@/core/session/serverTexts';
import { fill } from '@/core/text/fill';
import { RadioRow } from '@/ui/fields/RadioRow';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { MirunTextV2 } from '@/ui/text/MirunTextV2';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { useSourceDevices } from '../shared/sourceDevices';
import { UsageModeChangedModal } from '../shared/UsageModeChangedModal';
import { useLeave } from './LeaveDialog';
import { useMicOff } from './microphones';
import { devicesOf, isV5PassiveConfigurable } from './preconditions.logic';
import { SourceDeviceList } from './SourceDeviceList';
import type { ModeProps } from './UsageModeSelectScreen';
import { useSaveMode } from './useSaveMode';

interface Line {
  /** Stands before the text. */
  list?: string;
  text?: string;
  /** While the mode can't be chosen. */
  text_not_avail?: string;
  text_bold?: string[];
  fully_func_features?: string[];
}
interface Option {
  id: UsageMode;
  label: string;
  heading?: string;
  sub_text?: Line[];
  about_button?: boolean;
}

/** Chooses how a resident with an older TV box uses the TV: with all of VelmoraTV, or as always. */
export function V5UsageModeSelectScreen({ resident, ctx }: ModeProps) {
  const { id: resident_id, name, room_id } = resident;
  // A resident without a mode counts as ALL, so picking ALL for them leaves Save Changes disabled.
  const stored = resident.usage_mode ?? USAGE_MODE.ALL;
  // Stays undefined until something is picked, so the selection follows the stored mode until
  // then.
  const [chosen, setChosen] = useState<UsageMode>();
  const selection = chosen ?? stored;
  /** The mode that was chosen before the one that is asked about. */
  const [before, setBefore] = useState<UsageMode>();
  const [explains, setExplains] = useState(false);
  // Ids and wording of the modes come from here; while they are missing the page has no radio
  // rows, and LoadState stands in for them.
  const options = useAnswer(() => appServerApi.getPrefsOptions<Option[]>('usage_mode_options'));
  const { texts: note } = useServerTexts<{ note?: string }>('usage_mode_note');
  const { texts: about } = useServerTexts<{ text?: string }[]>('more_about_passive');
  const devices = useSourceDevices(room_id);
  // Lets the checks below run before the devices arrive. The warning box also needs devices.data,
  // so an empty list that only means "not loaded" isn't reported as a missing device.
  const rooms = devices.data ?? [];
  const available = isV5PassiveConfigurable(rooms);
  const micOff = useMicOff(room_id);
  const { saving, save, dialog } = useSaveMode(resident_id, ctx);
  // Compares with the stored mode rather than asking whether something was touched: switching from
  // ALL to PASSIVE and back lets the user leave at once.
  const leave = useLeave(selection !== stored);
  // Takes effect at once and keeps the way back: from ALL, a press on PASSIVE sets before to ALL
  // and the selection to PASSIVE, and a filled before opens Switching. Keeping clears before;
  // cancelling puts its mode back into chosen as well. The setters don't change selection within
  // this render, so before gets the old mode.
  const choose = (mode: UsageMode) => {
    setBefore(selection);
    setChosen(mode);
  };
  return (
    <Screen dark loading={saving || devices.loading} headerTitle={`${name}'s Usage Mode`} onGoBack={leave.onGoBack}>
      <PageColumn>
        {options.data?.map((option) => {
          // The conditions below apply to PASSIVE alone; other options are never blocked.
          const isPassive = option.id === USAGE_MODE.PASSIVE;
          const lacksDevices = isPassive && !available;
          // A switched-off microphone disables the radio too, but only missing devices dim the
          // text, swap in text_not_avail and can open the warning box.
          const blocked = lacksDevices || (isPassive && micOff);
          return (
            <Card key={option.id} style={styles.option}>
              <RadioRow
                title={option.label}
                selected={option.id === selection}
                disabled={blocked}
                onPress={() => choose(option.id)}
              />
              {lacksDevices && devices.data ? (
                <View style={styles.trouble}>
                  {rooms.some((room) => devicesOf(room).length) ? (
                    <>
                      <MirunText style={textStyles.body}>
                        Passive Mode is only usable with 1 source device per Console.{' '}
                      </MirunText>
                      <TextButton title="Tell me more" onPress={() => setExplains(true)} />
                      <SourceDeviceList rooms={rooms} />
                    </>
                  ) : (
                    <MirunText style={textStyles.body}>Requires a source device.</MirunText>
                  )}
                </View>
              ) : null}
              {lacksDevices && devices.failed ? (
                <LoadState load={devices} part failed="The source devices can’t be loaded." />
              ) : null}
              {blocked ? <TextButton title="Refresh Page" onPress={() => void devices.reload()} /> : null}
              <View style={[styles.about, lacksDevices ? styles.faded : null]}>
                <MirunText style={textStyles.strong}>{option.heading}</MirunText>
                {option.sub_text?.map((line, index) => (
                  <Lines key={index} line={line} name={name} unavailable={lacksDevices} />
                ))}
              </View>
              {option.about_button ? (
                <MirunButton
                  title="More about Passive Mode"
                  kind="link"
                  onPress={() => navigateTo('MORE_ABOUT_PASSIVE_MODE_SCREEN', { resident_id, isZorvek: false })}
                />
              ) : null}
            </Card>
          );
        })}
        {options.data ? null : <LoadState load={options} failed="The Usage Modes can’t be loaded." />}
        <MirunText style={textStyles.body}>{note?.note}</MirunText>
        <MirunButton title="Save Changes" disabled={selection === stored} onPress={() => void save(selection)} />
      </PageColumn>
      <Switching
        mode={before && selection}
        name={name}
        onKeep={() => setBefore(undefined)}
        onCancel={() => {
          // Leaves chosen filled with the earlier mode; if that is the stored one, the selection
          // equals it again and Save Changes is disabled.
          setChosen(before);
          setBefore(undefined);
        }}
      />
      <NoticeDialog
        isVisible={explains}
        heading="Tell me more"
        paragraphs={about?.map(({ text }) => text)}
        buttons={[]}
        onClose={() => setExplains(false)}
        closeIcon
      />
      {leave.dialog}
      <UsageModeChangedModal {...dialog} />
    </Screen>
  );
}

/**
 * Prints a text and its features. With list "•", text "Works:" and features A and B the lines are
 * "Works:", "• A" and "• B"; without features the same text reads "• Works:". An empty text prints
 * no line of its own, even when list is filled.
 */
function Lines({ line, name, unavailable }: { line: Line; name: string; unavailable: boolean }) {
  const { list = '', text, text_not_avail, text_bold = [], fully_func_features = [] } = line;
  // The replacement wording wins only when the mode is unavailable and the server sent one;
  // otherwise the usual text stands.
  const words = fill((unavailable && text_not_avail) || text, { RESIDENT_NAME: name }, true);
  return (
    <>
      {words ? (
        <MirunTextV2 style={textStyles.body} toBold={text_bold}>
          {[fully_func_features.length ? '' : list, words].filter(Boolean).join(' ')}
        </MirunTextV2>
      ) : null}
      {fully_func_features.map((feature) => (
        <MirunText key={feature} style={textStyles.body}>
          {`${list} ${feature}`}
        </MirunText>
      ))}
    </>
  );
}

interface SwitchingProps {
  /** The mode that was just chosen. */
  mode: UsageMode | undefined;
  name: string;
  /**
   * Neither handler saves: keeping only closes the question and leaves the choice for Save
   * Changes.
   */
  onKeep: () => void;
  onCancel: () => void;
}

/** Says what changes with the mode before it is kept. */
function Switching({ mode, name, onKeep, onCancel }: SwitchingProps) {
  // Hooks must run in the same order on each render, so both texts are asked for whatever the
  // mode, and the choice between them is made below.
  const { texts: toPassive } = useServerTexts<Line[]>('switch_to_passive');
  const { texts: toAll } = useServerTexts<Line[]>('switch_to_all_features');
  const isAll = mode === USAGE_MODE.ALL;
  const target = isAll ? 'Interactive' : 'Passive';
  return (
    <NoticeDialog
      isVisible={mode !== undefined}
      heading={`Switch to ${target} Mode?`}
      paragraphs={(isAll ? toAll : toPassive)?.map(({ list, text }) =>
        [list, fill(text, { RESIDENT_NAME: name }, true)].filter(Boolean).join(' '),
      )}
      buttons={[
        { title: `Switch to ${target} Mode`, onPress: onKeep },
        { title: 'Cancel', kind: 'quiet', onPress: onCancel },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  option: { gap: 8 },
  trouble: { gap: 8, padding: 12, borderWidth: 1, borderRadius: 6, borderColor: colors.remote_3 },
  about: { gap: 8, marginLeft: 32 },
  faded: { opacity: 0.5 },
});
