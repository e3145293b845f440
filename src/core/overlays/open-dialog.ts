const selector = ['ion-modal', 'ion-alert', 'ion-action-sheet', 'ion-popover']
  .map((name) => `${name}:not(.overlay-hidden)`)
  .join();

/** A dialog on the screen that waits for an answer. */
export function openDialog(): HTMLIonModalElement | null {
  return document.querySelector<HTMLIonModalElement>(selector);
}

/** Resolves when no dialog is open any more, and whoever opened the last one has had its answer. */
export async function dialogsAnswered(): Promise<void> {
  for (let dialog = openDialog(); dialog; dialog = openDialog()) {
    await dialog.onDidDismiss();
    await new Promise((resolve) => setTimeout(resolve));
  }
}
