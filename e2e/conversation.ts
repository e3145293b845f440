import type { Page } from '@playwright/test';
import { expect, shownPage } from './app';

/** A patient's questions and their answers, on the screen of whoever takes part. */
export const conversation = (page: Page) => shownPage(page, 'question-detail-page');

export const entries = (page: Page) => conversation(page).locator('question-detail-item-component');

// By its element: a page below a loading overlay is hidden from screen readers.
export const draft = (page: Page) => conversation(page).locator('ion-footer textarea').first();

export const send = (page: Page) => conversation(page).getByRole('button', { name: '发送', exact: true }).click();

/** Answers the patient whose conversation is open. */
export async function answer(doctor: Page, text: string): Promise<void> {
  await draft(doctor).fill(text);
  await send(doctor);
  await expect(entries(doctor).last()).toContainText(text);
}
