import type { Page } from '@playwright/test';

/** The screen in front is the last one: those it covers stay in the page. */
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true }).last();
export const press = (page: Page, name: string | RegExp) => button(page, name).click();
