/**
 * Holds the wording of the TV screens as one exported record with a section per screen, and
 * changes nothing at run time. The sections differ in shape and are typed unknown, so the compiler
 * won't catch a renamed key. Placeholders such as ${RESIDENT_NAME} and #{RESIDENT_NAME} stand in
 * single quotes, so they are plain characters that a reader of the texts has to fill in. Each
 * boldText, linkText and sub_head_bold repeats a piece of its own sentence word for word: whoever
 * rewords "about two minutes" must change both places. The feedback reasons are written as strings
 * and mapped to objects with a name.
 */
const supportLine = {
  text: 'Still no picture? Contact Support and we’ll look into it.',
  linkText: 'Contact Support',
  linkURL: '/pages/support',
};

/** Vantix, favorites and the details of a TV box. */
export const tvControlTexts: Record<string, unknown> = {
  vantix_dialogs: {
    noframes: {
      heading: 'There’s no picture yet',
      texts: [
        {
          text: 'The Console of ${RESIDENT_NAME} isn’t sending a picture. Restarting it usually helps, and takes about two minutes.',
          boldText: 'about two minutes',
        },
        supportLine,
      ],
      ok_button: 'Restart the Console',
      cancel_button: 'Not Now',
    },
    restarting: {
      heading: 'The Console is restarting',
      texts: [
        { text: 'This takes about two minutes. The TV of ${RESIDENT_NAME} may go dark for a moment.' },
        { text: 'Please open Vantix again after that.' },
      ],
      ok_button: 'OK',
    },
  },
  audio_detection: { configure_faq_link: '/pages/audio-level' },
  favs_page_text: {
    intro: {
      heading: 'Choose a favorite to begin with',
      desc: [
        {
          text: 'With one press of the remote, #{RESIDENT_NAME} can watch a favorite channel. Please choose at least one.',
          boldText: 'at least one',
        },
      ],
    },
    edit: {
      heading: 'Favorites are needed',
      desc: [
        {
          text: 'In the new mode, #{RESIDENT_NAME} watches TV through favorites. Please choose at least one.',
          boldText: 'at least one',
        },
      ],
    },
    resident: {
      PASSIVE: {
        desc: [
          { text: '#{RESIDENT_NAME} uses the TV as always.' },
          { type: 'bullet', text: 'You can start a favorite from here.', boldText: 'from here' },
        ],
      },
      SIMPLIFIED_PASSIVE_OLD: {
        desc: [
          { text: 'The + button starts the next favorite.', boldText: 'next favorite' },
          { type: 'bullet', text: 'Two or three favorites work best.' },
        ],
      },
      SIMPLIFIED_PASSIVE: {
        desc: [
          { text: 'The channel buttons go through the favorites, in this order.', boldText: 'in this order' },
          { type: 'bullet', text: 'Two or three favorites work best.' },
        ],
      },
    },
  },
  vantix_feedback_screen: {
    title: 'We’re sorry to hear that',
    sub_head: 'What went wrong? Choose all that apply.',
    sub_head_bold: 'all that apply',
    reasons: [
      'It took too long to start',
      'The picture was frozen',
      'The buttons reacted slowly',
      'I couldn’t find what I wanted',
      'It disturbed #{RESIDENT_NAME}',
      'Something else',
    ].map((name) => ({ name })),
  },
  control_center_details: [
    {
      id: 'control_center',
      name: 'Console',
      items: [
        { key: 'cc_status', name: 'Status' },
        { key: 'cc_con_id', name: 'Console ID' },
        {
          key: 'network',
          name: 'Network',
          children: [
            { key: 'cc_con_type', name: 'Connection' },
            { key: 'cc_net_name', name: 'Network Name' },
            { key: 'cc_nw_mac', name: 'MAC Address' },
            { key: 'cc_nw_ip_add', name: 'IP Address' },
            { key: 'cc_nw_gateway', name: 'Gateway' },
            { key: 'cc_nw_dns', name: 'DNS Servers' },
            { key: 'cc_nw_net_mask', name: 'Subnet Mask' },
          ],
          enable_icon: 'nw_strength',
        },
        { key: 'cc_model', name: 'Model' },
        { key: 'cc_sn', name: 'Serial Number' },
        { key: 'cc_fw_ver', name: 'Firmware' },
        { key: 'cc_inputs', name: 'Inputs' },
        { key: 'cc_outputs', name: 'Outputs' },
      ],
    },
    {
      id: 'remote_details',
      name: 'Remote',
      items: [
        { key: 'rem_status', name: 'Status' },
        { key: 'rem_battery', name: 'Battery' },
        { key: 'rem_model', name: 'Model' },
        { key: 'rem_mac', name: 'MAC Address' },
        { key: 'rem_fw_ver', name: 'Firmware' },
      ],
    },
    {
      id: 'camera',
      name: 'Camera',
      items: [
        { key: 'cam_status', name: 'Status' },
        { key: 'cam_model', name: 'Model' },
        { key: 'cam_sn', name: 'Serial Number' },
      ],
    },
    {
      id: 'smart_plug',
      name: 'Smart Plug',
      items: [
        { key: 'msp_status', name: 'Status', color: { 0: '#6b6b6b', 1: '#0a635d', 2: '#766546', 3: '#c9224d' } },
        { key: 'msp_model', name: 'Model' },
        { key: 'msp_cal', name: 'Calibration' },
        {
          key: 'msp_network',
          name: 'Network',
          hide_if_BT: true,
          enable_icon: 'msp_nw_strength',
          children: [
            { key: 'msp_net_name', name: 'Network Name' },
            { key: 'msp_nw_mac', name: 'MAC Address' },
            { key: 'msp_nw_ip_add', name: 'IP Address' },
          ],
        },
        { key: 'msp_fw_ver', name: 'Firmware' },
      ],
    },
  ],
};
