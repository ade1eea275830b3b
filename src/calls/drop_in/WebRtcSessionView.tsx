/*
 * Shows the live view page, a loading sign and the dialog about a colliding session. The session's
 * state belongs to the caller: what the page reports goes to session.hear, and the user's answer
 * in the dialog goes to takeOver or giveUp.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { useOpenRecord } from '@/core/residents/openRecord';
import { useAppSelector } from '@/core/store/appStore';
import { LiveViewPage } from '@/tv_control/shared/live_view/LiveViewPage';
import { MirunLoadingView } from '@/ui/widgets/MirunLoadingView';

import { SessionLimitDialog } from '../shared/SessionLimitDialog';
import type { useDropIn } from './useDropIn';

interface Props {
  ccId: Id;
  session: ReturnType<typeof useDropIn>;
}

/** The TV box's own view. Touches go to what lies around it. */
export function WebRtcSessionView({ ccId, session }: Props) {
  const firmware = useAppSelector(({ room }) => room.switchStateDocs[ccId]?.release_version);
  const resident = useOpenRecord();
  // The state holds the first settings for as long as the view lives. A firmware version that
  // arrives later doesn't reach the page, and the object stays the same between renders.
  const [settings] = useState({ fwVer: firmware, canForceHangup: true, connectionType: 'dropIn' as const });
  // Without a conflict the dialog stays hidden, and the fallbacks below merely fill its props.
  const { conflict } = session;
  return (
    <>
      <View style={styles.untouchable}>
        <LiveViewPage
          ccId={ccId}
          settings={settings}
          handle={session.page}
          hideLoader
          onLoad={session.pageLoaded}
          onMessage={session.hear}
        />
      </View>
      {session.pageLoading ? <MirunLoadingView size="large" /> : null}
      <SessionLimitDialog
        isVisible={conflict !== undefined}
        session1Type={conflict?.session1 ?? ''}
        session2Type={conflict?.session2 ?? ''}
        disconnected={conflict?.disconnected ?? false}
        relativeName={conflict?.relativeName ?? ''}
        residentName={resident?.nick_name || resident?.name || ''}
        acceptHandler={session.takeOver}
        handleClose={session.giveUp}
      />
    </>
  );
}

const styles = StyleSheet.create({ untouchable: { height: '100%', pointerEvents: 'none' } });
