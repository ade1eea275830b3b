type Presence = 'no_presence' | 'one_person_present' | 'two_more_person_present' | 'presence_unknown';

/** Who was last seen in the room. */
export function presenceOf(event: { event_type?: string; count?: number } | undefined): Presence | undefined {
  if (event?.event_type === 'activity_unknown') return 'presence_unknown';
  if (event?.event_type !== 'user_presence') return undefined;
  return event.count === 0 ? 'no_presence' : event.count === 1 ? 'one_person_present' : 'two_more_person_present';
}
