/*
 * Lets someone pick one usage mode for a resident and either saves it or leads to the screen that
 * must come first. The server supplies the sections and their options, the resident's config
 * decides which of these are offered, and one selection is shared by all sections. Pressing the
 * main button combines the store's microphone state with the loaded devices into a single verdict,
 * and nextStep turns that and the mode into a save or a navigation. The same screen serves the
 * intro and later edits, which differ in heading, buttons and the ctx passed on.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { appServerApi } from '@/core/api/appServerApi';
import { dashboardApi } from '@/core/api/dashboardApi';
import { USAGE_MODE } from '@/core/config/options';
import { isOn } from '@/core/forms/isOn';
import { useAnswer } from '@/core/http/useAnswer';
import type { UsageMode } from '@/core/records/residents';
import { navigateTo } from '@/core/routes/navigateTo';
import { useServerTexts } from '@/core/session/serverTexts';
import { fill } from '@/core/text/fill';
import { outside } from '@/platform/outside';
import { RadioRow } from '@/ui/fields/RadioRow';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { type ServerLine, ServerLines } from '@/ui/text/ServerLines';
import { appImages, type ImageName } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import type { MicHelp } from '@/ui/tv/HowToTurnOnMicDialog';
import { Card } from '@/ui/widgets/Card';
import { Chip } from '@/ui/widgets/Chip';
import { ListItemSeparator } from '@/ui/widgets/ListItemSeparator';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { useSourceDevices } from '../shared/sourceDevices';
import { UsageModeChangedModal } from '../shared/UsageModeChangedModal';
import { useLeave } from './LeaveDialog';
import { fetchStateDoc, useMicOff } from './microphones';
import { isPassiveConfigurable, nextStep } from './preconditions.logic';
import type { ModeProps } from './UsageModeSelectScreen';
import { useSaveMode } from './useSaveMode';

interface Option {
  /**
   * Serves as the React key, as the value handed to onSelect and as what is compared with the
   * selection, so it must be unique within its section.
   */
  id: UsageMode;
  label: string;
  /** Offered only to residents who have this flag. */
  resConfig?: string;
  /**
   * Text of a chip that is drawn only during the intro.
   */
  most_popular?: string;
  /**
   * Lines marked buy_remote are filtered out before drawing.
   */
  sub_text?: (ServerLine & { buy_remote?: boolean })[];
  /**
   * The button appears only when text is present; a link alone shows nothing.
   */
  tell_more?: { text?: string; link?: string };
  /**
   * A key of appImages. A name that is not in there draws no picture, so the server may send one
   * this app doesn't have.
   */
  image?: string;
}
export interface ModeSection {
  /**
   * Decides more than the key: the section whose id equals USAGE_MODE.PASSIVE loses its options
   * where both kinds of box stand together.
   */
  id: string;
  /**
   * Without it the description, sub_desc and sub_text are left out too, and the radio group has no
   * label.
   */
  heading?: string;
  description?: string;
  sub_desc?: string;
  sub_text?: string[];
  /** In place of the options where older boxes stand beside newer ones. */
  v5AndZorvek?: { heading?: string; sub_text?: ServerLine[] };
  mode?: Option[];
  mic_on_modal_info?: MicHelp;
}

