/*
 * Walks a user through getting a TV ready for a passive mode, in one of three views: an
 * explanation of the remote, a list of what is wrong, or a confirmation that all is in order.
 * Devices and microphone state are read by hooks, so the view switches by itself when a refresh
 * brings better answers. The explanation comes first and hides the other two until Continue is
 * pressed. Only plain passive is saved here; another mode moves on to the favorite screen. The
 * loading state and the dialog from useSaveMode belong to all three views.
 */
import { useNavigation } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { USAGE_MODE } from '@/core/config/options';
import type { LinkedResident, UsageMode } from '@/core/records/residents';
import type { sourceDevices } from '@/core/records/rooms';
import { navigateTo } from '@/core/routes/navigateTo';
import { useRouteParams } from '@/core/routes/useRouteParams';
import { useServerTexts } from '@/core/session/serverTexts';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { fill } from '@/core/text/fill';
import { outside } from '@/platform/outside';
import { PageColumn } from '@/ui/frames/PageColumn';
import { Screen } from '@/ui/frames/Screen';
import { appImages } from '@/ui/theme/appImages';
import { colors } from '@/ui/theme/colors';
import { textStyles } from '@/ui/theme/textStyles';
import { ContactSupport } from '@/ui/tv/ContactSupport';
import { HowToTurnOnMicDialog } from '@/ui/tv/HowToTurnOnMicDialog';
import { Card } from '@/ui/widgets/Card';
import { LoadState } from '@/ui/widgets/LoadState';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunImage } from '@/ui/widgets/MirunImage';
import { MirunText } from '@/ui/widgets/MirunText';
import { TextButton } from '@/ui/widgets/TextButton';

import { useSourceDevices } from '../shared/sourceDevices';
import { UsageModeChangedModal } from '../shared/UsageModeChangedModal';
import { fetchStateDoc, useMicOff, useRoomsWithMicOff } from './microphones';
import { devicesOf, isPassiveConfigurable, isSetTopBox, lacksOnlyDevices } from './preconditions.logic';
import { SourceDeviceList } from './SourceDeviceList';
import { useSaveMode } from './useSaveMode';
import type { ModeSection } from './ZorvekUsageModeSelectScreen';

interface Trouble {
  text?: string;
  desc?: string;
  howTo?: string;
  howToLink?: string;
}
type Texts = { [mode in UsageMode]?: string } & {
  heading?: string;
  description?: string;
  cc_mic_off?: string;
  cc_mic_off_desc?: string;
  how_turn_on_mic?: string;
  only_one_device?: Trouble;
  device_required?: Trouble;
  stb_required?: Trouble;
  refresh_desc?: string;
  configured?: string;
  original_rem_configured_desc?: string;
  configured_desc?: string;
  six_button_remote?: { heading?: string; desc?: string; list?: string; sub_desc?: string; remote_note?: string };
};

