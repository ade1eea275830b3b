/*
 * Lets a person open each kind of popup, menu and dialog from a button and see what came of it.
 * Popups and menus are called as functions: the page awaits their result and writes it into the
 * line of text at the top. Dialogs are instead mounted all the time, and one shared state decides
 * which of them is visible. The notices in the last group depend on neither and stay on the page.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ask, choose } from '@/core/dialogs/ask';
import type { ListPopupItem, popupAlert } from '@/core/records/dialogs';
import { MirunBottomSheet } from '@/ui/popups/MirunBottomSheet';
import { MirunGenericDialog } from '@/ui/popups/MirunGenericDialog';
import { MirunMiniModal } from '@/ui/popups/MirunMiniModal';
import { MirunPopup } from '@/ui/popups/MirunPopup';
import { NoticeDialog } from '@/ui/popups/NoticeDialog';
import { ProgressPopup } from '@/ui/popups/ProgressPopup';
import { StatusDialogWithIndicator } from '@/ui/popups/StatusDialogWithIndicator';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { Sample } from './Sample';

/**
 * Each key is both the button's title and its React key, and the buttons follow the order written
 * here. The entries differ in shape on purpose of display: some carry `version: 2`, others none,
 * and the status one has `statusVersion` and a duration of 3000 instead of buttons.
 */
const popups: Record<string, popupAlert> = {
  'A question': {
    version: 2,
    heading: 'Exit without saving?',
    body: ["The changes you've made will be lost."],
    submitTxt: 'Exit',
    cancelTxt: "Don't Exit",
  },
  'An error': {
    version: 2,
    type: 'error',
    heading: 'Error!!!',
    body: ['Resident status is inactive. Please contact admin.'],
    submitTxt: 'OK',
  },
  'Bullets, links, warnings': {
    version: 2,
    heading: 'Before you start',
    body: ['You need:•the remote•a phone on the same network', 'Nothing of this at hand?'],
    links: [null, { id: 'later', text: 'Do it later' }],
    warning: ['The TV will restart.'],
  },
  'An explanation': { body: ['Any changes to name will also be reflected on the TV.'], contactSupport: true },
  'An older question': {
    heading: 'Delete this reminder?',
    body: ['It will no longer show on the TV.'],
    submitTxt: 'Delete',
    cancelTxt: 'Cancel',
  },
  'A status': { statusVersion: true, heading: 'Search sent to the TV.', duration: 3000 },
};

/**
 * Only `name` is read back on this page, so choosing the last row just writes 'Log Out' as the
 * answer and signs nobody out here.
 */
const menu: ListPopupItem[] = [
  { id: 'announce', name: 'Make an Announcement', pic_key: 'announcement' },
  { id: 'manage', name: 'Manage Community', pic_key: 'community' },
  { id: 'language', name: 'Language', value: 'English', pic_key: 'globe' },
  { id: 'logout', name: 'Log Out', pic_key: 'logout', iconColor: 'remote_3', textColor: 'remote_3' },
];

/**
 * One value names the open dialog, so two of them can't be visible at once; undefined means that
 * none is.
 */
type Dialog = 'sheet' | 'notice' | 'details' | 'small' | 'waiting';

export function PopupsPage() {
  const [dialog, setDialog] = useState<Dialog>();
  const [answer, setAnswer] = useState('Nothing asked yet.');
  // Shared by all the dialogs that take a handler: it clears the state whichever of them is open.
  const close = () => setDialog(undefined);
  // Waits until `ask` settles, then reduces its result to two texts: a truthy one gives
  // 'Submitted.', anything else 'Cancelled or gone.'.
  const askFor = async (popup: popupAlert) => setAnswer((await ask(popup)) ? 'Submitted.' : 'Cancelled or gone.');
  // Called with no argument it passes on an undefined position; the second menu button gives top
  // 80 and right 24.
  const pick = async (position?: { top: number; right: number }) => {
    const row = await choose({ title: 'Maple Court', items: menu, position });
    // A missing row falls back to the fixed text. Choosing the third row shows 'Language', its
    // name, and not its value 'English'.
    setAnswer(row?.name ?? 'No row chosen.');
  };
  // The key is needed where the popups are mapped into an array, so titles must differ within that
  // group.
  const open = (title: string, onPress: () => void) => (
    <MirunButton key={title} title={title} kind="second" onPress={onPress} />
  );
  // The answer is a polite live region, so a screen reader can announce the new text without
  // interrupting what it is reading.
  return (
    <>
      <MirunText style={textStyles.strong} aria-live="polite">
        {answer}
      </MirunText>
      <Sample title="Popups">
        {Object.entries(popups).map(([title, popup]) => open(title, () => void askFor(popup)))}
      </Sample>
      <Sample title="Menus">
        {open('In the middle', () => void pick())}
        {open('Under its button', () => void pick({ top: 80, right: 24 }))}
      </Sample>
      <Sample title="Dialogs">
        {open('Sheet', () => setDialog('sheet'))}
        {open('Notice', () => setDialog('notice'))}
        {open('Details', () => setDialog('details'))}
        {open('Small window', () => setDialog('small'))}
        {open('Waiting', () => {
          // The waiting dialog gets no close handler below, so the timer is what ends it, after
          // 2000 ms.
          setDialog('waiting');
          setTimeout(close, 2000);
        })}
      </Sample>
      <Sample title="Notices that a screen places">
        <MirunPopup type="success" body={['Ann Lee was removed from the group.']} />
        <View style={{ height: 180 }}>
          <ProgressPopup visible type="success" bodyTxt="TV Power sent." />
          <ProgressPopup visible type="loading" bodyTxt="Finding the remote" containerStyle={{ bottom: 8 }} />
        </View>
      </Sample>

      <MirunBottomSheet
        isVisible={dialog === 'sheet'}
        onBackdropPress={close}
        accessibilityLabel="How do you want to call Ann Lee?"
      >
        <MirunText style={[textStyles.dialogHeading, { marginBottom: 16 }]}>How do you want to call Ann Lee?</MirunText>
        <View style={{ gap: 8 }}>
          <MirunButton title="Video Call" onPress={close} />
          <MirunButton title="AutoConnect" kind="second" onPress={close} />
          <MirunButton title="Cancel" kind="quiet" onPress={close} />
        </View>
      </MirunBottomSheet>
      <NoticeDialog
        isVisible={dialog === 'notice'}
        picture="error_warning_line"
        heading="The Console is offline"
        paragraphs={['Calls reach Ann Lee again when it is back.']}
        buttons={[{ title: 'OK', onPress: close }]}
        onClose={close}
      />
      <MirunGenericDialog
        isVisible={dialog === 'details'}
        onClose={close}
        title="Details"
        headings={['Sent', 'Read by']}
        msgs={['Today, 8:15 AM', 'Ann Lee']}
      />
      <MirunMiniModal
        isVisible={dialog === 'small'}
        onClose={close}
        headerText="Are you sure?"
        bodyText="Two residents will no longer get this reminder."
      >
        <MirunButton title="Remove" kind="danger" onPress={close} style={{ marginTop: 24 }} />
      </MirunMiniModal>
      <StatusDialogWithIndicator isVisible={dialog === 'waiting'} status="Turning TV On" />
    </>
  );
}
