/*
 * Checks the wording and the takeover button that limitTexts chooses for pairs of held and wanted
 * session types. Each row of the first table becomes a full SessionLimit, and the returned parts
 * are flattened into one string, so a row reads like the dialog from top to bottom. The second
 * table leaves the relative's name empty and looks at the statement alone.
 */
import { limitTexts, type Piece, type SessionLimit } from './sessionLimit.logic';

/**
 * Bold pieces count by their text only, so the tables don't show which words are bold. A missing
 * list gives an empty string.
 */
const plain = (pieces: Piece[] = []) =>
  pieces.map((piece) => (typeof piece === 'string' ? piece : piece.bold)).join(' ');

type Case = [held: string, wanted: string, disconnected: boolean, says: string, offers?: string];
// The row with drop_in ended by autoconnect expects the heading alone, because the ends table has
// no sentence for that pair. The row of empty types expects nothing at all.
it.each<Case>([
  [
    'video_call',
    'video_call',
    false,
    'Mom is on a video call. Mom is on a video call with Tom. Please try again later.',
  ],
  [
    'video_call',
    'auto_connect',
    true,
    'Video Call Ended Your video call ended because Tom started an AutoConnect video call.',
  ],
  [
    'drop_in',
    'drop_in',
    false,
    'A Drop In session is active. Tom is currently using Drop In. Only 1 Drop In session can be active at a time. Do you want to end the current Drop In session to start a new Drop In session?',
    'Start new Drop In session ',
  ],
  [
    'drop_in',
    'vantix',
    false,
    'A Drop In session is active. Tom is currently using Drop In. A Vantix and Drop In session cannot take place simultaneously. Do you want to end the current Drop In session to start a Vantix session?',
    'Start Vantix session',
  ],
  [
    'vantix',
    'vantix',
    false,
    'A Vantix session is active. Tom is currently using Vantix. Only 1 Vantix session can be active at a time. Do you want to end the current Vantix session to start a new one?',
    'Start new Vantix session',
  ],
  ['drop_in', 'autoconnect', true, 'Drop In session Ended'],
  ['vantix', 'drop_in', true, 'Vantix session Ended Your Vantix session ended because Tom started a Drop In session.'],
  [
    'drop_in',
    'entered_setup',
    true,
    'Drop In session Ended Your Drop In session ended because someone navigated to “Settings” on the TV. You can Drop In again once the TV is out of the Settings menu.',
  ],
  ['', '', false, ''],
])('%s against %s, ended: %s', (...[session1Type, session2Type, disconnected, says, offers]) => {
  const limit: SessionLimit = {
    session1Type,
    session2Type,
    disconnected,
    residentName: 'Mom',
    relativeName: 'Tom',
    canAutoConnect: false,
  };
  // An empty last piece in a call's statement leaves a trailing space, and joining then makes two
  // in a row; hence the trim and the replacing.
  const { heading, statement, note, question, takeOver } = limitTexts(limit);
  expect(
    [heading, plain(statement), plain(note), question].filter(Boolean).join(' ').trim().replaceAll('  ', ' '),
  ).toBe(says);
  // Rows without a fifth entry expect undefined, that is, no takeover button. The comparison is
  // exact, down to the space that ends 'Start new Drop In session '.
  expect(takeOver).toBe(offers);
});

it.each<[held: string, wanted: string, disconnected: boolean, says: string]>([
  ['drop_in', 'vantix', false, 'Someone is currently using Drop In.'],
  ['vantix', 'drop_in', true, 'Your Vantix session ended because someone started a Drop In session.'],
  ['autoconnect', 'drop_in', false, 'Mom is on a video call with someone.'],
])('staff behind %s against %s, ended: %s, are someone', (session1Type, session2Type, disconnected, says) => {
  // An empty name falls back to "Someone" where it opens the sentence and to "someone" further in.
  const names = { residentName: 'Mom', relativeName: '', canAutoConnect: false };
  expect(plain(limitTexts({ session1Type, session2Type, disconnected, ...names }).statement).trim()).toBe(says);
});
