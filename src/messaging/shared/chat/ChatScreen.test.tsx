import { NavigationContainer } from '@react-navigation/native';
import { act, configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';

import { chatApi } from '@/core/api/chatApi';
import { messageService } from '@/core/bus/messageService';
import { disconnectSocket, initiateSocket } from '@/core/socket/socketClient';
import { appStore } from '@/core/store/appStore';
import { assistActions } from '@/core/store/assist';
import { socketActions } from '@/core/store/socket';
import { localService, signIn } from '@/testing/localService';
import { OverlayHost } from '@/ui/overlays/Overlay';

import { ChatScreen } from './ChatScreen';

jest.mock('@/platform/mediaLibrary', () => jest.requireActual('@/platform/mediaLibrary.web'));
configure({ asyncUtilTimeout: 20_000 });
const standin = localService('maple-court');

beforeAll(async () => {
  await signIn('staff@example.com');
  await initiateSocket('facility_1', (_, { data }) => messageService.send(data));
});
afterAll(disconnectSocket);

const draw = (chat: ReactElement) =>
  render(
    <Provider store={appStore}>
      <NavigationContainer>
        <OverlayHost>{chat}</OverlayHost>
      </NavigationContainer>
    </Provider>,
  );

test('the chat of an assist request takes notes, and says whether they were sent', async () => {
  const room = await chatApi.getAssistRequestChatRoom('1201', false);
  if (!room.ok) throw new Error('There is no such request.');
  const request = { id: '1201', assist_tile_tied_to: 'Apartment', origin_room_number: '104' };
  appStore.dispatch(assistActions.setSelectedReq(request as never));
  await draw(<ChatScreen ctx="assist" chatRoom={room.data} name={room.data.chat_room.name ?? ''} admin />);
  await screen.findByText('Request Opened');
  screen.getByText('104');
  screen.getByText('by Walter Finch');

  const done = jest.fn();
  const payload = { chatRoomId: room.data.chat_room.id, note: 'Ordered a new lamp.', done };
  await act(async () => messageService.send({ type: 'ADD_NOTE', payload }));
  await waitFor(() => expect(done).toHaveBeenCalledWith({ ok: true, data: {} }));
  await screen.findByText('Note Added');
  screen.getByText('by Dana Price');
});

test('the chat of a group is found by its group, and tells that it was read', async () => {
  await standin.control.fail({ path: '/elder_care/chat/get_group_chat_rooms', status: 500, times: 1 });
  await standin.control.fail({ path: '/elder_care/chat/get_messages', status: 500, times: 1 });
  const markGroupMsgRead = jest.fn();
  await draw(<ChatScreen ctx="group" group_id="901" name="Book Club" admin markGroupMsgRead={markGroupMsgRead} />);
  await screen.findByText('Error retrieving the chat room for group.');
  await act(async () => fireEvent.press(screen.getByText('Try Again')));
  await screen.findByText('Error retrieving chat history.');
  await act(async () => fireEvent.press(screen.getByText('Try Again')));
  await screen.findByText('I finished mine last night. No spoilers!');
  expect(screen.queryByText('Try Again')).toBeNull();

  const field = screen.getByPlaceholderText('Type your message...');
  await act(async () => fireEvent.changeText(field, 'See you at three!'));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
  await screen.findByText('See you at three!');
  await waitFor(() => expect(markGroupMsgRead).toHaveBeenCalledWith('901'));
  await waitFor(() => expect(field.props.value).toBe(''));
});

test('a text that never left the phone stays in its field, though the same was written before', async () => {
  await standin.control.fail({ path: '/elder_care/chat/get_messages', status: 403 });
  disconnectSocket();
  appStore.dispatch(socketActions.updateConnectionState('disconnected'));
  await draw(<ChatScreen ctx="group" group_id="901" name="Book Club" admin />);
  const field = await screen.findByPlaceholderText('Type your message...');
  await act(async () => fireEvent.changeText(field, 'See you at three!'));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
  await screen.findByText('Network timeout error.');
  await standin.control.clearFaults();
  await act(async () => fireEvent.press(screen.getByText('Try Again')));
  await screen.findByText('See you at three!');
  expect(field.props.value).toBe('See you at three!');
});
