import type { Fault } from '../control/faults';
import type { Service } from '../service';
import type { Sockets } from '../socket';
import type { Account, Box, Community, Resident } from '../world/records';
import type { World } from '../world/world';

/** Where seed data goes: the world so far, and its main community. */
export interface Place {
  world: World;
  court: Community;
  named: (name: string) => Resident;
}

/** What orders work with. Accounts are named by their e-mail address, residents by their name or id. */
export interface Desk {
  service: Service;
  sockets: Sockets;
  faults: Fault[];
  accountOf: (email: string | undefined) => Account;
  residentOf: (name: string) => Resident;
}

/** The TV whose page is open. */
export interface Tv {
  service: Service;
  box: Box;
  resident: Resident;
}

/** What a TV shows of a subject, and what the resident can do about it. */
export interface Panel {
  title: string;
  lines?: string[];
  pictures?: string[];
  links?: { text: string; address: string }[];
  /** A text box with this label; the buttons get what is typed. */
  ask?: string;
  buttons?: Record<string, (typed: string) => unknown>;
  /** The TV chimes once when it first shows this. */
  chime?: string;
}

/** One subject of the service, whole: a file that only its area touches. */
export interface Subject {
  /** Seed data of the smallest community, in which tests run. Every scenario has it. */
  roads?: (place: Place) => void;
  /** What people find at Maple Court beyond that. */
  mapleCourt?: (place: Place) => void;
  /** What a person or a test can make the other side do. Each name is an address below /standin/. */
  orders?: (desk: Desk) => Record<string, (order: never) => unknown>;
  /** Its part of the page /tv, while there is something to show. */
  panel?: (tv: Tv) => Panel | Panel[] | undefined;
}
