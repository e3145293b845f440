import { Component } from '@angular/core';
import { RelativeInUseComponent } from '@core/login/relative-in-use.component';
import { defineCustomElement } from '@ionic/core/components/ion-footer.js';

defineCustomElement();

/** The framework's footer, for all that `PageFooterComponent` leaves it: no element can be two components. */
@Component({
  selector: 'ion-footer:not([button])',
  imports: [RelativeInUseComponent],
  template: '<relative-in-use /><ng-content />',
})
export class PlainFooterComponent {}
