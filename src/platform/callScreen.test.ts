import { AppState } from 'react-native';

import { callScreen } from './callScreen';

const mockEnded: string[] = [];
const mockPhone: Record<string, (details: object) => void> = {};
jest.unmock('@/platform/callScreen');
jest.mock('react-native-callkeep', () => ({
  endCall: (id: string) => void mockEnded.push(id),
  addEventListener: (name: string, listener: () => void) => {
    mockPhone[name] = listener;
    return { remove() {} };
  },
}));

const id = '0B5E1B1C-7C39-4C0B-9C43-0E2B1B0C6D11';
const callUUID = id.toLowerCase();
const heard: string[] = [];
callScreen!.listen((event) => void heard.push(event));
AppState.currentState = 'background';

test.each<[string, () => void, { ended: string[]; heard: string[] }]>([
  ['that only rings in the app is unknown to it', () => callScreen!.end('message 7'), { ended: [], heard: [] }],
  ['that nobody answered there ends at once', () => callScreen!.end(id), { ended: [id], heard: [] }],
  [
    'answered on a locked phone stays until it is over',
    () => {
      mockPhone.answerCall!({ callUUID });
      callScreen!.end(id);
      heard.push('talking', ...mockEnded);
      callScreen!.end(id, true);
    },
    { ended: [id], heard: ['answerCall', 'talking'] },
  ],
  [
    'answered before the app ran stays too',
    () => {
      mockPhone.didLoadWithEvents!([{ name: 'RNCallKeepPerformAnswerCallAction', data: { callUUID } }]);
      callScreen!.end(id);
    },
    { ended: [], heard: ['didLoadWithCKEvents'] },
  ],
  [
    'that the user ends there ends in the app',
    () => {
      mockPhone.answerCall!({ callUUID });
      callScreen!.end(id);
      mockPhone.endCall!({ callUUID });
    },
    { ended: [], heard: ['answerCall', 'hangUp'] },
  ],
])('on an iPhone’s call screen a call %s', (_, happens, expected) => {
  heard.length = mockEnded.length = 0;
  happens();
  expect({ ended: mockEnded, heard }).toEqual(expected);
});
