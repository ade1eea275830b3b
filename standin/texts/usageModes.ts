/**
 * Builds the wording for choosing and explaining usage modes, as one exported record that small
 * helpers fill while the module loads. This helper makes one list line and spreads its extra
 * fields last, so they can add text_bold or even replace the text. Names in #{…} or ${…} and the
 * $br marks are ordinary characters here, left for whoever shows the texts. The ids PASSIVE,
 * SIMPLIFIED_PASSIVE_OLD and SIMPLIFIED_PASSIVE return as keys in cant_configure_passive, where
 * they hold the words for #{PASSIVE_REMOTE}, so an id and its key must change together.
 */
const bullet = (text: string, rest = {}) => ({ list: '•', text, ...rest });

/**
 * Every help text made by micHelp carries this same line as its slide_text, so a change here
 * reaches all the microphone dialogs at once.
 */
const flap = 'Slide the switch to open the microphone';

/**
 * Gives the microphone dialogs one shape, so that they differ only in heading and text. The bold
 * word is fixed, which means that the text passed in has to contain "microphone" in exactly this
 * spelling. All three calls in this module do: "Someone in the room can turn on the microphone."
 * is one such sentence. A text that says "mic" instead would leave text_bold pointing at a word
 * that isn't there.
 */
const micHelp = (heading: string, text: string) => ({
  heading,
  content: [{ text, text_bold: ['microphone'] }],
  slide_text: flap,
});

/**
 * Made once and used twice, under PASSIVE in usage_mode_options and in the Passive group of
 * zorvek_usage_mode_options. Both places point to the same object, so code that changed it through
 * one list would change the other as well. Spread it into a new object if one of the two ever
 * needs its own wording.
 */
const micOn = micHelp(
  'Turn on the Console’s microphone',
  'To hear #{RESIDENT_NAME} during calls, open the small slider over the microphone on the Console.',
);

/**
 * Each intro page gets the same footer from here, and a description that is a list with a single
 * entry. The first page uses the result as it is. The Interactive and Passive pages spread it and
 * then set a description of their own, which wins because a later property replaces an earlier
 * one. If the spread came after that description, the bullets and the remote's image would be lost
 * and only the single entry built here would remain. The title and footer survive in both cases.
 */
const introPage = (title: string, text: string, rest = {}) => ({
  title,
  description: [{ text, ...rest }],
  footer: { text: 'Know what you want already?', linkText: 'Choose a Usage Mode' },
});

