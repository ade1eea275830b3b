import { declareSlice } from './declareSlice';

/** What the TV on the other side of a shared screen can do. */
export const mirunTalk = declareSlice({
  name: 'mirunTalk',
  scope: 'user',
  initial: { featuresSupported: null as unknown },
});

export const mirunTalkActions = mirunTalk.actions;
