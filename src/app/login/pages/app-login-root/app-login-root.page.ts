import { Component, DestroyRef, ViewChild, inject } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { LoadingController } from '@ionic/angular/loading-controller';
import { Platform } from '@ionic/angular/platform';
import { LoginCompletion } from '../../login-completion';
import { AppLoginHomePage } from '../app-login-home/app-login-home.page';

/** The dialog handles the back key before the page below it, and after an alert above it. */
const BACK_KEY_PRIORITY = 98;

/** The login dialog's frame: a page stack of its own. */
@Component({
  selector: 'app-login-root-page',
  imports: [IonNav],
  providers: [LoginCompletion],
  // No swipe back: some of the pages have no way back.
  template: '<ion-nav [root]="homePage" [swipeGesture]="false" />',
})
export class AppLoginRootPage {
  private readonly loadingController = inject(LoadingController);

  @ViewChild(IonNav) nav!: IonNav;

  readonly homePage = AppLoginHomePage;

  constructor() {
    const backKey = inject(Platform).backButton.subscribeWithPriority(BACK_KEY_PRIORITY, () => this.stepBack());
    inject(DestroyRef).onDestroy(() => backKey.unsubscribe());
  }

  /** The back key does what the page's own arrow does. Without an arrow it does nothing. */
  async stepBack(): Promise<void> {
    if (await this.loadingController.getTop()) return;
    const page = await this.nav.getActive();
    page?.element?.querySelector<HTMLElement>('.back-arrow')?.click();
  }
}
