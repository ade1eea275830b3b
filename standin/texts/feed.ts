/**
 * Holds the wording and the choices of the Activity Feed: its legend, its settings, the steps that
 * set it up and the reports of false detections. Constants and small builders come first, and the
 * table at the end combines them under one key per screen, so a change to a shared piece shows on
 * several screens. Most questions offer the same three frequencies, of which exactly one is
 * selected, and each call makes fresh objects for them. The placeholders come in the forms `${…}`
 * and `#{…}`; both are plain characters here and are filled in later, so keep the form that an
 * entry already has.
 */
const frequencies = (chosen: 'never' | 'once' | 'every_time', each = 'Every time') => [
  { id: 'never', name: 'Never', selected: chosen === 'never' },
  { id: 'once', name: 'Only the first time each day', selected: chosen === 'once' },
  { id: 'every_time', name: each, selected: chosen === 'every_time' },
];

/**
 * The photo questions for events and the one for long sitting show this same list. The 30 days are
 * also written out in `photoStep` and in the texts of both photo screens, so a different period
 * has to be changed there as well. The placeholder for the name works only because the quotes are
 * single.
 */
const aboutPhotos = [
  'The camera on the TV takes one photo.',
  'Only ${RESIDENT_NAME}’s contacts can see it, and it is deleted after 30 days.',
];

/**
 * By this wording, a break starts the count again: 50 minutes, a short walk and 40 more minutes
 * don't add up to 90. It stays a plain string because the two screens that use it differ: the
 * actions screen wraps it in a list, while the setup step takes it as it is.
 */
const aboutSitting = 'The time begins when ${RESIDENT_NAME} sits down, and anew after each break.';

/**
 * Spread into the notifications screen, the notification action for long sitting and the screen
 * about long sitting, so all three explain in the same words that the settings are personal. The
 * fields land beside the others of the object that takes them. A field of the same name written
 * after the spread would replace the one from here, and one written before it would be lost.
 */
const aboutNotifications = {
  setting_info: 'These settings are yours alone',
  info_modal_body: 'Every contact chooses their own notifications. Yours don’t change what others get.',
};

/**
 * The screens for actions, photos and notifications all build their rows from this list, so a new
 * event turns up on each of them, in this order. `about` is a clause that follows the word 'when',
 * so it starts in lower case and has no full stop: 'Take a photo when the TV is turned on?'.
 * `vision` says whether the event needs the camera, and it leaves under three names:
 * `velmora_vision_required`, `isVTVEnabled` and `VTV_vision_dependent`. The names in
 * `event_type_to_name` and the setup steps are written by hand, so a new event needs its own
 * entries there.
 */
const wellnessEvents = [
  { id: 'tv_on', img: 'tv_2', heading: 'TV turned on', about: 'the TV is turned on', vision: false },
  {
    id: 'user_entered_room',
    img: 'couch',
    heading: 'Someone entered the room',
    about: 'someone enters the room',
    vision: true,
  },
];

/**
 * `question` is a function because the clause of the event belongs inside the sentence: with
 * 'someone enters the room' it returns 'Should we let you know when someone enters the room?'.
 * `boldText` has to be a phrase from that sentence, here 'let you know', since it is passed
 * separately and nothing compares the two. Each event gets its own set of options, starting at
 * Never, so selecting one for the TV leaves the one for the room alone.
 */
const perEvent = (question: (about: string) => string, boldText: string) =>
  wellnessEvents.map(({ id, img, heading, about, vision }) => ({
    id,
    img,
    heading,
    question: question(about),
    question_bold: [boldText],
    velmora_vision_required: vision,
    options: frequencies('never'),
  }));

/**
 * A setup step with a single question. `heading` is the title of the step, while `question`
 * becomes the heading of the option inside it. The phrase 'let you know' is fixed as the bold
 * part, so each question passed in must contain those words. Here 'Only the first time each day'
 * is selected from the start, whereas the settings screens start at Never. `id` must be the id of
 * an event, such as 'tv_on', for the answer to belong to that event.
 */
const notificationStep = (heading: string, id: string, question: string) => ({
  heading,
  sub_heading: 'We’ll send a notification to this phone.',
  settings: {
    notificationOptions: [
      { id, heading: question, boldText: ['let you know'], info_modal_body: [], options: frequencies('once') },
    ],
  },
  sub_info: 'You can change this at any time in the settings of the Activity Feed.',
  info: 'Each of ${RESIDENT_NAME}’s contacts chooses their own notifications.',
});

