/**
 * Holds wording and small option lists for screens about the resident's home, grouped under one
 * key per screen. Shared pieces are built first, while the module loads, and then placed into the
 * exported record. The backtick text under smart_plug_offline pulls in plugHelp at that moment,
 * whereas #{RESIDENT_NAME} stays in the string as a literal marker. Single-quoted text such as
 * '${resName}' is literal too, so switching those quotes to backticks would make the code look for
 * a variable of that name. Each • inside plugHelp starts a new step within one unbroken string.
 */
const plugHelp =
  'Here’s what usually helps:•Check that the smart plug is plugged in and its light is on.•Check that the Wi-Fi is working.•Unplug the smart plug, wait 10 seconds, then plug it in again.';

/**
 * Builds a fresh object for each call, so two boxes share neither their colours nor their
 * dismiss_modal, and changing one leaves the other alone. The heading is passed as plain text but
 * stored as a one-element array: 'Please check the TV' becomes ['Please check the TV']. desc must
 * already be an array, with one entry per paragraph, and is stored as passed.
 */
const actionBox = (heading: string, desc: string[], button: string, url: string) => ({
  heading: [heading],
  desc,
  borderColor: 'ochre_3',
  closeIcon: true,
  btn_txt: button,
  btnColor: 'teal_5',
  btn_url: url,
  dismiss_modal: {
    heading: 'Have you taken care of this?',
    desc: ['We’ll remove this note once it’s done.'],
    btnTxt1: 'Not Yet',
    btnTxt2: 'Yes, It’s Done',
  },
});

/**
 * These two entries serve both broadcast and announcement. broadcast points at this very array,
 * while announcement spreads it into a new one and appends SMS_OTHER, giving three options there
 * and two here. The spread copies references only, so a change to the TV_ON object would show in
 * both lists, and pushing an entry onto this array after loading would reach broadcast alone.
 */
const notify = [
  { id: 'TV_ON', name: 'Turn on the TV', desc: 'The TV turns on if it’s off.' },
  {
    id: 'RINGTONE_PLAYBACK',
    name: 'Play a chime',
    desc: 'The TV plays a chime before the message appears.',
    preview: true,
  },
];

/** The resident's home, calls and broadcasts. */
export const homeTexts: Record<string, unknown> = {
  mirun_res_offline_text: {
    csltxt: 'Calls and messages can’t reach the TV right now. The community’s staff can help.',
    dthtxt: 'Calls and messages can’t reach the TV right now. Please ask someone nearby to check these things:',
    lines: [
      { text: 'Is the Console plugged in, with its light on?' },
      { text: 'Is the internet working on other devices?' },
      { text: 'Unplug the Console, wait 10 seconds, then plug it in again.' },
    ],
    text2: 'Still offline after a few minutes?',
  },
  find_remote_info: {
    find_remote: {
      title: 'The remote is chiming',
      desc: 'Follow the sound. Pressing any button on the remote stops it.',
    },
    remote_disconn: {
      title: 'The remote doesn’t answer',
      desc: 'It may be too far from the Console, or its batteries may be empty. Please try again later.',
    },
  },
  smart_plug_offline: {
    title: 'The smart plug is offline',
    description: 'The smart plug of ${resName}’s TV (${roomName}) has lost its connection.',
    body: `Without it, we can’t tell whether #{RESIDENT_NAME}’s TV is on. ${plugHelp}`,
  },
  console_mic: {
    heading: 'The Console’s microphone is off',
    subtext1: '${RESIDENT_NAME} can hear you during a call, but you can’t hear ${RESIDENT_NAME}.',
    subtext2: 'The microphone is turned on with the small slider on the Console.',
    subtext3: 'Someone who is with ${RESIDENT_NAME} can do it in a moment.',
  },
  feeback_modal_info: {
    heading: 'How can we help?',
    subtext1: 'Have an idea, or something you like or miss? Press Continue and tell us.',
    subtext2: 'Is something not working? Press Contact Support and we’ll fix it with you.',
  },
  generic_action_required_box_info: {
    changeRokuAcceess: actionBox(
      'One setting to change',
      [
        'VelmoraTV can’t control #{RESIDENT_NAME}’s Roku yet.',
        'On the Roku, open Settings, System, Advanced, Control by mobile apps, and choose Enabled.',
      ],
      'Show Me How',
      '/pages/roku',
    ),
    generic_nudge: actionBox(
      'Please check the TV',
      ['#{RESIDENT_NAME}’s TV needs a small update to its setup.'],
      'See What to Do',
      '/pages/support',
    ),
  },
  broadcast: { notifyOptions: notify },
  announcement: {
    notifyOptions: [
      ...notify,
      { id: 'SMS_OTHER', name: 'Also send a text message', desc: 'To one more mobile number.', enableTextBox: true },
    ],
  },
  generic: {
    no_mic_camera_mob: {
      title: 'Turn on your camera and microphone',
      text: 'To make video calls, please allow VelmoraTV to use the camera and the microphone of this phone.',
    },
    no_camera_mob: {
      title: 'Turn on your camera',
      text: 'To be seen during the call, please allow VelmoraTV to use the camera of this phone.',
    },
    no_mic_mob: {
      title: 'Turn on your microphone',
      text: 'To be heard during the call, please allow VelmoraTV to use the microphone of this phone.',
    },
  },
};
