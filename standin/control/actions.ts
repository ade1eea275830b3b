import { DateTime } from 'luxon';
import { callRoom, say } from '../chatEvents';
import { staffChannel, tellAboutBox, tellAboutResident, userChannel } from '../events';
import { notFound, refuse } from '../http/route';
import { setCallStatus } from '../routes/chat';
import { resetWorld, type Service } from '../service';
import type { Sockets } from '../socket';
import { familyContactId, privateRoom, residentContactId, staffContactId } from '../world/chat';
import { iso, minutesAgo, now } from '../world/clock';
import { accountFor } from '../world/people';
import type { Resident } from '../world/records';
import { executionsOf, reaches, wellnessOf } from '../world/reminders';
import type { ScenarioName } from '../world/scenarios';
import type {
  BoxOrder,
  CallOrder,
  CheckInOrder,
  EmitOrder,
  Fault,
  LiveViewOrder,
  LostNetwork,
  PushOrder,
  SayOrder,
} from './orders';

const POWER = { on: 1, off: 0, unknown: -1 };

/** What a person or a test can make the other side do. Each name is an address below /standin/. */
export const controlActions = (service: Service, { namespace }: Sockets, faults: Fault[]) => {
  const accountOf = (email: string | undefined) =>
    accountFor(service.world, email ?? '') ?? refuse(404, `There is no account ${email}.`);
  const residentOf = (name: string): Resident =>
    service.world.residents.get(name) ??
    service.world.residents.find({ name }) ??
    refuse(404, `There is no resident ${name}.`);
  const roomBetween = (resident: Resident, to?: string) =>
    privateRoom(service.world, resident.community_id, [
      to ? familyContactId(accountOf(to).id) : staffContactId(resident.community_id),
      residentContactId(resident.id),
    ]);
  const messageOf = (id: string) => service.world.messages.get(id) ?? notFound();

  return {
    emit: ({ user, community, room, type, payload }: EmitOrder) => {
      const communityId = community ?? service.world.communities.all()[0]?.id ?? '';
      service.send([room ?? (user ? userChannel(accountOf(user).id) : staffChannel(communityId))], type, {
        facility_id: communityId,
        ...payload,
      });
    },

    box: ({ id, online, power, battery, state, install }: BoxOrder) => {
      const box = service.world.boxes.get(id) ?? refuse(404, `There is no TV box ${id}.`);
      if (online !== undefined) {
        box.online = online;
        tellAboutBox(service, id, 'POWER_STATE_CHANGE_2', { to_val: online });
      }
      const details = box.state.remote_control_details as Record<string, unknown>;
      Object.assign(box.state, {
        ...state,
        updated_at_timestamp: Math.floor(Date.now() / 1000),
        ...(power && { power_state: POWER[power] }),
        ...(battery !== undefined && {
          remote_battery_level: battery,
          remote_control_details: { ...details, battery_level: battery },
        }),
      });
      if (install !== undefined) {
        box.install = install ?? undefined;
        box.state.current_state = install ? 6 : 0;
      }
      tellAboutBox(service, id, 'STATE_CHANGE', install === null ? { cd_type: 'SETUP_COMPLETED' } : {});
      if (battery !== undefined && battery <= 20)
        tellAboutBox(service, id, battery <= 10 ? 'BATTERY_LEVEL_VERY_LOW' : 'BATTERY_LEVEL_LOW');
    },

    say: ({ resident, to, text = '', type = 'text' }: SayOrder) => {
      const person = residentOf(resident);
      const message = say(service, roomBetween(person, to), {
        chat_contact_id: residentContactId(person.id),
        message_type: type,
        message_body: text,
      });
      return { chat_message_id: message.id };
    },

    call: ({ resident, to }: CallOrder) => service.tvs.callFrom(residentOf(resident), to ? accountOf(to) : undefined),

    /** Takes the network from the TV or the app for a while; the other side's picture stops. */
    loseNetwork: ({ chat_message_id, side, seconds }: LostNetwork) =>
      service.tvs.cut(chat_message_id, side === 'tv', seconds),

    callStatus: ({ chat_message_id, status, reason }: { chat_message_id: string; status: string; reason?: string }) =>
      setCallStatus({ service, world: service.world }, messageOf(chat_message_id), status, reason ? { reason } : {}),

    /** Says something in a call's own room, as the TV does during a call. */
    inCall: ({
      chat_message_id,
      type,
      payload,
    }: {
      chat_message_id: string;
      type: string;
      payload?: Record<string, unknown>;
    }) =>
      service.send([callRoom(chat_message_id)], type, {
        facility_id: messageOf(chat_message_id).facility_id,
        ...payload,
      }),

    liveView: ({ box, message }: LiveViewOrder) => service.liveViews.say(box, message),

    wellnessCheck: ({ resident, open }: { resident: string; open: boolean }) => {
      const { world } = service;
      const person = residentOf(resident);
      const check =
        world.reminders
          .all()
          .find((one) => one.fields.wellness_check && !one.fields.daily_checkin && reaches(world, one, person.id)) ??
        notFound();
      const run = { reminder_id: check.id, resident_id: person.id, message: '', photo_status: '', picture: '' };
      if (open) world.executions.add({ ...run, at: iso(now()), status: 'NOTIFIED', cleared_at: '', cleared_by: '' });
      else
        Object.assign(executionsOf(world, [check.id], person.id)[0] ?? {}, {
          status: 'RESIDENT_ACKNOWLEDGED',
          cleared_at: iso(now()),
          cleared_by: person.name,
        });
      tellAboutResident(service, person.id, 'RESIDENT_WELLNESS_CHECK_UPDATE', wellnessOf(world, person.id));
    },

    checkIn: ({
      resident,
      status,
      alertMinutesAgo = status === 'FIRST_ALERT_NOTIFIED' ? -60 : 0,
      photo = '',
    }: CheckInOrder) => {
      const { world } = service;
      const person = residentOf(resident);
      const checkIn =
        world.reminders.all().find((one) => one.fields.daily_checkin && reaches(world, one, person.id)) ?? notFound();
      const answered = status.endsWith('_ACKNOWLEDGED') && !status.startsWith('FIRST');
      const run = {
        status,
        at: iso(minutesAgo(alertMinutesAgo)),
        message: '',
        photo_status: photo,
        picture: photo === 'captured' ? '/pictures/photo-living-room.svg' : '',
        cleared_at: answered ? iso(now()) : '',
        cleared_by: answered ? person.name : '',
      };
      const newest = executionsOf(world, [checkIn.id], person.id)[0];
      if (newest && now().diff(DateTime.fromISO(newest.at), 'hours').hours < 12) Object.assign(newest, run);
      else world.executions.add({ reminder_id: checkIn.id, resident_id: person.id, ...run });
      checkIn.fields.photo_ack = photo !== '';
      tellAboutResident(service, person.id, 'DAILY_CHECKIN_STATUS_UPDATE');
    },

    fail: (fault: Fault) => void faults.push(fault),
    clearFaults: () => void faults.splice(0),

    push: ({ user, type, payload = {}, title = '', body = '' }: PushOrder) =>
      service.push(accountOf(user).id, type, payload, { title, body }),

    nudge: ({ user, name }: { user: string; name: string }) => {
      accountOf(user).nudges[name] = '';
    },

    closeSockets: ({ user }: { user?: string }) => {
      for (const socket of namespace.sockets.values())
        if (!user || socket.data.email === accountOf(user).email) socket.disconnect(true);
    },

    reset: ({ scenario }: { scenario?: ScenarioName }) => {
      faults.splice(0);
      resetWorld(service, scenario ?? service.scenario);
    },
  };
};
