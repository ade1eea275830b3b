/** Behind the info buttons of the review's rows. */
export const infos = {
  title: 'Enter a short title for this reminder that will be shown on the TV. For example, “Take your medication”.',
  description:
    'Enter a short description for this reminder that will be shown below the title. For example, “Take 2 red and 1 white pill”.',
  automatedAction:
    "Send a command to Mirun to automatically take an action after the resident acknowledges the Notification. For example, set a Notification to See What's for Dinner, then create an Automated Action to open the Dining menu.",
  start: 'Select a date and time for the reminder to display.',
  sendTo:
    "Select who will receive this reminder. You can send it to selected individual residents or Groups of residents you've created, such as Diabetics or Bridge Club.",
  behaviors: 'Add behavior to this reminder such as turning on the TV or playing a chime.',
  interimReport:
    'Interim Reports are updates (via email) on the current status of a Wellness Check. Interim Report recipients will also get the final report.',
  finalReport: 'Select any admins and staff who should only receive the final report. ',
  autoDismiss:
    'If the resident does not view the Notification within the selected time, the Notification will automatically disappear.',
};

export const receiptsInfo = (kind: 'reminder' | 'Wellness Check') =>
  `If enabled, this ${kind} is visible to family and friends (linked accounts) of a resident if the following conditions are met:• The resident is part of this ${kind} (selected in “Send to”).• This ${kind} is turned ON.\nIf enabled, family and friends can turn on “Notify Me” for this ${kind}.`;
