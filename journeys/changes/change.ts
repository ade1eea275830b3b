import type { Page } from '@playwright/test';

import type { Standin } from '../fixture';

/** One change that a person makes, for the trial that loses its answers. */
export interface Change {
  /** Such as "a reminder is switched off". */
  name: string;
  /** Of Maple Court; family@example.com if absent. */
  user?: string;
  /** The request that makes it, as "POST /elder_care/reminders/toggle"; "speak_chat" for what is written into a chat. */
  request: string;
  /** From the first page after the sign-in to the page that shows what is changed. */
  open: (page: Page) => Promise<unknown>;
  /** From there on; a form that succeeds leads back there. */
  make: (page: Page) => Promise<unknown>;
  /** What that page says of it, once it has loaded. */
  reading: (page: Page) => Promise<unknown>;
  /** Before all else, for what must be there. */
  prepare?: (standin: Standin) => Promise<unknown>;
}

/** Answers a question with a button that the trial takes for a notice's and would press by itself. */
export const answer = (page: Page, name: string) =>
  page.getByRole('dialog').getByRole('button', { name, exact: true }).dispatchEvent('click');

/** Notices that stand in the way are closed, as people do; what lies under an open menu can’t be. */
export const closeNotices = (page: Page) =>
  page.addLocatorHandler(
    page
      .locator('[role=dialog]:not([inert] *)')
      .getByRole('button', { name: /^(OK|Continue|Finish|Don't ask me again)$/ }),
    (button) => button.click(),
  );