/**
 * Unlike the step for notifications, this one offers a switch instead of a frequency, and the
 * switch is on from the start. `title` names the switch and `heading` asks the question above it.
 * The v5 setup uses it for 'tv_on' and the zorvek setup for 'user_entered_room'. Its choices sit
 * under `setting.options`, not under `settings.notificationOptions`, so the two kinds of step
 * can't be swapped for each other.
 */
const photoStep = (id: string, title: string, heading: string) => ({
  heading,
  sub_heading: 'A picture says more than a line in a list. ${RESIDENT_NAME} will see when a photo is taken.',
  setting: { options: [{ id, title, description: 'One photo each time.', enabled: true }] },
  sub_info: 'Photos are deleted after 30 days.',
  info: 'Please ask ${RESIDENT_NAME} first whether that’s all right.',
});

/**
 * The ids are minutes written as strings, with '0' for Off: the pair '90' and '1.5 hours' becomes
 * a choice with that id, the same text as name and description, and `selected` false. Two hours is
 * the one selected at first. That is decided by comparing with '120', so if this id is renamed or
 * removed, no time is selected at all. The settings and the setup step share this one array, so it
 * must not be changed in place.
 */
const sittingTimes = [
  ['0', 'Off'],
  ['60', '1 hour'],
  ['90', '1.5 hours'],
  ['120', '2 hours'],
  ['180', '3 hours'],
].map(([id, name]) => ({
  id,
  name,
  desc: name,
  selected: id === '120',
}));

/**
 * The three setup steps for long sitting differ only in their words and in `rest`. `rest` goes
 * into `setting`, not beside it, which is how the message for the TV gets to the question it
 * belongs to. It is spread last, so a field in it named `options` or `question` would win. All
 * three carry the same id, so only their keys in the table tell a photo from a notification or a
 * message. Each starts at Never, so nothing is switched on unless it is chosen.
 */
const sittingStep = (heading: string, question: string, rest = {}) => ({
  heading,
  info: 'You can change this at any time.',
  setting: { id: 'user_sitting_prolonged', question, options: frequencies('never'), ...rest },
});

/**
 * This is read by the resident in front of the TV, so 'you' means the resident here, while in the
 * texts around it 'you' is the contact with the phone. The settings and the setup step both spread
 * it, so they suggest the same message.
 */
const tvMessage = {
  msg_title: 'Time to stretch?',
  msg_desc: 'You’ve been sitting for a while. A short walk will do you good.',
};

/**
 * The setup screen spreads this and adds `default: true`, and the newer settings screen copies the
 * two fields by name. The entry 'recv_daily_summary_email' in the older list of settings has its
 * own wording and doesn't follow a change made here.
 */
const summaryMail = {
  title: 'Daily summary by email',
  description: 'Each morning, a short look back at the day before.',
};

/**
 * Only the first sentence differs between the two cases, the Console without a connection and the
 * unknown power of the TV; the two checks to make are the same. The result is a list of blocks, a
 * paragraph and then a bulleted list, and that order puts the cause before the advice.
 */
const offlineHelp = (what: string) => [
  { text: what },
  { list: [{ text: 'Check that it’s plugged in.' }, { text: 'Check that the internet is working.' }] },
];

/**
 * Values are `unknown`, so a misspelt key or a missing field shows up only when a screen asks for
 * it. Some lines in `activity_info_texts` stop at 'please' or 'contact' because more is to follow,
 * so don't close them with a full stop. `pointsbold` matches `points` by position: its second
 * entry, 'on or off', belongs to the second point. The reasons of a false detection are keyed by
 * the number of people reported: under 0 the first answer is that someone was there, and 2 stands
 * for two or more.
 */
