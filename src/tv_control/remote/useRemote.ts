/*
 * Gives the screen one object that knows the TV's power, tells which keys the box has, and sends
 * key presses and search texts. All sending goes through `command`, which also gives the haptic
 * tap and calls `onUse`. Home and power have flows of their own: home may ask first, and power
 * keeps a progress message until the TV's status changes or time runs out. The `open` flag keeps
 * late answers from acting once the screen is gone.
 */
import { useEffect, useRef, useState } from 'react';

import { boxCommandApi } from '@/core/api/boxCommandApi';
import { messageService } from '@/core/bus/messageService';
import { ask } from '@/core/dialogs/ask';
import { tellFailure } from '@/core/dialogs/tell';
import { log } from '@/core/logging/log';
import type { Id } from '@/core/records/common';
import { isPassiveMode } from '@/core/records/tvBox';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { residentSelector } from '@/core/store/resident';
import { switchStateSelector } from '@/core/store/room';
import { ccFwPermSelector, userActions } from '@/core/store/user';
import { haptics } from '@/platform/haptics';

import { type tvPowerStatus, useTvPowerStatus } from '../shared/tvPowerStatus';
import { type controlOp, type KeyName, keys, type RemoteKey } from './keys';

/**
 * Milliseconds a power message may stay: the short time when the status was unknown, the long one
 * as the limit when a change can be awaited.
 */
const SENT = 2000;
const TURNS = 30_000;

/** What the TV does after the power key, until it says so itself or nothing came of it. */
function usePowerProgress(power: tvPowerStatus) {
  const [progress, setProgress] = useState<{ text: string; from: tvPowerStatus }>();
  // Ends the message as soon as the status has really turned. From 'Off', a passing 'Unknown'
  // keeps it and 'On' clears it. Setting state while rendering makes React render again at once,
  // and the condition is then false, so it can't loop.
  if (progress && progress.from !== 'Unknown' && power !== 'Unknown' && power !== progress.from) setProgress(undefined);
  useEffect(() => {
    if (!progress) return undefined;
    const timer = setTimeout(() => setProgress(undefined), progress.from === 'Unknown' ? SENT : TURNS);
    return () => clearTimeout(timer);
  }, [progress]);
  return {
    text: progress?.text,
    /** The TV's state was unknown: nobody can wait for the new one. */
    isSent: progress?.from === 'Unknown',
    // The text names the opposite of the present state, since the key toggles. Each call makes a
    // new object, which restarts the timer in the effect.
    begin: () =>
      setProgress({
        text: { On: 'Turning TV Off', Off: 'Turning TV On', Unknown: 'TV Power sent.' }[power],
        from: power,
      }),
    end: () => setProgress(undefined),
  };
}

interface Box {
  ccId: Id;
  isZorvek: boolean;
  residentId?: Id;
}

/** The remote of a TV box. Keys say nothing when they fail: one sees it on the TV. */
export function useRemote({ ccId, isZorvek, residentId }: Box, onUse: () => void) {
  const power = useTvPowerStatus(ccId);
  const doc = useAppSelector(({ room }) => switchStateSelector(room, ccId));
  const user = useAppSelector((state) => state.user);
  const resident = useAppSelector((state) => residentSelector(state.resident, residentId));
  const progress = usePowerProgress(power);
  // Set again in the effect, not just here, because React's Strict Mode runs the cleanup and the
  // effect once more on the same ref.
  const open = useRef(true);
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);

  const command = (name: 'control' | 'search', data: object) => {
    haptics.tap();
    log.debug('Vantix', name, data);
    onUse();
    return boxCommandApi.sendCommand({ command: name, data }, ccId);
  };
  const sendCommand = (op: controlOp) => command('control', { op, is_long_press: false });

  async function pressHome() {
    // 'Unknown' asks as well as 'Off'. Other boxes never ask.
    if (isZorvek && power !== 'On') {
      const answer = await ask({
        id: 'turn_on_tv',
        version: 2,
        heading: 'Turn on the TV?',
        body: ['Pressing “V” may turn on the TV. Are you sure you want to continue.'],
        submitTxt: 'Continue',
        cancelTxt: 'Cancel',
      });
      // The dialog can outlive the screen, so a late "Continue" must not send anything.
      if (!answer || !open.current) return;
    }
    // Three cases: a box that isn't Zorvek gets 'Mirun' alone, a Zorvek box gets 'Mirun' and then
    // 'active_source', and a Zorvek box whose resident is in passive mode gets 'active_source'
    // alone. Neither call waits for its answer.
    if (!isZorvek || !isPassiveMode(resident?.usage_mode)) void sendCommand('Mirun');
    if (isZorvek) void sendCommand('active_source');
  }

  async function pressPower() {
    // Shown before the command is sent, so the key is disabled at once. A failed command takes the
    // message away without waiting for the timer.
    progress.begin();
    const { ok } = await sendCommand('Power');
    if (!ok) progress.end();
  }

  return {
    ccId,
    isZorvek,
    power,
    progress,
    // A key without a `feature` skips the firmware check, so most keys are there on any box.
    has: ({ onlyZorvek, feature }: RemoteKey) =>
      (!onlyZorvek || isZorvek) && (!feature || ccFwPermSelector(user, feature, doc?.release_version)),
    press(name: KeyName) {
      const { op, announces }: RemoteKey = keys[name];
      if (name === 'home') return void pressHome();
      if (name === 'power') return void pressPower();
      void sendCommand(op);
      // Announced without waiting for the command's answer, so the message appears with the press.
      if (announces) messageService.send({ type: 'volumeChange', payload: { name: resident?.name, type: announces } });
      return undefined;
    },
    /** Whether it was sent. */
    async sendSearchCommand(text: string) {
      const answer = await command('search', { type: text });
      // Once the screen is gone the caller still learns the result, but neither popup is opened.
      if (!open.current) return answer.ok;
      if (answer.ok)
        dispatch(
          userActions.openPopupAlert({
            statusVersion: true,
            heading: `The "${text}" command was sent.`,
            duration: 3000,
          }),
        );
      else tellFailure(answer, 'Error sending command to control center.');
      return answer.ok;
    },
  };
}

export type Remote = ReturnType<typeof useRemote>;
