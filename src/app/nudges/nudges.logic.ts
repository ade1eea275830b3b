/*
 * Holds the content of the nudges as plain data: wording, buttons and the profile flag that
 * switches each one on. nudgesFor builds the list anew for a resident's name and decides nothing
 * about who sees what; its caller filters by flag and rights. The order of the list is the order
 * in which the modals are rendered.
 */
import type { NudgeFields } from '@/core/records/user';
import type { ImageName } from '@/ui/theme/appImages';

/**
 * The kind is also what is sent to the server when a nudge is closed, and the React key of its
 * modal, so it has to be unique in the list.
 */
export type NudgeKind =
  | 'video_call'
  | 'reminder'
  | 'daily_checkin'
  | 'user_feedback'
  | 'stay_in_touch'
  | 'its_been_a_while';
/**
 * 'its_been_a_while' is no action of its own: that nudge offers a call, a message or a picture
 * instead.
 */
export type NudgeAction = Exclude<NudgeKind, 'its_been_a_while'> | 'message' | 'photos';

interface Button {
  action: NudgeAction;
  title: string;
  icon?: ImageName;
}

export interface Nudge {
  kind: NudgeKind;
  /**
   * The nudge shows only if this field of the profile is exactly true.
   */
  flag: keyof NudgeFields;
  heading: string;
  text?: string;
  /**
   * A single button is drawn as the main one, several as quiet ones. That is counted after the
   * forbidden ones are gone, so a nudge of three can shrink.
   */
  buttons: Button[];
  /** Explains the feature. */
  moreInfo?: boolean;
  /** Above the words: the resident, unless it is something else or nothing. */
  picture?: ImageName | 'none';
}

/**
 * Shared by two nudges, so that the right to call removes it from both alike.
 */
const videoCall: Button = { action: 'video_call', title: 'Video Call', icon: 'video' };

/** What family members are invited to try, with the resident's name. */
export const nudgesFor = (name: string): Nudge[] => [
  {
    kind: 'video_call',
    flag: 'video_call_nudge_available',
    heading: `Try giving ${name} a video call`,
    buttons: [videoCall],
  },
  {
    kind: 'reminder',
    flag: 'reminder_nudge_available',
    heading: `Try setting up a reminder for ${name}!`,
    text: `This is a great way to help stay on top of daily tasks and events. You could prompt ${name} about things like medications, daily chores, a favorite show or sports game, or an upcoming appointment`,
    buttons: [{ action: 'reminder', title: 'Set up a Reminder', icon: 'notification' }],
    moreInfo: true,
  },
  {
    kind: 'daily_checkin',
    flag: 'daily_checkin_nudge_available',
    heading: `Try setting up a daily check-in for ${name}!`,
    text: `This is a great way to keep tabs on ${name}.`,
    buttons: [{ action: 'daily_checkin', title: 'Set up Daily Check-In', icon: 'checkbox_circle_grey_fill' }],
    moreInfo: true,
  },
  {
    kind: 'user_feedback',
    flag: 'user_feedback_nudge_available',
    heading: 'How are you liking VelmoraTV?',
    text: 'Your feedback plays an important role in helping us improve VelmoraTV.\nYou can leave feedback at anytime by scrolling to the bottom of your loved one’s home screen.',
    buttons: [{ action: 'user_feedback', title: 'Leave feedback' }],
    picture: 'none',
  },
  {
    kind: 'stay_in_touch',
    flag: 'stay_in_touch_nudge_available',
    heading: `Stay in Touch with ${name}!`,
    text: `We've launched a new feature to help you and ${name} stay in touch.`,
    buttons: [{ action: 'stay_in_touch', title: 'Set up now' }],
    picture: 'friends_goals',
  },
  {
    kind: 'its_been_a_while',
    flag: 'its_been_a_while_nudge_available',
    heading: 'It’s been a while!',
    text: `We noticed it’s been a few weeks since you contacted ${name} through VelmoraTV. Staying in touch is easy with a...`,
    buttons: [
      videoCall,
      { action: 'message', title: 'Message', icon: 'chat' },
      { action: 'photos', title: 'Picture', icon: 'manage_photos' },
    ],
  },
];
