import type { CommaList, Id } from './common';

/** A behaviour of the TV that can go with a notice. */
interface NotifyOption {
  /** "RINGTONE_PLAYBACK" is the chime, "SMS_OTHER" a text message to another phone. */
  id: Id;
  name: string;
  desc?: string;
  /** The chime can be heard on this phone. */
  preview?: boolean;
  enableTextBox?: boolean;
  /** Of the text box. */
  value?: string;
}

/** The behaviours on offer for a notice, and the chosen ones. */
export interface NotifyChoice {
  notifyOptions: NotifyOption[];
  selectedNotifyTypes: NotifyOption[];
  /** The ids of the chosen ones. */
  notifyType: CommaList;
}