/** What has to be put right at the TV before a passive mode works; once it is, the mode is saved from here. */
export function PassiveModeNotConfiguredScreen() {
  const params = useRouteParams('PASSIVE_MODE_NOT_CONFIGURED_SCREEN');
  const { resident_id = '', usage_mode: mode = USAGE_MODE.PASSIVE } = params;
  // Without a ctx the screen behaves as in "edit"; "intro" empties the header and brings a Go Back
  // button into the page instead.
  const ctx = params.ctx ?? 'edit';
  const isIntro = ctx === 'intro';
  const { goBack } = useNavigation();
  const resident = useAppSelector((state) => residentSelector(state.resident, resident_id));
  // Kept from the first render, so it doesn't follow the store when the mode changes. Refresh Page
  // is disabled while it equals the mode asked for, except after a failed load of the devices,
  // which can then be tried again.
  const [stored] = useState(resident?.usage_mode);
  // Only the first value depends on the mode; once dismissed, the explanation doesn't return while
  // the screen stays mounted.
  const [explains, setExplains] = useState(mode === USAGE_MODE.SIX_BUTTON_PASSIVE_MODE);
  const { texts = {} as Texts } = useServerTexts<Texts>('cant_configure_passive');
  // Without a room id, or with "0", no request goes out and the answer is refused.
  const devices = useSourceDevices(resident?.room_id);
  const micOff = useMicOff(resident?.room_id);
  const { saving, save, dialog } = useSaveMode(resident_id, ctx);

  const named = (text: string | undefined) =>
    fill(text, { PASSIVE_REMOTE: texts[mode], RESIDENT_NAME: resident?.name });
  // Starts both requests without waiting: the view changes when the hooks deliver new values, not
  // when this returns.
  const refresh = () => {
    void devices.reload();
    void fetchStateDoc(resident?.room_id);
  };
  const back = isIntro ? <MirunButton title="Go Back" kind="quiet" onPress={goBack} /> : null;

  // Data that hasn't arrived counts as not ready, so the trouble view is what shows a failed
  // request. With the devices in order but the microphone off it is still false.
  const isReady = devices.data !== undefined && isPassiveConfigurable(devices.data, mode) && !micOff;
  const remote = texts.six_button_remote;
  let content: ReactNode;
  if (explains) {
    content = (
      <>
        <Heading text={remote?.heading} />
        {[remote?.desc, remote?.list, remote?.sub_desc].map((text) => (
          <MirunText key={text} style={textStyles.body}>
            {text}
          </MirunText>
        ))}
        <MirunImage source={appImages.six_button_remote} style={styles.remote} />
        <MirunText style={textStyles.body}>{remote?.remote_note}</MirunText>
        <MirunButton
          title="Continue"
          onPress={() => {
            // Asked afresh before the explanation goes, since things at the TV may have changed
            // while it was being read.
            refresh();
            setExplains(false);
          }}
        />
        {back}
      </>
    );
  } else if (isReady) {
    // Decides the text and the button: PASSIVE is saved at once, while another mode is only handed
    // on with ctx to the favorite screen and nothing is saved here.
    const isPassive = mode === USAGE_MODE.PASSIVE;
    content = (
      <>
        <MirunImage source={appImages.checkbox_circle_fill} tintColor={colors.winter_green_5} style={styles.check} />
        <Heading text={named(texts.configured)} />
        <MirunText style={textStyles.body}>
          {named(isPassive ? texts.original_rem_configured_desc : texts.configured_desc)}
        </MirunText>
        {isPassive ? (
          <MirunButton title={isIntro ? 'Configure' : 'Change Usage Mode'} onPress={() => void save(mode)} />
        ) : (
          <MirunButton
            title="Continue"
            onPress={() => navigateTo('USAGE_MODE_FAVORITE_SCREEN', { resident_id, usage_mode: mode, ctx })}
          />
        )}
        {back}
      </>
    );
  } else {
    // The microphone card doesn't depend on the devices, so both kinds of trouble can stand
    // together; the device cards need loaded data and give way to LoadState until then.
    content = (
      <>
        <Heading text={named(texts.heading)} />
        <MirunText style={textStyles.body}>{named(texts.description)}</MirunText>
        {micOff ? <MicrophoneOff texts={texts} resident={resident} /> : null}
        {devices.data ? (
          <DeviceTroubles texts={texts} rooms={devices.data} mode={mode} />
        ) : (
          <LoadState load={devices} part failed="The source devices can’t be loaded." />
        )}
        <MirunText style={textStyles.body}>{texts.refresh_desc}</MirunText>
        <MirunButton title="Refresh Page" disabled={stored === mode && !devices.failed} onPress={refresh} />
        {back}
        <ContactSupport needHelp />
      </>
    );
  }
  return (
    <Screen dark loading={saving || devices.loading} headerTitle={isIntro ? '' : 'Change Usage Mode'} goBack={!isIntro}>
      <PageColumn width="form">{content}</PageColumn>
      <UsageModeChangedModal {...dialog} />
    </Screen>
  );
}

const Heading = ({ text }: { text: string | undefined }) => (
  <MirunText role="heading" style={textStyles.dialogHeading}>
    {text}
  </MirunText>
);

