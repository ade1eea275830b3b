import type { LinkedResident, ResidentRelation } from './residents';

/** A resident as the family user who has this link to them sees them. */
export const toLinkedResident = (link: ResidentRelation): LinkedResident => ({
  ...link.resident,
  family_invites: link.family_invites,
  allow_auto_connect_bool: link.allow_auto_connect,
  admin: link.admin,
  primary_admin: link.owner,
  allow_video_call: link.allow_video_call,
  control_tv: link.control_tv,
  manage_favs: link.manage_favs,
  set_reminders: link.set_reminders,
  daily_checkin: link.daily_checkin,
  drop_in: link.drop_in,
  nick_name: link.nick_name,
  name: link.nick_name || (link.resident.name ?? ''),
  resident_name: link.resident.name,
  relation_family: link.relation_family,
  uuid: link.uuid,
});
