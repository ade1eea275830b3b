import { VantixFeedbackScreen } from './feedback/VantixFeedbackScreen';

export const screens = { VANTIX_FEEDBACK_SCREEN: VantixFeedbackScreen };
