/*
 * Serves and edits the record of a community, and the user's own profile in its chats. Routes that
 * need the record get it through communityOf, which answers 404 when there is none. Settings are
 * one flat object: updateFacility writes request fields into it, a few of them converted or
 * renamed, and facility spreads it into the details. The list of lineups is a fixed answer, while
 * the chosen lineup is stored as a setting.
 */
import { forSettings, isTrue, listOf, ok, refuse, type Call, type Route } from '../http/route';
import { contactIdOf, contactOf } from '../world/chat';
import { callFlags } from '../world/community';
import { fullName } from '../world/people';
import type { Community } from '../world/records';

const communityOf = ({ world, communityId }: Call): Community =>
  world.communities.get(communityId) ?? refuse(404, 'Record not found');

const facility = (call: Call) => {
  const { id, name, zone, time_zone, picture, settings } = communityOf(call);
  // Settings are spread last, so one that shares a name with a field before it would win.
  return { id, name, zone, time_zone, profile_picture: { url: picture }, ...settings };
};

/**
 * Fields listed here are saved as booleans. A switch left out would be saved as text, and even the
 * text 'false' counts as true in a plain condition.
 */
const FLAGS = ['dnd_disabled', ...Object.keys(callFlags)];

const updateFacility = (call: Call) => {
  const community = communityOf(call);
  // The name is taken out of the rest because it belongs to the community itself; as a setting it
  // would hide the real name in the details.
  const { facility_id: _id, name, dnd_allow_calls_from, assist_reportee_emails, ...fields } = call.input;
  if (name !== undefined) community.name = name.trim();
  if (call.files.profile_picture) community.picture = call.service.media.keep(call.files.profile_picture);
  // Later sources win: an assist_report_time of '9' is first copied as text with the other fields,
  // then replaced by the number 9. A condition that fails yields false, which Object.assign
  // ignores, so fields that weren't sent keep their values.
  Object.assign(
    community.settings,
    Object.fromEntries(
      Object.entries(fields).map(([key, value]) => [key, FLAGS.includes(key) ? isTrue(value) : value]),
    ),
    dnd_allow_calls_from !== undefined && { dnd_calls_from: dnd_allow_calls_from },
    assist_reportee_emails !== undefined && { assist_reportee_emails: listOf(assist_reportee_emails) },
    fields.assist_report_time !== undefined && { assist_report_time: Number(fields.assist_report_time) },
  );
  return ok;
};

const myProfile = ({ world, user, communityId }: Call) => {
  const contact = contactOf(world, contactIdOf(world, user, communityId));
  // The name and picture of the account replace those of the contact. A user without a full name
  // appears under the email address.
  return { ...contact, name: fullName(user) || user.email, profile_picture: { url: user.picture } };
};

export const communityRoutes: Route[] = [
  ['GET /elder_care/facilities/details', 'staff', facility],
  ['GET /elder_care/facilities/details/v2', 'user', facility],
  ['PUT /elder_care/facilities/update', forSettings, updateFacility],
  [
    'GET /elder_care/facilities/get_config_details',
    'user',
    (call: Call) => ({
      data: Object.entries(communityOf(call).flags).map(([name, show]) => ({ config: { name }, show })),
    }),
  ],
  ['GET /elder_care/facilities/package_config', 'user', (call: Call) => ({ features: communityOf(call).modules })],
  ['GET /elder_care/tels/credentials/status', 'staff', (call: Call) => ({ status: communityOf(call).telsStatus })],
  [
    'GET /elder_care_facility/lineups',
    'staff',
    {
      lineups: [
        {
          lineup_type: 'rovi',
          lineup: {
            headend: {
              id: '20781',
              system_name: 'Springfield Cable',
              channel_device: 'X',
              headend_name: 'Springfield Cable Digital',
            },
          },
        },
        { lineup_type: 'custom_lineup', lineup: { uuid: '7c1d', title: 'Maple Court House Channels' } },
      ],
    },
  ],
  [
    'POST /elder_care/facilities/update_lineup',
    forSettings,
    (call: Call) => {
      // A request without a lineup stores an empty text, which clears the choice.
      communityOf(call).settings.lineup = call.input.lineup ?? '';
      return ok;
    },
  ],
  ['GET /elder_care/chat/my_chat_profile', 'user', myProfile],
];
