import { Component } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';

/** The framework's footer, for all that `PageFooterComponent` leaves it: no element can be two components. */
@Component({ selector: 'ion-footer:not([button])', template: '<ng-content />' })
export class PlainFooterComponent extends IonFooter {}
