/**
 * Holds the texts about accounts that are looked up by key: how to get connected, how to prepare
 * an installation, what feedback to ask for, and what deleting an account or a link means. Three
 * small helpers build the shapes that repeat, namely a choice, a row of a deletion list and a
 * numbered step of a guide, and the table below puts them together with entries written out in
 * full. The table is plain data made once when the module loads, and the placeholders in it stay
 * unfilled here.
 */
const choice = (id: string, value: string) => ({ id, value });

/** One row of the list of what a deletion means; `admin` rows are for the primary admin only. */
const row = (text: string, admin = false) => ({ type: 'text', text, admin });

/** The app adds the server to these paths by itself. */
const guide = (number: string, title: string, image: string, description: string, icons = {}) => ({
  number,
  title,
  image: `/guide/${image}.svg`,
  description,
  ...icons,
});

/**
 * The quotes are single on purpose: `${STEP}`, `${INST_ID}` and `${USER_DETAILS}` must reach the
 * reader of this text as they stand. With backticks, TypeScript would look for variables of those
 * names and the file would no longer compile. The last placeholder has no parameter name in front
 * of it, so whatever replaces it has to bring its own names, as in `a=1&b=2`. All three entries of
 * `switch_install.url` point to this one object, so a change here reaches prod, preprod and beta
 * together.
 */
const installUrl = { finishAnswering: '/pages/install-questions?step=${STEP}&installation=${INST_ID}&${USER_DETAILS}' };

/**
 * The values are typed `unknown`, so the compiler won't notice a misspelt key or a changed shape.
 * Bold phrases repeat words of their text exactly, so edit both together. `title_body_bold` packs
 * several phrases into one string with commas and no spaces: 'your account,will be deleted too'
 * names two, which stand on either side of the address in the body. In the installation steps, an
 * inner list is one line cut into pieces, and the spaces at the cuts keep 'to ' and 'Input 1'
 * apart. Each `${ICON}` in a guide has its `icon_1` or `icon_2`, in order.
 */
