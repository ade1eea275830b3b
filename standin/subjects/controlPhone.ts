/*
 * Lets a resident offer their phone to a relative and answer or end the session, by orders or by
 * buttons on the TV panel. Both ways end in `service.phones`, which holds the state; the panel
 * reads it when built and offers the moves that fit.
 */
import { fullName } from '../world/people';
import type { Desk, Panel, Tv } from './subject';

/** The resident's phone, which relatives can steer through the TV box. */
export const controlPhone = {
  orders: ({ service, accountOf, residentOf }: Desk) => ({
    /** The resident would like a relative to see the phone. */
    sharePhone: ({ resident, to }: { resident: string; to: string }) =>
      service.phones.ask(residentOf(resident), accountOf(to)),

    /** The resident's side answers a call for the phone, or ends the session. */
    phoneAnswers: ({ resident, status }: { resident: string; status: 'joined' | 'declined' | 'ended' }) =>
      service.phones.answer(residentOf(resident), status),
  }),

  panel({ service, box, resident }: Tv): Panel | undefined {
    const { phones, world } = service;
    const phone = phones.of(resident);
    const steering = phones.steeringOf(box);
    // The phone is looked up by resident and the steering by box, so the first line can stand
    // without the session lines.
    const lines = [
      ...(phone
        ? [`${phones.nameOf(phone.uuid)} ${phone.state === 'ringing' ? 'would like to see' : 'sees'} it.`]
        : []),
      ...(steering ? [`Session: ${steering.session}`] : []),
      ...(steering?.input ? [`Last input: ${steering.input}`] : []),
    ];
    const answers = { 'Show the Phone': 'joined', Decline: 'declined', End: 'ended' } as const;
    // Without a phone session there is nothing to answer; a ringing one can be accepted or
    // declined, and in another state it can only be ended.
    const offered = !phone
      ? []
      : phone.state === 'ringing'
        ? (['Show the Phone', 'Decline'] as const)
        : (['End'] as const);
    const family = world.links
      .where({ resident_id: resident.id })
      .flatMap(({ account_id }) => world.accounts.get(account_id) ?? []);
    // Answers and invitations exclude each other: relatives get buttons only while `phone` is
    // unset.
    return {
      title: 'The Phone',
      lines,
      buttons: {
        ...Object.fromEntries(offered.map((name) => [name, () => phones.answer(resident, answers[name])])),
        ...(phone
          ? {}
          : Object.fromEntries(
              family.map((one) => [`Show It to ${fullName(one) || one.email}`, () => phones.ask(resident, one)]),
            )),
      },
    };
  },
};