/** Chooses how a resident with a newer TV box uses the TV. */
export function ZorvekUsageModeSelectScreen({ resident, ctx, zorvekAndV5 }: ModeProps & { zorvekAndV5: boolean }) {
  const { id: resident_id, name, room_id } = resident;
  const isIntro = ctx === 'intro';
  const stored = resident.usage_mode;
  const { goBack } = useNavigation();
  // Holds only what was tapped here. Until then the selection follows the resident's stored mode,
  // even if that changes while the screen is open.
  const [chosen, setChosen] = useState<UsageMode>();
  // A resident without a stored mode sees ALL selected. That still differs from the undefined
  // stored value, so the change button is enabled and ALL can be saved explicitly.
  const selection = chosen ?? stored ?? USAGE_MODE.ALL;
  const options = useAnswer(() => appServerApi.getPrefsOptions<ModeSection[]>('zorvek_usage_mode_options'));
  const { texts: note } = useServerTexts<{ heading?: string; note?: string }>('usage_mode_note');
  const config = useAnswer(() => dashboardApi.getResidentConfig(resident_id));
  const devices = useSourceDevices(room_id);
  const micOff = useMicOff(room_id);
  const { saving, save, dialog } = useSaveMode(resident_id, ctx);
  // Told whether the selection differs from what is stored; it supplies both the header's back
  // handler and the dialog rendered below.
  const leave = useLeave(selection !== stored);

  const proceed = () => {
    // Not awaited: the verdict below uses the microphone state of the last render. The answer goes
    // to the store, from which useMicOff and useRoomsWithMicOff read.
    void fetchStateDoc(room_id);
    // A mode is right only for devices that are known.
    const isFit = !micOff && devices.data !== undefined && isPassiveConfigurable(devices.data, selection);
    // With isFit false, ALL still gives 'save' and every other mode gives 'notConfigured'. For
    // example, PASSIVE with one device at each box and no microphone off gives 'save', but with
    // two devices at one box it gives 'notConfigured'.
    const step = nextStep(selection, isFit);
    // Any ctx other than 'intro' is passed on as 'edit', including a missing one.
    const params = { resident_id, usage_mode: selection, ctx: isIntro ? ('intro' as const) : ('edit' as const) };
    // Saving stays on this screen and opens the modal through dialog; the other two steps carry
    // the unsaved mode along in params.
    if (step === 'save') void save(selection);
    else navigateTo(step === 'favorites' ? 'USAGE_MODE_FAVORITE_SCREEN' : 'PASSIVE_MODE_NOT_CONFIGURED_SCREEN', params);
  };
  // Outside the intro, no button calls proceed where both kinds of box are present; the intro
  // keeps its Configure button in either case.
  return (
    <Screen
      dark
      loading={saving || devices.loading}
      headerTitle={`${name}'s Usage Mode`}
      onGoBack={leave.onGoBack}
      {...(isIntro && { type: 'dashboard', showEllipseSetting: true })}
    >
      <PageColumn>
        {isIntro && note?.heading ? (
          <MirunText role="heading" style={textStyles.dialogHeading}>
            {fill(note.heading, { RESIDENT_NAME: name })}
          </MirunText>
        ) : null}
        {options.data?.map((section) => (
          <Section
            key={section.id}
            section={section}
            name={name}
            mixed={zorvekAndV5}
            isIntro={isIntro}
            has={(flag) => isOn(config.data?.[flag])}
            selection={selection}
            onSelect={setChosen}
          />
        ))}
        {options.data ? null : <LoadState load={options} failed="The Usage Modes can’t be loaded." />}
        {zorvekAndV5 || !note?.note ? null : <MirunText style={textStyles.body}>{note.note}</MirunText>}
        {isIntro ? (
          <>
            <MirunButton title="Configure" onPress={proceed} />
            <MirunButton title="Go Back" kind="quiet" onPress={goBack} />
          </>
        ) : zorvekAndV5 ? null : (
          <MirunButton title="Change Usage Mode" disabled={selection === stored} onPress={proceed} />
        )}
        <ContactSupport needHelp />
      </PageColumn>
      {leave.dialog}
      <UsageModeChangedModal {...dialog} />
    </Screen>
  );
}

interface SectionProps {
  section: ModeSection;
  name: string;
  mixed: boolean;
  isIntro: boolean;
  /**
   * Answers for the resident's config, which may still be loading; the flag's value is undefined
   * until then.
   */
  has: (flag: string) => boolean;
  /**
   * Common to all sections, so choosing in one group clears the mark in another although each
   * draws its own radiogroup.
   */
  selection: UsageMode;
  onSelect: (mode: UsageMode) => void;
}

function Section({ section, name, mixed, isIntro, has, selection, onSelect }: SectionProps) {
  const { id, heading, description, sub_desc, sub_text, v5AndZorvek } = section;
  if (mixed && id === USAGE_MODE.PASSIVE) {
    return (
      <Card style={styles.section}>
        <MirunText role="heading" style={textStyles.card}>
          {v5AndZorvek?.heading}
        </MirunText>
        <ServerLines lines={v5AndZorvek?.sub_text} name={name} />
      </Card>
    );
  }
  // An option without resConfig is offered to everyone. A section without mode gives an empty list
  // and so shows only its texts.
  const options = section.mode?.filter(({ resConfig }) => !resConfig || has(resConfig)) ?? [];
  return (
    <Card style={styles.section}>
      {heading ? (
        <>
          <MirunText role="heading" style={textStyles.card}>
            {heading}
          </MirunText>
          <ServerLines
            lines={[description, sub_desc, ...(sub_text ?? [])].flatMap((text) => (text ? [{ text }] : []))}
            name={name}
          />
          <ListItemSeparator />
        </>
      ) : null}
      <View role="radiogroup" accessibilityLabel={heading} style={styles.section}>
        {options.map((option, index) => (
          <View key={option.id} style={styles.section}>
            {index ? <ListItemSeparator /> : null}
            <View style={styles.option}>
              <View style={styles.words}>
                <RadioRow title={option.label} selected={option.id === selection} onPress={() => onSelect(option.id)} />
                <View style={styles.about}>
                  {isIntro && option.most_popular ? <Chip text={option.most_popular} color="teal_8" /> : null}
                  <ServerLines lines={option.sub_text?.filter(({ buy_remote }) => !buy_remote)} name={name} />
                  {option.tell_more?.text ? (
                    <TextButton
                      title={option.tell_more.text}
                      onPress={() => void outside.openUrl(option.tell_more?.link ?? '')}
                    />
                  ) : null}
                </View>
              </View>
              {option.image && option.image in appImages ? (
                <MirunImage source={appImages[option.image as ImageName]} style={styles.picture} />
              ) : null}
            </View>
          </View>
        ))}
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  option: { flexDirection: 'row', gap: 12 },
  words: { flex: 1 },
  about: { gap: 12, marginLeft: 32 },
  picture: { width: 56, height: 223 },
});
