import { Injectable } from '@angular/core';
import { PopoverController as FrameworkController } from '@ionic/angular/popover-controller';

/** The screen framework's controller of popovers, which comes with whoever injects it, like `ModalController`. */
@Injectable({ providedIn: 'root' })
export class PopoverController extends FrameworkController {}