export const feedTexts: Record<string, unknown> = {
  activity_feed_v2: {
    activity_feed_texts: {
      sneeze: { title: 'Sneezing', description: 'Someone sneezed' },
      cough: { title: 'Coughing', description: 'Someone coughed' },
      user_sitting_prolonged: { title: 'Sitting for', description: 'Someone has been sitting for' },
      On: { description: 'The TV was turned on.' },
      Off: { description: 'The TV was turned off.' },
      Unknown: { description: 'We can’t tell whether the TV is on.' },
      vtv_vision_enabled: {
        title: 'VelmoraTV Vision was turned on',
        description: 'The feed now shows when someone is in the room.',
      },
      vtv_vision_disabled: {
        title: 'VelmoraTV Vision was turned off',
        description: 'The feed shows the TV and the remote only.',
      },
      activity_unknown: {
        title: 'Activity Unknown',
        description: 'The camera can’t tell whether someone is in the room.',
      },
      user_entered_room: { title: 'Entered Room', description: 'Someone came into the room.' },
      user_idle_prolonged_start: { title: 'Resting', description: 'Someone has been resting since' },
      user_idle_prolonged_end: { title: 'Moving Again', description: 'Someone is moving again.' },
      no_one: { title: 'No One Present', description: 'No one is in the room.' },
      one_person: { title: '1 Person Present', description: 'One person is in the room.' },
      two_people_present: { title: '2+ People Present', description: 'There’s company in the room.' },
      pose_activity_unknown: {
        title: 'Activity Unknown',
        description: 'We can’t tell how many people are in the room.',
      },
    },
    activity_info_texts: {
      velmoraTvRemote: [
        'This shows when a button on the VelmoraTV remote was pressed.',
        'Other remotes aren’t counted.',
      ],
      plugOffline: [
        'The smart plug has lost its connection, so we can’t tell whether the TV is on.',
        'Plugging it in again usually helps. If it doesn’t, please contact',
      ],
      velmoraOffline: [
        'The Console is offline, so nothing can be shown for this time.',
        'Check its power and the Wi-Fi. If that doesn’t help, please',
      ],
      tvPowerUnknown: ['We can’t tell whether the TV was on at this time.', 'If this happens often, please'],
      unknown: ['The camera can’t always tell what’s going on, for example when it’s dark.'],
      two_present: ['Two or more people were in the room.', 'The camera counts people. It doesn’t know who they are.'],
      activity_feed_important_text: 'The Activity Feed can miss things. Please don’t rely on it in an emergency.',
    },
  },
  activity_feed_welcome_v2: {
    zorvek: {
      heading: 'See how ${RESIDENT_NAME}’s day is going',
      para1: 'The Activity Feed shows you when ${RESIDENT_NAME} is up and about, without a call or a question.',
      para2:
        'It uses the camera on the TV to notice people. The pictures stay in the Console unless you turn on photos.',
      para2bold: ['The pictures stay in the Console'],
      para3: 'You’ll see when:',
      points: ['someone enters the room', 'the TV is turned on or off', 'the remote is used'],
      pointsbold: [['enters the room'], ['on or off'], ['remote']],
    },
    v5: {
      heading: 'See how ${RESIDENT_NAME}’s day is going',
      para1: 'The Activity Feed shows you when ${RESIDENT_NAME}’s TV is on and when the remote is used.',
      para2: 'A familiar pattern tells you that all is well.',
      para3: 'If something looks unusual, a quick call can clear it up.',
    },
  },
  activity_feed_key: {
    tv_state: {
      tv_on: 'TV on',
      tv_off: 'TV off',
      tv_power_unknown: 'TV power unknown',
      console_offline: 'Console offline',
      no_data_available: 'No data available',
    },
    activity: {
      no_one_present: 'No one present',
      one_person_present: '1 person present',
      one_person_stationary: '1 person, resting',
      two_plus_people: '2 or more people',
      activity_unknown: 'Activity unknown',
      no_data_available: 'No data available',
    },
    info: {
      console_offline: offlineHelp('The Console had no connection at this time.'),
      tv_power_unknown: offlineHelp('We couldn’t tell whether the TV was on. The smart plug may have been offline.'),
    },
  },
  activiy_feed_settings: [
    {
      id: 'velmora_tv_setting',
      title: 'VelmoraTV Vision',
      type: 'Uses the camera',
      badge: true,
      info: 'The camera notices people in the room. The pictures stay in the Console.',
      isZorvek: true,
      description: [
        {
          title: 'What it does',
          sub_desc:
            'With Vision, the feed shows more of #{RESIDENT_NAME}’s day:•when someone enters the room•how many people are there•when someone has been resting for long',
          sub_desc1: 'You can turn it off at any time.',
        },
      ],
      settings: [
        { id: 'sneeze_detection', title: 'Sneezes and coughs', description: 'Listens for them and counts them.' },
      ],
    },
    {
      id: 'recv_daily_summary_email',
      title: 'Daily summary',
      type: '',
      info: '',
      description: [{ title: 'By email', sub_desc: 'A short look back at the day before.', sub_desc1: '' }],
      settings: [],
    },
  ],
  activity_feed_event_actions_landing: [
    {
      id: 'wellness_event',
      title: 'When something happens in #{RESIDENT_NAME}’s room',
      events: wellnessEvents.map(({ id, heading, vision }) => ({
        id,
        question: heading,
        isVTVEnabled: vision,
        settings: [
          { category: 'picture', heading: 'Take a photo', img: 'manage_photos_v2' },
          { category: 'notification', heading: 'Let you know', img: 'notification' },
        ],
      })),
    },
    {
      id: 'activity_level',
      title: 'When #{RESIDENT_NAME} sits for long',
      events: [
        {
          id: 'user_sitting_prolonged',
          question: 'After #{SITTING_MINUTES}in front of the TV',
          settings: [{ key: 'show_msg_on_tv', heading: 'Show a message on the TV', img: 'tv_2' }],
        },
      ],
      empty_event: {
        heading: 'Not set up yet',
        description_line_1: 'You can have #{RESIDENT_NAME} reminded to get up for a moment.',
        description_line_2: 'Press Manage to begin.',
      },
    },
  ],
  activity_feed_wellness_event_screen: {
    heading: 'Photos',
    desc: 'When would you like a photo of #{RESIDENT_NAME}’s room?',
    setting_info: 'Who can see the photos?',
    info_modal_body: 'Only the contacts of your loved one. Photos are deleted after 30 days.',
    picture_settings: wellnessEvents.map(({ id, img, heading, about, vision }) => ({
      id,
      img,
      heading,
      question: `Take a photo when ${about}?`,
      link_text: 'How does this work?',
      info_modal_body: aboutPhotos,
      velmora_vision_required: vision,
      options: frequencies('never'),
    })),
    bottom_text: 'Please ask ${RESIDENT_NAME} first whether that’s all right.',
  },
  activity_feed_wellness_event_notifications_screenV2: {
    heading: 'Notifications',
    desc: 'When should we let you know?',
    ...aboutNotifications,
    notification_settings: perEvent((about) => `Should we let you know when ${about}?`, 'let you know'),
    bottom_text: 'Notifications about ${RESIDENT_NAME} arrive on this phone.',
  },
  push_notification_disabled_text: {
    heading: 'Notifications are turned off',
    sub_desc: 'Your #{DEVICE_NAME} doesn’t let VelmoraTV send notifications.',
    sub_desc1: 'Turn them on in the settings of your phone, then come back here.',
    btn_txt: 'Open Settings',
  },
  activity_feed_setup_vision_screen: {
    heading: 'VelmoraTV Vision',
    sub_heading: 'The camera on the TV can notice when someone is in the room.',
    setting: {
      title: 'Turn on VelmoraTV Vision',
      default: true,
      desc: [
        {
          title: 'What it notices',
          notes: ['People entering and leaving', 'How many people are there', 'Long times without movement'],
        },
        {
          title: 'Your loved one’s privacy',
          notes: ['The pictures stay in the Console.', 'It doesn’t recognize faces.', 'Only contacts see the feed.'],
        },
      ],
    },
  },
  activity_feed_daily_summary_screen: {
    heading: 'Your daily summary',
    desc: 'Would you like to start the day with good news?',
    setting: { ...summaryMail, default: true },
  },
  activity_feed_wellness_event_screenV2: {
    settings: [
      {
        heading: 'Photos',
        head_info_modal_body:
          'The camera on the TV takes one photo. Only contacts can see it, and it is deleted after 30 days.',
        options: wellnessEvents.map(({ id, heading, about, vision }) => ({
          id,
          title: heading,
          type: '',
          description: `A photo when ${about}`,
          show_setting: true,
          VTV_vision_dependent: vision,
        })),
        sub_bottom_text: '',
        bottom_text: 'Please ask ${RESIDENT_NAME} first whether that’s all right.',
      },
      {
        heading: 'More',
        head_info_modal_body: 'These settings are for the whole room.',
        options: [
          {
            id: 'recv_daily_summary_email',
            title: summaryMail.title,
            type: '',
            description: summaryMail.description,
            show_setting: true,
          },
          {
            id: 'sneeze_detection',
            title: 'Sneezes and coughs',
            type: '',
            badge: true,
            description: 'Count them in the feed',
            show_setting: true,
            isZorvek: true,
          },
        ],
        sub_bottom_text: '',
        bottom_text: '',
      },
    ],
  },
  activity_feed_wellness_actions_notifications_screen: {
    event: {
      main_heading: 'A healthy time to sit',
      settings: [
        {
          id: 'sitting_time',
          category: 'sitting_time',
          type: 'dropdown',
          link_text: 'How is this counted?',
          info_modal_body: [aboutSitting],
          question: 'When should #{RESIDENT_NAME} get up for a moment?',
          options: sittingTimes,
        },
      ],
    },
    action: {
      id: 'actions',
      main_heading: 'What should happen then?',
      settings: [
        {
          category: 'picture',
          img: 'manage_photos_v2',
          heading: 'A photo',
          link_text: 'How does this work?',
          info_modal_body: aboutPhotos,
          question: 'Take a photo after #selectedHours?',
        },
        {
          category: 'notification',
          img: 'notification',
          heading: 'A notification',
          ...aboutNotifications,
          question: 'Should we let you know after #selectedHours?',
        },
        {
          category: 'message',
          img: 'tv_2',
          heading: 'A message on the TV',
          subheading: '#{RESIDENT_NAME} can close it with the remote.',
          question: 'Show a friendly message on the TV?',
          type: 'form',
          ...tvMessage,
        },
      ].map((setting) => ({ id: 'user_sitting_prolonged', options: frequencies('never'), ...setting })),
    },
  },
  activity_level_notification: {
    heading: 'Long sitting',
    desc: 'Should we let you know when #{RESIDENT_NAME} has been sitting for long?',
    settings: [
      {
        id: 'user_sitting_prolonged',
        img: 'couch',
        ...aboutNotifications,
        heading: 'Sitting for long',
        question: 'Let you know?',
        velmora_vision_required: true,
        options: frequencies('never'),
      },
    ],
  },
  event_type_to_name: {
    tv_on: 'TV turned on',
    user_entered_room: 'Entered the room',
    user_presence: 'In the room',
    user_sitting_prolonged: 'Sitting for ${sittingTime}',
    user_idle_prolonged_start: 'Resting',
    user_idle_prolonged_end: 'Moving again',
  },
  intro_to_wellness_event_actions: {},
  setup_tv_on_photo_settings_v5: photoStep(
    'tv_on',
    'Photo when the TV is turned on',
    'Would you like a photo when the TV is turned on?',
  ),
  setup_tv_on_notification_settings_v2: notificationStep(
    'Know when the TV is on',
    'tv_on',
    'Should we let you know when the TV is turned on?',
  ),
  setup_tv_on_photo_settings_zorvek: photoStep(
    'user_entered_room',
    'Photo when someone enters',
    'Would you like a photo when someone enters the room?',
  ),
  setup_room_entered_notification_settings_v2: notificationStep(
    'Know when someone is up',
    'user_entered_room',
    'Should we let you know when someone enters the room?',
  ),
  intro_to_activity_level_event_actions: {
    heading: 'Sitting for long',
    sub_heading: 'A short walk now and then does ${RESIDENT_NAME} good.',
    numbered_points: ['Choose how long is too long.', 'Choose what happens then.'],
    points: ['a photo', 'a notification', 'a message on the TV'],
    para1: 'You can change all of it at any time.',
  },
  setup_length_of_sitting_time: {
    heading: 'How long is too long?',
    setting: {
      id: 'sitting_time',
      type: 'dropdown',
      link_text: 'How is this counted?',
      info_modal_body: aboutSitting,
      question: 'When should ${RESIDENT_NAME} get up for a moment?',
      options: sittingTimes,
    },
  },
  setup_photo_for_prolonged_sitting_screen: sittingStep(
    'A photo after ${sittingHours}?',
    'Take a photo when the time is up?',
  ),
  setup_notification_for_prolonged_sitting_screen: sittingStep(
    'A notification after ${sittingHours}?',
    'Should we let you know when the time is up?',
  ),
  setup_message_for_prolonged_sitting_screen: sittingStep(
    'A message on the TV after ${sittingHours}?',
    'Show a friendly message on the TV?',
    tvMessage,
  ),
  report_false_detection: {
    desc: 'Thank you for helping us get better. What did we get wrong?',
    title: 'You’re reporting this event:',
    info: 'We’ll use the photo only to improve how VelmoraTV notices people.',
    agree_to_share: 'I agree to share this photo with the VelmoraTV team.',
    reasons: {
      0: ['Someone was in the room', 'Someone was partly hidden', 'It was dark', 'Something else'],
      1: [
        'No one was in the room',
        'There was more than one person',
        'It was a pet',
        'It was a picture or the TV',
        'Something else',
      ],
      2: ['Only one person was there', 'No one was in the room', 'It was a mirror or the TV', 'Something else'],
    },
  },
};
