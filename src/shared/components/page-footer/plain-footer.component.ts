import { Component } from '@angular/core';
import { AccountInUseComponent } from '@core/login/account-in-use.component';
import { defineCustomElement } from '@ionic/core/components/ion-footer.js';

defineCustomElement();

/** The framework's footer, for all that `PageFooterComponent` leaves it: no element can be two components. */
@Component({
  selector: 'ion-footer:not([button])',
  imports: [AccountInUseComponent],
  template: '<account-in-use /><ng-content />',
})
export class PlainFooterComponent {}
