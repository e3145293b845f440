import { Component, Input, inject } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { AppSharedModule } from '@shared/app-shared.module';

/** The top of the dialog's pages: a line of text, and the arrow that leads back where there is a way back. */
@Component({
  selector: 'login-header-component',
  imports: [AppSharedModule],
  template: `
    <ion-header class="ion-no-border">
      <ion-toolbar>
        @if (canGoBack) {
          <ion-buttons slot="start">
            <ion-button class="back-arrow" aria-label="返回" (click)="goBack()">
              <ion-icon slot="icon-only" name="arrow-back" />
            </ion-button>
          </ion-buttons>
        }
        @if (heading) {
          <ion-title>{{ heading }}</ion-title>
        }
      </ion-toolbar>
    </ion-header>
  `,
  styles: 'ion-toolbar { --background: transparent }',
})
export class LoginHeaderComponent {
  private readonly nav = inject(IonNav);
  private isLeaving = false;

  @Input() heading = '';
  @Input() canGoBack = true;

  /** A second step back, by tap or key, still reaches the arrow of the page that is leaving. */
  async goBack(): Promise<void> {
    if (this.isLeaving) return;
    this.isLeaving = true;
    await this.nav.pop();
  }
}
