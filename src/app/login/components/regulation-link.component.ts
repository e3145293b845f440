/*
 * Pushes the agreement page onto the surrounding IonNav, so going back returns to the page with
 * the link.
 */
import { Component, inject } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { AppRegisterRegulationPage } from '../pages/app-register-regulation/app-register-regulation.page';

/** A link to the user agreement, with the text that stands before it. */
@Component({
  selector: 'regulation-link-component',
  template: '<button type="button" (click)="open()"><ng-content /> <span>《用户协议和隐私政策》</span></button>',
  styles: `
    button {
      min-height: 44px;
    }
    span {
      display: inline-block;
      color: var(--accent);
    }
  `,
})
export class RegulationLinkComponent {
  /**
   * The injection is not optional: outside an ion-nav the component cannot be created.
   */
  private readonly nav = inject(IonNav);

  open() {
    return this.nav.push(AppRegisterRegulationPage);
  }
}
