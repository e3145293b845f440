import { Component } from '@angular/core';
import { IonHeader } from '@ionic/angular/ion-header';

/** The framework's header, for all that `PageHeaderComponent` leaves it: no element can be two components. */
@Component({ selector: 'ion-header:not([heading])', template: '<ng-content />' })
export class PlainHeaderComponent extends IonHeader {}
