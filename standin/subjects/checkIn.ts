import { DateTime } from 'luxon';

import { tellAboutResident } from '../events';
import { notFound } from '../http/route';
import type { Service } from '../service';
import { addAccount, addLink } from '../world/build';
import { addReminder } from '../world/buildCare';
import { at, iso, minutesAgo, now } from '../world/clock';
import type { Resident } from '../world/records';
import { executionsOf, reaches } from '../world/reminders';
import type { World } from '../world/world';
import type { Desk, Place, Tv } from './subject';

interface Run {
  /** Such as FIRST_ALERT_NOTIFIED (started), NOTIFIED (overdue) or RESIDENT_ACKNOWLEDGED. */
  status: string;
  /** When the family is alerted; below 0: to come. */
  alertMinutesAgo?: number;
  /** "captured", or why there is no photo. */
  photo?: string;
}

const checkInOf = (world: World, { id }: Resident) =>
  world.reminders.all().find((one) => one.fields.daily_checkin && reaches(world, one, id));

const report = (
  service: Service,
  resident: Resident,
  { status, alertMinutesAgo = status === 'FIRST_ALERT_NOTIFIED' ? -60 : 0, photo = '' }: Run,
) => {
  const { world } = service;
  const checkIn = checkInOf(world, resident) ?? notFound();
  const answered = status.endsWith('_ACKNOWLEDGED') && !status.startsWith('FIRST');
  const run = {
    status,
    at: iso(minutesAgo(alertMinutesAgo)),
    message: '',
    photo_status: photo,
    picture: photo === 'captured' ? '/pictures/photo-living-room.svg' : '',
    cleared_at: answered ? iso(now()) : '',
    cleared_by: answered ? resident.name : '',
  };
  const newest = executionsOf(world, [checkIn.id], resident.id)[0];
  // An answer belongs to the run that has begun.
  if (newest && now().diff(DateTime.fromISO(newest.at), 'hours').hours < 12)
    Object.assign(newest, run, answered && { at: newest.at });
  else world.executions.add({ reminder_id: checkIn.id, resident_id: resident.id, ...run });
  checkIn.fields.photo_ack = photo !== '';
  tellAboutResident(service, resident.id, 'DAILY_CHECKIN_STATUS_UPDATE');
};

export const checkIn = {
  /** The family that has the service at home asks for a sign of life each morning. */
  mapleCourt: ({ world, named }: Place) => {
    const joan = named('Joan Ellis');
    const ben = addAccount(world, 'Ben Ellis', 'ben@example.com', { mobile_number: '+12025550163' });
    addLink(world, ben, joan, { nick_name: 'Mom', relation_family: 'Mom', permissions: { daily_checkin: true } });
    const community = world.communities.get(joan.community_id)!;
    const daily = addReminder(world, community, 'Good morning, Joan!', at(14, '10:00'), [`Resident:${joan.id}`], {
      message: 'Press + to let your family know you’re up.',
      daily_checkin: true,
      wellness_check: true,
      global: false,
      by_family: true,
      alert: 120,
      alert_frequency: 30,
      photo_ack: false,
      primary_admin_email: 'home@example.com',
    });
    for (let day = 7; day >= 1; day--) {
      world.executions.add({
        reminder_id: daily.id,
        resident_id: joan.id,
        at: iso(at(day, '10:00')),
        status: 'RESIDENT_ACKNOWLEDGED',
        cleared_at: iso(at(day, `08:${10 + day * 5}`)),
        cleared_by: 'Joan Ellis',
        message: '',
        photo_status: '',
        picture: '',
      });
    }
  },

  orders: ({ service, residentOf }: Desk) => ({
    /** Starts today's Daily Check-In of a resident, or says how it went on. */
    checkIn: ({ resident, ...run }: { resident: string } & Run) => report(service, residentOf(resident), run),
    /** As if a resident's Daily Check-In had never been set up. */
    removeCheckIn: ({ resident }: { resident: string }) => {
      const { id } = residentOf(resident);
      service.world.reminders.remove(checkInOf(service.world, residentOf(resident))?.id ?? notFound());
      tellAboutResident(service, id, 'DAILY_CHECKIN_STATUS_UPDATE');
    },
  }),

  panel: ({ service, resident }: Tv) => {
    const daily = checkInOf(service.world, resident);
    const newest = daily && executionsOf(service.world, [daily.id], resident.id)[0];
    return newest?.cleared_at === ''
      ? {
          title: daily?.fields.label ?? '',
          buttons: { 'I’m Up': () => report(service, resident, { status: 'RESIDENT_ACKNOWLEDGED' }) },
        }
      : undefined;
  },
};
