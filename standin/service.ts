import type { LoggedRequest } from './control/readings';
import type { Codes } from './http/codes';
import type { Media } from './http/media';
import type { Sessions } from './http/sessions';
import type { LiveViews } from './tv/liveViews';
import type { Phones } from './tv/phones';
import type { Screens } from './tv/screens';
import type { Tvs } from './tv/tvs';
import { scenarios, type ScenarioName } from './world/scenarios';
import type { World } from './world/world';

export interface Letter {
  to: string;
  subject: string;
  /** The code or the link that a person would read in it. */
  text: string;
}

export interface SocketEvent {
  data: { type: string; payload: Record<string, unknown>; server_timestamp: number; sessionId: string };
}

/** The running service: its world, and the ways by which it speaks on its own. */
export interface Service {
  world: World;
  scenario: ScenarioName;
  /** The one-time code that every letter carries. */
  code: string;
  /** Where the app reaches this service, without a slash at the end. */
  url: string;
  sessions: Sessions;
  codes: Codes;
  /** Sign-in links under way, each with the address it was sent to. */
  links: Map<string, string>;
  media: Media;
  liveViews: LiveViews;
  screens: Screens;
  phones: Phones;
  mailbox: Letter[];
  requests: LoggedRequest[];
  tvs: Tvs;
  post: (letter: Letter) => void;
  /** Sends an event to everyone in the given socket rooms. */
  send: (rooms: string[], type: string, payload: Record<string, unknown>) => void;
  /** Delivers a push notice to the web app of an account, over a socket room of its own. */
  push: (
    accountId: string,
    type: string,
    payload: Record<string, unknown>,
    notification?: { title: string; body: string },
  ) => void;
}

export const resetWorld = (service: Service, scenario: ScenarioName) => {
  service.world = scenarios[scenario]();
  service.scenario = scenario;
  service.mailbox.length = 0;
  service.requests.length = 0;
  service.tvs.reset();
};