export const accountTexts: Record<string, unknown> = {
  community_instructions: {
    description:
      'Does your loved one live in a senior-living community that uses VelmoraTV? Then the community’s staff can connect you.\n\n' +
      'Ask the front desk to invite you as a contact, and give them your email address. You’ll get an email with everything you need to sign in.',
    boldText: ['Ask the front desk to invite you as a contact', 'your email address'],
  },
  dth_instructions: [
    guide(
      '1',
      'Turn on the TV',
      'remote',
      'Ask your loved one to turn on the TV and press the ${ICON} button on the VelmoraTV remote.',
      { icon_1: '/guide/plus-box.svg' },
    ),
    guide('2', 'Open the settings', 'menu', 'In the menu on the TV, choose Settings ${ICON}, then Family ${ICON}.', {
      icon_1: '/guide/cog.svg',
      icon_2: '/guide/account-group.svg',
    }),
    guide(
      '3',
      'Find the invite code',
      'code',
      'The invite code has six letters and numbers. Ask your loved one to read it to you, or take a photo of the TV.',
    ),
  ],
  switch_install: {
    init: [
      [
        {
          text1: 'You’re all set for your Virtual Install Call.',
          text2: 'During a Virtual Install Call, one of our specialists sets up VelmoraTV with you, step by step.',
        },
      ],
      [
        {
          text1: 'Before the call, let’s make sure that everything is ready.',
          text2: 'First, let’s make sure that everything is ready.',
        },
      ],
    ],
    makeSure: [
      [
        {
          text: 'VelmoraTV works together with the device that brings the picture to your TV, called the source device.',
          type: 'desctext',
        },
      ],
      [{ text: 'Any of these will do:', type: 'bolddesctext' }],
      [{ text: 'A cable or satellite box' }],
      [
        {
          text: 'A streaming player',
          subText: ['It needs its own HDMI cable.', 'A streaming app built into the TV isn’t enough.'],
        },
      ],
      [
        { text: 'Not sure? ', type: 'desctext' },
        { text: 'See pictures of source devices', type: 'link', link: '/pages/source-devices' },
      ],
    ],
    connect: [
      [
        { text: 'Connect the source device to ' },
        { text: 'Input 1', type: 'bold' },
        { text: ' of the Console with an HDMI cable.' },
      ],
      [{ text: 'Connect the ' }, { text: 'Output', type: 'bold' }, { text: ' of the Console to the TV.' }],
      [{ text: 'Plug in the Console and turn on the TV.' }],
    ],
    duringCall: [
      [{ text: 'Please be in the room with the TV, with the remotes at hand.' }],
      [{ text: 'A photo of the back of your TV helps our specialist. You can take it now.' }],
    ],
    professional: [
      [{ text: 'A professional installer will set up VelmoraTV for you.' }],
      [{ text: 'They will call you to find a time that suits you. The visit takes ', bold_text: 'about an hour.' }],
      [{ text: 'There’s nothing to prepare. Just make sure that someone is at home.' }],
    ],
    makeSureSelfInstall: [
      [{ text: 'You can set up VelmoraTV on your own.', type: 'bolddesctext' }],
      [{ text: 'It takes about 30 minutes. You’ll need:', type: 'desctext' }],
      [{ text: 'The Console and its cables' }],
      [{ text: 'The name and password of your Wi-Fi' }],
      [{ text: 'The TV will ask for this PIN: ', type: 'pinText', pinText: 'Your PIN', pin: '2468' }],
    ],
    url: { prod: installUrl, preprod: installUrl, beta: installUrl },
  },
  feedback: {
    feedback_dialog: { title: 'How are you enjoying VelmoraTV?', question: 'What is your feedback about?' },
    thanks_dialog: {
      title: 'Thank you!',
      texts: ['We read every comment. Yours helps us make VelmoraTV better for everyone.'],
      button_text: 'Done',
    },
    review_dealers: ['VelmoraTV Direct'],
  },
  general_feedback_regarding: [
    choice('video_calls', 'Video calls'),
    choice('messages', 'Messages'),
    choice('photos_videos', 'Photos and videos'),
    choice('vantix', 'Vantix'),
    choice('reminders', 'Reminders'),
    choice('activity_feed', 'Activity Feed'),
    choice('remote', 'VelmoraTV remote'),
    choice('other', 'Something else'),
  ],
  special_feedback: {
    'VelmoraTV Direct': {
      titles: ['Thank you!', 'Would you tell others?'],
      texts: ['A short review helps other families find a way to stay in touch.'],
      button_text: 'Write a Review',
      button_link: '/pages/review',
    },
  },
  delete_account: {
    title: 'Delete your account?',
    title_body:
      'You’re about to delete the account of ${linkedRelativeEmail}. You’ll no longer be connected to:\n${linked_accs}',
    title_body_bold: '${linkedRelativeEmail}',
    sub_heading: 'When your account is deleted:',
    body: [
      row('You can no longer call, message or see your loved ones with VelmoraTV.'),
      row('Your photos and videos are removed from their TVs.'),
      row(
        'Your loved ones lose their primary admin. Your service plan doesn’t end by itself, so please cancel it first.',
        true,
      ),
      {
        type: 'link',
        text: 'Questions? We’re happy to help. ',
        linkText: 'Contact Support',
        link: '/pages/support',
        admin: false,
      },
    ],
  },
  admin_delete_link: {
    title: 'Remove ${linkedRelativeName} from ${residentName}’s contacts?',
    title_body: '${linkedRelativeName} (${linkedRelativeEmail}) will no longer be connected to ${residentName}.',
    title_body_bold: '${linkedRelativeName},${residentName}',
    sub_heading: 'Once the contact is removed:',
    body: [
      row('${linkedRelativeName} can no longer call or message.'),
      row('The photos and videos that they sent are removed from the TV.'),
      row('You can invite them again at any time.'),
    ],
  },
  delete_other_link: {
    title: 'Remove ${linkedRelativeName}?',
    title_body: '${linkedRelativeName} (${linkedRelativeEmail}) will no longer be connected to ${residentName}.',
    title_body_bold: '${linkedRelativeName},${residentName}',
    sub_heading: 'Once the contact is removed:',
    body: [
      row('${linkedRelativeName} can no longer call or message ${residentName}.'),
      row('The photos and videos that they sent are removed from the TV.'),
      row('You can invite them again at any time.'),
    ],
  },
  delete_own_link_multi_res: {
    title: 'Disconnect from ${residentName}?',
    title_body:
      'You will no longer be connected to ${residentName}. Your account and your other connections stay as they are.',
    title_body_bold: '${residentName}',
    sub_heading: 'Once you’re disconnected:',
    body: [
      row('You can no longer call or message ${residentName}.'),
      row('The photos and videos that you sent are removed from the TV.'),
      row(
        '${residentName} loses the primary admin. Please cancel the service plan first if it is no longer needed.',
        true,
      ),
    ],
  },
  delete_own_link_single_res: {
    title: 'Disconnect from ${residentName}?',
    title_body:
      '${residentName} is the only person you’re connected to, so your account (${linkedRelativeEmail}) will be deleted too.',
    title_body_bold: 'your account,will be deleted too',
    sub_heading: 'Once you’re disconnected:',
    body: [
      row('You can no longer call or message ${residentName}.'),
      row('The photos and videos that you sent are removed from the TV.'),
      row('You’ll be signed out. To come back, you’ll need a new invite code.'),
      row(
        '${residentName} loses the primary admin. Please cancel the service plan first if it is no longer needed.',
        true,
      ),
    ],
  },
};
