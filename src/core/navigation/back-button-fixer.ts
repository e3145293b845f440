import { Injectable, inject } from '@angular/core';
import { isLoading, openDialog } from '@core/overlays/open-dialog';
import { Platform } from '@ionic/angular/platform';
import { AppLocationStrategy } from './app-location-strategy';
import { AppNavController } from './app-nav-controller';

/** Above the framework's own handler, below the one that closes the open dialog. */
const pagePriority = 1;

/** Makes the phone's back key and the browser's back button close a page, as the arrow in its header does. */
@Injectable({ providedIn: 'root' })
export class BackButtonFixer {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly locationStrategy = inject(AppLocationStrategy);
  private readonly platform = inject(Platform);

  /** The full address the app was opened with. */
  entranceURL?: string;

  init(entranceURL: string): void {
    this.entranceURL = entranceURL;
    // Nothing closes while the app waits for the server: the user would not learn what has become of a save.
    this.platform.backButton.subscribeWithPriority(Infinity, (next) => {
      if (!isLoading()) next();
    });
    this.platform.backButton.subscribeWithPriority(pagePriority, () => {
      const dialog = openDialog();
      if (!dialog) this.appNavCtrl.goBack();
      // The framework has closed nothing: the dialog must be answered first, or a toast stands above it.
      else if (dialog.backdropDismiss) void dialog.dismiss(undefined, 'backdrop');
    });
    this.locationStrategy.watchSteps({
      back: () => document.dispatchEvent(new Event('backbutton')),
      open: (address) => void this.appNavCtrl.push(address),
    });
  }

  /** For a web page in WeChat: a step back opens the entrance address again. */
  initWechat(entranceURL: string): void {
    this.entranceURL = entranceURL;
    console.log('entrance url set: ', entranceURL);
    this.locationStrategy.watchSteps({
      back: () => {
        window.location.replace(entranceURL);
        window.location.reload();
      },
      open: (address) => void this.appNavCtrl.push(address),
    });
  }
}
