import { get, post } from '@/core/api/request';
import { apiRoutes } from '@/core/http/apiRoutes';
import type { Id } from '@/core/records/common';
import type { EventAttendee } from '@/core/records/community';

const { event } = apiRoutes;

interface Attendance {
  reminderId: number;
  residentId: Id;
  hasAttended: boolean;
}

export const eventAttendeeApi = {
  getEventAttendees: (reminder_id: number) =>
    get<{ data: EventAttendee[] }>(event.list, { reminder_id }, { list: 'data', needs: ['resident.id'] }),
  updateEventAttendees: ({ reminderId, residentId, hasAttended }: Attendance) =>
    post(
      event.update,
      { reminder_id: reminderId, resident_id: residentId, has_attended_event: hasAttended },
      { sets: ['attendance', reminderId, residentId] },
    ),
};
