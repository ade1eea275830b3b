/** A TV carries one live session at a time. */
export interface SessionLimit {
  /** The session that holds the TV; when the user's own session has ended, that one. */
  session1Type: string;
  /** What the user wanted to start; when the own session has ended, what ended it. */
  session2Type: string;
  /** The user's own session has ended. */
  disconnected: boolean;
  residentName: string;
  /** Who is behind the other session, empty for staff, who are nobody's relatives; for the TV's settings, the room. */
  relativeName: string;
  /** The user may start AutoConnect calls to the resident. */
  canAutoConnect: boolean;
}

export type Piece = string | { bold: string };
interface LimitTexts {
  heading?: string;
  statement?: Piece[];
  note?: Piece[];
  question?: string;
  /** The button that takes the TV over; without one there is only "OK". */
  takeOver?: string;
}

const views: Record<string, string | undefined> = { drop_in: 'Drop In', vantix: 'Vantix' };

/** What ended a live view of the user, by that view. Else the heading says enough. */
const ends: Record<string, Record<string, string | undefined> | undefined> = {
  drop_in: {
    video_call: 'started a video call.',
    drop_in: 'started a new Drop In session.',
    vantix: 'started a Vantix session.',
  },
  vantix: {
    autoconnect: 'started an AutoConnect video call.',
    vantix: 'started a new Vantix session.',
    video_call: 'started a video call.',
    drop_in: 'started a Drop In session.',
  },
};

/** Why a live view that holds the TV stands in the way, by that view and what the user wanted. */
const limits: Record<string, Record<string, string | undefined> | undefined> = {
  drop_in: {
    autoconnect: 'A video call and Drop In session cannot take place simultaneously.',
    video_call: 'A video call and Drop In session cannot take place simultaneously. Please try again later.',
    drop_in: 'Only 1 Drop In session can be active at a time.',
    vantix: 'A Vantix and Drop In session cannot take place simultaneously.',
  },
  vantix: {
    drop_in: 'A Drop In and Vantix session cannot take place simultaneously.',
    vantix: 'Only 1 Vantix session can be active at a time.',
  },
};

function ofCall({
  session1Type,
  session2Type: wanted,
  disconnected,
  residentName,
  relativeName,
}: SessionLimit): LimitTexts {
  const view = views[wanted];
  const other = relativeName || 'someone';
  const use = wanted === 'drop_in' ? 'Drop In' : 'use Vantix';
  return {
    heading: disconnected ? 'Video Call Ended' : `${residentName} is on a video call.`,
    statement: disconnected
      ? ['Your video call ended because', { bold: other }, 'started an AutoConnect video call.']
      : [
          `${residentName} is on a video call with`,
          { bold: `${other}.` },
          wanted === 'video_call' ? 'Please try again later.' : '',
        ],
    note: view ? [`You cannot ${use} while ${residentName} is on a video call. Please try again later.`] : undefined,
    question:
      session1Type === 'video_call' && wanted === 'autoconnect' && !disconnected
        ? 'Do you want to end the current call to start your AutoConnect video call?'
        : undefined,
  };
}

function ofView(
  view: string,
  { session1Type: own, session2Type: other, disconnected, relativeName }: SessionLimit,
): LimitTexts {
  if (!disconnected) {
    return {
      heading: `A ${view} session is active.`,
      statement: [{ bold: relativeName || 'Someone' }, `is currently using ${view}.`],
      note: limits[own]?.[other] ? [limits[own][other]] : undefined,
      question:
        own === 'drop_in' && other === 'autoconnect'
          ? 'Do you want to end the current Drop In session to start your AutoConnect video call?'
          : undefined,
    };
  }
  const heading = `${view} session Ended`;
  if (own === 'drop_in' && other === 'entered_setup') {
    return {
      heading,
      statement: ['Your Drop In session ended because someone navigated to “Settings” on the TV.'],
      note: ['You can Drop In again once the TV is out of the Settings menu.'],
    };
  }
  const end = ends[own]?.[other];
  const statement = end && [`Your ${view} session ended because`, { bold: relativeName || 'someone' }, end];
  return { heading, statement: statement || undefined };
}

const ofSettings = ({ relativeName: room }: SessionLimit): LimitTexts => ({
  heading: 'Drop In is not available.',
  statement: ['The', room, 'TV is currently on the settings screen and therefore Dropping In is not possible.'],
  note: [
    'To use Drop In,',
    { bold: 'please first switch the TV away from settings.' },
    'You can do so through Vantix.',
  ],
});

function textsOf(limit: SessionLimit): LimitTexts {
  const { session1Type, session2Type } = limit;
  if (session1Type === 'video_call' || session1Type === 'autoconnect') return ofCall(limit);
  if (session1Type === 'setup') return session2Type === 'drop_in' ? ofSettings(limit) : {};
  const view = views[session1Type];
  return view ? ofView(view, limit) : {};
}

/** What the dialog about it says and offers. */
export function limitTexts(limit: SessionLimit): LimitTexts {
  const { session1Type: held, session2Type: wanted, disconnected, residentName, canAutoConnect } = limit;
  const texts = textsOf(limit);
  const [current, next] = [views[held], views[wanted]];
  if (current && next && !disconnected) {
    const another = held === wanted;
    const wish = !another ? `a ${next} session` : wanted === 'vantix' ? 'a new one' : 'a new Drop In session';
    return {
      ...texts,
      question: `Do you want to end the current ${current} session to start ${wish}?`,
      takeOver: wanted === 'drop_in' ? 'Start new Drop In session ' : `Start ${another ? 'new ' : ''}Vantix session`,
    };
  }
  const mayCall = canAutoConnect && held !== 'setup' && wanted !== 'entered_setup';
  return {
    ...texts,
    question: mayCall
      ? `If you need to get through to ${residentName} now, you can start an AutoConnect video call.`
      : texts.question,
    takeOver: wanted === 'autoconnect' && !disconnected ? 'Start AutoConnect' : undefined,
  };
}
