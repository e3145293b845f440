const dialogs = ['ion-modal', 'ion-alert', 'ion-action-sheet', 'ion-popover'];
const selector = dialogs.map((name) => `${name}:not(.overlay-hidden)`).join();

/** The dialog on the screen that waits for an answer, the uppermost of several. */
export function openDialog(): HTMLIonModalElement | undefined {
  return [...document.querySelectorAll<HTMLIonModalElement>(selector)].at(-1);
}

/** The dialog with a page of its own that stands over everything else. */
export function topDialog(): HTMLIonModalElement | undefined {
  return [...document.querySelectorAll<HTMLIonModalElement>('ion-modal:not(.overlay-hidden)')].at(-1);
}

/** Keeps the user's taps from the app before the framework's own overlay shows. */
export const SCREEN_COVER = 'screen-cover';

/** The app waits for an answer of the server, and the user with it. */
export function isLoading(): boolean {
  return !!document.querySelector(`ion-loading, .${SCREEN_COVER}`);
}

/** Resolves when no dialog is open any more, and whoever opened the last one has had its answer. */
export async function dialogsAnswered(): Promise<void> {
  for (let dialog = openDialog(); dialog; dialog = openDialog()) {
    await dialog.onDidDismiss();
    await new Promise((resolve) => setTimeout(resolve));
  }
}