/** Interactive and Passive: how much of VelmoraTV a resident uses with the remote. */
export const usageModeTexts: Record<string, unknown> = {
  usage_mode_intro: [
    introPage(
      'Two ways to use VelmoraTV',
      'Some people enjoy new things on their TV. Others want it to stay just as it is. VelmoraTV works for both.',
    ),
    {
      ...introPage('Interactive Mode', ''),
      badgeText: 'Most popular',
      description: [
        {
          type: 'bulletTextImage',
          image: 'vtv_remote',
          text: [
            { text: '#{RESIDENT_NAME} uses the VelmoraTV remote:' },
            { type: 'bullet', text: 'to call family and friends' },
            { type: 'bullet', text: 'to see photos and messages' },
            { type: 'bullet', text: 'to answer reminders' },
          ],
        },
      ],
    },
    {
      ...introPage('Passive Mode', ''),
      description: [
        {
          type: 'bulletTextImage',
          image: 'original_remote',
          text: [
            { text: '#{RESIDENT_NAME} keeps the remote they know.' },
            { type: 'bullet', text: 'Your calls appear on the TV and connect by themselves.' },
            { type: 'bullet', text: 'There’s nothing new to learn.' },
          ],
        },
      ],
    },
  ],
  reconfigure_passive_mode: {
    title: 'Is Interactive Mode the right fit?',
    desc: 'It looks like ${RESIDENT_NAME} hasn’t used the VelmoraTV remote for a while. With Passive Mode, the TV works just as it always has.',
  },
  usage_mode_options: [
    {
      id: 'ALL_FEATURES',
      label: 'Interactive',
      heading: 'Everything VelmoraTV can do',
      sub_text: [
        bullet('#{RESIDENT_NAME} can call you, answer calls, and look at your photos with the VelmoraTV remote.'),
        bullet('Reminders and the Daily Check-In are answered with one press.', { text_bold: ['one press'] }),
      ],
    },
    {
      id: 'PASSIVE',
      label: 'Passive',
      heading: 'The TV as always',
      about_button: true,
      sub_text: [
        bullet('#{RESIDENT_NAME} keeps the remote they know.', {
          text_not_avail: 'Passive Mode needs exactly one source device at the Console.',
        }),
        {
          text: 'Still there:',
          fully_func_features: ['AutoConnect video calls', 'Vantix', 'Activity Feed'],
          list: '•',
        },
      ],
      mic_on_modal_info: micOn,
      video_mic_on_modal_info: micHelp(
        'The Console’s microphone is off',
        'If you call now, you won’t hear #{RESIDENT_NAME}. Someone in the room can turn on the microphone.',
      ),
      autoconnect_mic_on_modal_info: micHelp(
        'The Console’s microphone is off',
        'The call will connect, but you won’t hear #{RESIDENT_NAME}. Someone in the room can turn on the microphone.',
      ),
    },
  ],
  zorvek_usage_mode_options: [
    {
      id: 'INTERACTIVE',
      heading: 'Interactive',
      description: '#{RESIDENT_NAME} takes part: with calls, photos and reminders.',
      mode: [
        {
          id: 'ALL_FEATURES',
          label: 'Interactive with the VelmoraTV remote',
          most_popular: 'Most popular',
          sub_text: [{ text: 'Everything VelmoraTV can do.' }],
          image: 'vtv_remote',
          tell_more: { text: 'Tell me more', link: '/pages/interactive' },
        },
      ],
    },
    {
      id: 'PASSIVE',
      heading: 'Passive',
      description: 'The TV stays simple. You do the calling.',
      mode: [
        {
          id: 'PASSIVE',
          label: 'Passive with the original remote',
          sub_text: [{ text: '#{RESIDENT_NAME} keeps the remote they know.', text_bold: ['the remote they know'] }],
          image: 'original_remote',
          tell_more: { text: 'Tell me more', link: '/pages/passive' },
        },
        {
          id: 'SIMPLIFIED_PASSIVE_OLD',
          label: 'Simplified with the VelmoraTV remote',
          resConfig: 'simplified_passive_mode',
          sub_text: [{ text: 'Power, volume and favorites, and nothing else.' }],
          image: 'zorvek_remote',
          tell_more: { text: 'Tell me more', link: '/pages/simplified' },
        },
        {
          id: 'SIMPLIFIED_PASSIVE',
          label: 'Six-Button Remote',
          resConfig: 'six_button_passive_mode',
          sub_text: [{ text: 'Six large buttons that are hard to get wrong.' }],
          image: 'zorvek_remote',
          tell_more: { text: 'Tell me more', link: '/pages/six-buttons' },
        },
      ],
      v5AndZorvek: {
        heading: 'Passive modes aren’t available',
        sub_text: [
          { text: '#{RESIDENT_NAME} has two kinds of Consoles. Passive modes need Consoles of the same kind.' },
        ],
      },
      mic_on_modal_info: micOn,
    },
  ],
  more_about_passive: [
    { text: 'In Passive Mode, the TV always shows the same source device, so nobody has to switch inputs.' },
    { text: 'That’s why each Console needs exactly one source device, such as a cable box.' },
  ],
  usage_mode_note: {
    heading: 'How would #{RESIDENT_NAME} like to use the TV?',
    note: 'You can change this at any time.',
  },
  switch_to_passive: [
    bullet('#{RESIDENT_NAME} uses the remote they know. The VelmoraTV remote is no longer needed.'),
    bullet('Your calls connect by themselves.'),
    bullet('Reminders and photos no longer appear on the TV.'),
  ],
  switch_to_all_features: [
    bullet('#{RESIDENT_NAME} uses the VelmoraTV remote from now on. Please have it ready, with fresh batteries.'),
    bullet('Calls, photos and reminders appear on the TV.'),
  ],
  cant_configure_passive: {
    heading: 'Almost there',
    description: 'To use #{PASSIVE_REMOTE}, a few things need your attention:',
    PASSIVE: 'the original remote',
    SIMPLIFIED_PASSIVE_OLD: 'the VelmoraTV remote',
    SIMPLIFIED_PASSIVE: 'the Six-Button Remote',
    cc_mic_off: 'The Console’s microphone is off',
    cc_mic_off_desc: 'It has to be on, so that you can hear each other during calls.',
    how_turn_on_mic: 'How do I turn it on?',
    only_one_device: {
      text: 'There’s more than one source device',
      desc: 'Please leave only the one that’s used most connected to the Console.',
      howTo: 'Show me how',
      howToLink: '/pages/source-devices',
    },
    device_required: {
      text: 'There’s no source device',
      desc: 'Please connect a cable box or a streaming player to the Console.',
      howTo: 'Show me how',
    },
    stb_required: {
      text: 'A cable or satellite box is needed',
      desc: 'This remote changes channels, which only works with a cable or satellite box.',
      howTo: 'Show me how',
      howToLink: '/pages/source-devices',
    },
    refresh_desc: 'Changed something? Refresh the page to check again.',
    configured: 'Everything is ready for #{PASSIVE_REMOTE}',
    original_rem_configured_desc: 'You can put the VelmoraTV remote away. From now on, use #{PASSIVE_REMOTE}.',
    configured_desc: '#{RESIDENT_NAME} can start right away.',
    six_button_remote: {
      heading: 'Your Six-Button Remote',
      desc: 'It has only what’s needed:',
      list: 'Power, volume up and down, channel up and down, and Home.',
      sub_desc: 'Press Home to come back to the first favorite.',
      remote_note: 'The remote comes in the mail if you don’t have it yet.',
    },
  },
  more_about_passive_mode: {
    para_1:
      'Passive Mode is for people who want their TV to stay as it is.$brThey keep their remote, and you can still call, look in and help.',
    para_2: {
      heading: 'What works in Passive Mode',
      features: [
        {
          heading: 'Video calls',
          desc: 'Your calls connect by themselves. #{RESIDENT_NAME} doesn’t have to press anything.',
        },
        { heading: 'Vantix', desc: 'You can change the channel or the volume from here.' },
      ],
    },
    para_3: {
      heading: 'What you’ll need',
      features: [
        {
          heading: 'At the TV',
          desc: 'One source device, such as a cable box$brThe microphone of the Console turned on',
        },
      ],
    },
    para_4: {
      heading: 'What isn’t available',
      features: ['Reminders on the TV', 'Photos and videos on the TV', 'Calls from the TV'],
    },
    note: 'You can switch back to Interactive Mode at any time.',
  },
};
