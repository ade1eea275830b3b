import { StackActions, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { routeNames } from '@/core/routes/routeNames';
import { appImages } from '@/ui/theme/appImages';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { ChatHeader, HeaderAction } from './ChatHeader';
import type { ChatScreenProps } from './ChatScreen';
import type { useChatResident } from './useChatResident';

interface Props {
  chat: ChatScreenProps;
  about: ReturnType<typeof useChatResident>;
  chatRoomId: string;
  missedCallbacks: number;
  onCall: () => void;
  onNote: () => void;
}

export function ChatRoomHeader({ chat, about, chatRoomId, missedCallbacks, onCall, onNote }: Props) {
  const { id, resident, request } = about;
  const { ctx, name, groupObj, hideProfilePic, isNoResidentModeActive: noResident } = chat;
  const navigation = useNavigation();
  const ofAssist = ctx === 'assist' || ctx === 'res-assist';
  // A push names the request alone.
  const ofRoom = (chat.requestType ?? (request?.assist_tile_tied_to === 'Apartment' ? 'room' : 'resident')) === 'room';
  const roomNumber = chat.origin_room_number ?? request?.origin_room_number ?? '';

  const portrait = ctx === 'group' ? groupObj?.profile_picture?.url : resident?.profile_picture?.url;
  const picture = ofAssist && ofRoom ? appImages.apartment_fill : portrait ? { uri: portrait } : appImages.profile;
  const clear = () => {
    const params = { chatRoomId, residentId: id, type: 'clear-notifications' };
    navigation.getParent()?.dispatch(StackActions.replace(routeNames.RESIDENT_CLEAR_NOTIFICATIONS, params));
  };
  return (
    <>
      <ChatHeader
        title={ofAssist ? (ofRoom ? roomNumber : (resident?.name ?? '')) : name}
        picture={hideProfilePic ? undefined : picture}
      >
        {ctx !== 'group' && (!chat.isChatRoomInactive || noResident) ? (
          <>
            {ofAssist ? <HeaderAction title="Note" icon="notes" kind="second" onPress={onNote} /> : null}
            {noResident ? null : <HeaderAction title="Call" icon="video" kind="main" onPress={onCall} />}
          </>
        ) : null}
      </ChatHeader>
      {ofAssist ? <MirunText style={styles.line}>{name}</MirunText> : null}
      {ctx === 'resident' && chat.admin && missedCallbacks > 0 ? (
        <View style={styles.clear}>
          <MirunButton title="Clear Notifications" kind="danger" onPress={clear} />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  line: { ...textStyles.body, paddingHorizontal: 16, paddingVertical: 8 },
  clear: { padding: 16 },
});
