import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { type CallType, startCall } from '@/calls/shared/startCall';
import { canAutoConnectSelector } from '@/core/access/callRights';
import { chatApi } from '@/core/api/chatApi';
import type { Id } from '@/core/records/common';
import { openResident } from '@/core/residents/openResident';
import { dispatch } from '@/core/store/access';
import { useAppSelector } from '@/core/store/appStore';
import { assistActions } from '@/core/store/assist';
import { MirunBottomSheet } from '@/ui/popups/MirunBottomSheet';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import type { ChatCtx } from './ChatContext';

/** Calls whom the chat is about. Where calls may connect by themselves, `choice` asks first. */
export function useChatCall(ctx: ChatCtx, chatRoomId: Id, resident: { id: Id | undefined; name: string }) {
  const [choosing, setChoosing] = useState(false);
  const canAutoConnect = useAppSelector((state) =>
    ctx === 'assist' ? state.assist.canAutoConnect : canAutoConnectSelector(state),
  );
  useEffect(() => {
    if (ctx !== 'group') void openResident.getChatRoomSettings(chatRoomId);
    if (ctx !== 'assist') return;
    void chatApi.canAutoConnect(chatRoomId).then((answer) => {
      dispatch(assistActions.setCanAutoConnect(answer.ok && answer.data.can_auto_connect_in === true));
    });
  }, [ctx, chatRoomId]);

  const call = (callType: CallType) => {
    setChoosing(false);
    if (resident.id) startCall(resident.id, callType, ctx === 'assist' || ctx === 'res-assist' ? ctx : undefined);
  };
  const question = `How do you want to call ${resident.name}?`;
  const choice = (
    <MirunBottomSheet isVisible={choosing} onBackdropPress={() => setChoosing(false)} accessibilityLabel={question}>
      <MirunText role="heading" style={[textStyles.dialogHeading, styles.heading]}>
        {question}
      </MirunText>
      <MirunButton title="Video Call" onPress={() => call('normal')} style={styles.button} />
      <MirunButton title="AutoConnect" kind="second" onPress={() => call('autoConnect')} style={styles.button} />
      <MirunButton title="Cancel" kind="quiet" onPress={() => setChoosing(false)} style={styles.button} />
    </MirunBottomSheet>
  );
  return { choice, callPressHandler: () => (canAutoConnect ? setChoosing(true) : call('normal')) };
}

const styles = StyleSheet.create({ heading: { marginBottom: 16 }, button: { marginBottom: 12 } });
