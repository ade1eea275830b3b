import { staffChannel, userChannel } from '../events';
import { refuse } from '../http/route';
import { runDueReminders } from '../reminderRuns';
import { resetWorld, type Service } from '../service';
import type { Sockets } from '../socket';
import { subjects } from '../subjects';
import type { Desk, Subject } from '../subjects/subject';
import { setClock } from '../world/clock';
import { accountFor } from '../world/people';
import type { ScenarioName } from '../world/scenarios';
import type { Fault } from './faults';

type OrdersOf<One> = One extends { orders: (desk: Desk) => infer Own } ? Own : never;
type All<Union> = (Union extends unknown ? (one: Union) => void : never) extends (all: infer Whole) => void
  ? Whole
  : never;

/** Those of the service itself; the others lie with their subjects. */
const ownOrders = ({ service, sockets: { namespace }, faults, accountOf }: Desk) => ({
  /** Sends any event to an account, to a community's staff, or to a socket room. */
  emit: ({
    user,
    community,
    room,
    type,
    payload,
  }: {
    user?: string;
    community?: string;
    room?: string;
    type: string;
    payload?: Record<string, unknown>;
  }) => {
    if (!type) return refuse(422, 'Name the type of the event.');
    const communityId = community ?? service.world.communities.all()[0]?.id ?? '';
    service.send([room ?? (user ? userChannel(accountOf(user).id) : staffChannel(communityId))], type, {
      facility_id: communityId,
      ...payload,
    });
  },

  /** Makes requests fail, answer late or never, or lose their answer, until they are cleared or have happened `times` times. */
  fail: (fault: Fault) =>
    void (fault.path ? faults.push(fault) : refuse(422, 'Name the path of the requests that shall fail.')),
  clearFaults: () => void faults.splice(0),

  /** Delivers a push notice to the web app of an account. */
  push: ({
    user,
    type,
    payload = {},
    title = '',
    body = '',
  }: {
    user: string;
    type: string;
    payload?: Record<string, unknown>;
    title?: string;
    body?: string;
  }) => service.push(accountOf(user).id, type, payload, { title, body }),

  /** Has the app invite a relative to try something ("reminder", "its_been_a_while" …), from their next start on. */
  nudge: ({ user, name }: { user: string; name: string }) => {
    accountOf(user).nudges[name] = '';
  },

  /** Closes the sockets of an account, or all. */
  closeSockets: ({ user }: { user?: string } = {}) => {
    for (const socket of namespace.sockets.values())
      if (!user || socket.data.email === accountOf(user).email) socket.disconnect(true);
  },

  /**
   * Moves the service's clock, which runs on from there: { to: '2026-03-08T01:59' }, or back to the present. Reminders whose
   * time comes with it run once.
   */
  clock: ({ to }: { to?: string } = {}) => {
    runDueReminders(service);
    const ahead = setClock(to);
    runDueReminders(service);
    return { ahead };
  },

  /** Begins again, with other people or at another time if wanted. */
  reset: ({ scenario = service.scenario, startAt }: { scenario?: ScenarioName; startAt?: string } = {}) => {
    faults.splice(0);
    setClock(startAt);
    resetWorld(service, scenario);
  },
});

export type Orders = ReturnType<typeof ownOrders> & All<OrdersOf<(typeof subjects)[number]>>;

export const ordersFor = (service: Service, sockets: Sockets, faults: Fault[]): Orders => {
  const desk: Desk = {
    service,
    sockets,
    faults,
    accountOf: (email) => accountFor(service.world, email ?? '') ?? refuse(404, `There is no account ${email}.`),
    residentOf: (name) =>
      service.world.residents.get(name) ??
      service.world.residents.find({ name }) ??
      refuse(404, `There is no resident ${name}.`),
  };
  return Object.assign(
    ownOrders(desk),
    ...(subjects as readonly Subject[]).map(({ orders }) => orders?.(desk)),
  ) as Orders;
};
