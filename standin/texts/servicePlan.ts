/**
 * Gathers the wording for service plans: prices, billing notes, and the steps of cancelling a plan
 * or deleting a membership. Small helpers build the repeated parts on loading, and the exported
 * record places them by screen. Fields ending in _del_mem carry the deletion wording beside the
 * cancellation wording, so a change to one usually calls for a look at its partner. Markers such
 * as #{PLAN_TYPE} are literal text even inside backticks, since only ${...} is evaluated there.
 */
const reasons = [
  '#{RESIDENT_NAME} no longer needs it',
  'We don’t use it enough',
  'It costs too much',
  'Something didn’t work',
  'We found another service',
  'Another reason',
];

/**
 * Shared by the monthly and annual plans, which can be changed or cancelled but not deleted as a
 * membership. The lifetime plan is written out by hand because its flags differ: delete_membership
 * is true and change_cancel_plan is absent, so it reads as undefined.
 */
const plan = (type: string) => ({ type, change_cancel_plan: true, delete_membership: false });

/**
 * Puts the given sentence in as the first of three points, each introduced by •. whatEnds('The
 * service ends today.') yields “Here’s what happens next:•The service ends today.•After that, …”.
 * bold repeats the marker exactly as it stands in the text, so renaming #{BILLING_END_DATE} means
 * changing both places; the deletion sentence doesn't contain it.
 */
const whatEnds = (end: string) => ({
  text: `Here’s what happens next:•${end}•After that, #{RESIDENT_NAME}’s TV works without VelmoraTV.•You can start a new plan at any time.`,
  bold: ['#{BILLING_END_DATE}'],
  active: true,
});

/**
 * The plan names, such as 'Monthly Billing', act as keys in plan_details, in
 * membership_service_payment and beside them, so a rename has to cover all three. 'Lifetime Plan'
 * has no payment entry, and looking it up there gives undefined. Amounts are display strings with
 * their currency sign, not numbers to calculate with. onlySkarvel holds the string 'true', which a
 * strict comparison with the boolean true would not match.
 */
export const servicePlanTexts: Record<string, unknown> = {
  membership_service_plan_costing: {
    plan_details: {
      'Monthly Billing': plan('monthly plan'),
      'Annual Billing': plan('annual plan'),
      'Lifetime Plan': { type: 'lifetime plan', is_lifetime: true, hide_cards: true, delete_membership: true },
    },
    membership_service_payment: {
      'Monthly Billing': [{ title: 'About this invoice', text: 'Paid automatically each month.' }],
      'Annual Billing': [{ title: 'About this invoice', text: 'Paid automatically each year.' }],
    },
    'Monthly Billing': [{ title: 'Service plan', amount: '$29.99', plan: 'a month', bold: true }],
    'Annual Billing': [{ title: 'Service plan', amount: '$299', plan: 'a year', bold: true }],
    'Lifetime Plan': [{ title: 'Service plan', amount: '$449', plan: 'paid once', bold: true }],
  },
  service_plan_more_information: {
    cancellation_title: 'Your plan was canceled',
    payment_failure_title: 'Your payment didn’t go through',
    cancelled_subtitle: 'VelmoraTV for #{RESIDENT_NAME} ends soon.',
    failure_warning_text: 'Please check your card. Without a payment, the service ends on #{60_days_end_date}.',
    failure_warning_text_bold: '#{60_days_end_date}',
    cancelled_warning_text: 'The service ends on #{end_date}. Until then, everything works as usual.',
    cancelled_warning_text_bold: '#{end_date}',
    moreInformationPoints: [
      { text: 'After that day, calls, messages and photos no longer reach the TV.' },
      { text: 'To keep the service, choose a plan before it ends.' },
      { text: 'The TV itself keeps working.' },
      { text: 'Your Skarvel plan is billed separately.', onlySkarvel: 'true' },
    ],
  },
  cancel_service_plan_confirmation_page: {
    title: 'Cancel #{RESIDENT_NAME}’s #{PLAN_TYPE}?',
    title_del_mem: 'Delete #{RESIDENT_NAME}’s #{PLAN_TYPE}?',
    line1: 'If something isn’t working, we’d love to fix it first.',
    line1_del_mem: 'Deleting the #{PLAN_TYPE} also deletes the membership.',
    line1_bold: ['fix it first'],
    lifetime_text: '#{RESIDENT_NAME}’s lifetime plan can’t be restored once it is deleted.',
    line2: [whatEnds('The plan runs until #{BILLING_END_DATE}.')],
    line2_del_mem: [whatEnds('The service ends today.')],
    delete_button_text: 'Delete #{PLAN_TYPE}',
  },
  cancel_service_plan_reasons_page: {
    before_cancel_page_info: {
      title: 'Before you cancel',
      title_del_mem: 'Before you delete the membership',
      sub_head: 'Would you tell us why? Choose all that apply.',
      sub_head_bold: ['all that apply'],
      reasons: reasons.map((name) => ({ name })),
      bottom_text1: 'Thank you. This helps us get better.',
      bottom_text2: '',
    },
    cancel_plan_confirm_modal: {
      line1: 'The service ends on #{BILLING_END_DATE}. Until then, everything works as usual.',
      line1_del_mem: 'The service ends today, and you will be signed out.',
      line1_bold: ['#{BILLING_END_DATE}', 'ends today'],
      line2: 'To cancel, type CANCEL PLAN below.',
      line2_del_mem: 'To delete the membership, type DELETE below.',
      line2_bold: ['CANCEL PLAN', 'DELETE'],
    },
    plan_cancelled_success_modal: {
      title: 'Your plan was canceled',
      desc: 'You can use VelmoraTV until #{BILLING_END_DATE}. Thank you for the time together.',
    },
    delete_membership_modal: {
      title: 'Your membership was deleted',
      desc: 'Thank you for the time together. You’re always welcome back.',
    },
  },
  membership_service_plan_information: {
    // No button of the app leads there.
    contact_text: 'Change your card or your plan at #{SITE}/manageServicePlan.',
    line_1: 'This plan is for the TVs of ${RESIDENT_NAME}.',
    line_2: 'It renews by itself until you cancel it.',
  },
};