interface TroubleProps {
  /** The room of the TV box. */
  place?: string;
  trouble?: Trouble;
  onHelp?: () => void;
  children?: ReactNode;
}

/** One thing that is in the way, and how to change it. */
const TroubleCard = ({ place, trouble, onHelp, children }: TroubleProps) => (
  <Card style={styles.card}>
    {place ? <MirunText style={textStyles.strong}>{`${place}:`}</MirunText> : null}
    <MirunText style={[textStyles.card, styles.warning]}>{trouble?.text}</MirunText>
    <MirunText style={textStyles.body}>{trouble?.desc}</MirunText>
    {trouble?.howTo && onHelp ? <TextButton title={trouble.howTo} onPress={onHelp} /> : null}
    {children}
  </Card>
);

/**
 * Shows the place that useRoomsWithMicOff gives and opens the instructions from within the card.
 * Part of the dialog's wording comes from the second entry of the mode sections, so it depends on
 * their order; without that entry the dialog gets undefined.
 */
function MicrophoneOff({ texts, resident }: { texts: Texts; resident: LinkedResident | undefined }) {
  const place = useRoomsWithMicOff(resident?.room_id);
  const { texts: sections } = useServerTexts<ModeSection[]>('zorvek_usage_mode_options');
  const [helps, setHelps] = useState(false);
  return (
    <TroubleCard
      place={place}
      trouble={{ text: texts.cc_mic_off, desc: texts.cc_mic_off_desc, howTo: texts.how_turn_on_mic }}
      onHelp={() => setHelps(true)}
    >
      <HowToTurnOnMicDialog
        isVisible={helps}
        residentName={resident?.name}
        usageModeInfo={sections?.[1]?.mic_on_modal_info}
        onPress={() => setHelps(false)}
        closeModal
        button_1_text="OK"
      />
    </TroubleCard>
  );
}

/**
 * Gives no handler for a missing or empty address, which makes TroubleCard drop the button instead
 * of showing one that does nothing.
 */
const openPage = (address: string | undefined) => (address ? () => void outside.openUrl(address) : undefined);

function DeviceTroubles({ texts, rooms, mode }: { texts: Texts; rooms: sourceDevices; mode: UsageMode }) {
  const { only_one_device: one, device_required: required, stb_required: box } = texts;
  // The every call is true for an empty list, so with nothing plugged in no box card appears. A
  // set-top box beside another kind of device gives true; for PASSIVE the kind of device doesn't
  // matter here.
  const needsBox = mode !== USAGE_MODE.PASSIVE && !rooms.flatMap(devicesOf).every(isSetTopBox);
  // Rooms with no device count as much as rooms with two: of the lengths 0, 1 and 2, the first and
  // the last are kept.
  const wrongCount = rooms.filter((room) => devicesOf(room).length !== 1);
  // Chooses between a card for each such room, named after it, and a single card with the whole
  // device list; the two never appear together.
  const onlyLacks = lacksOnlyDevices(rooms, mode);
  return (
    <>
      {onlyLacks
        ? wrongCount.map(({ facility_sub_room }, index) => (
            <TroubleCard
              key={index}
              place={facility_sub_room?.name}
              trouble={required}
              onHelp={openPage(one?.howToLink)}
            />
          ))
        : null}
      {wrongCount.length && !onlyLacks ? (
        <TroubleCard trouble={one} onHelp={openPage(one?.howToLink)}>
          <SourceDeviceList rooms={rooms} isWrong={(_, room) => room === 0} />
        </TroubleCard>
      ) : null}
      {needsBox ? (
        <TroubleCard trouble={box} onHelp={openPage(box?.howToLink)}>
          <SourceDeviceList rooms={rooms} isWrong={(device) => !isSetTopBox(device)} />
        </TroubleCard>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  warning: { color: colors.remote_3 },
  remote: { width: 112, height: 246, alignSelf: 'center' },
  check: { width: 64, height: 64, alignSelf: 'center' },
});
