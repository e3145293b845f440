import { Injectable } from '@angular/core';
import { ModalController as FrameworkController } from '@ionic/angular/modal-controller';

/**
 * The screen framework's controller of dialogs. The framework wants its own provided at the start, with the whole dialog
 * in the first screen; this one comes with whoever injects it.
 */
@Injectable({ providedIn: 'root' })
export class ModalController extends FrameworkController {}
