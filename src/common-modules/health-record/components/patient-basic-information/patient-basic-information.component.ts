import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import createOutline from '@icons/create-outline.svg';
import female from '@icons/female.svg';
import male from '@icons/male.svg';
import swapHorizontal from '@icons/swap-horizontal.svg';
import type { RecMain } from '@shared/health-record/server/health-record.server';
import { PictureFallbackDirective } from '@shared/pictures/picture-fallback.directive';

interface BasicInformationOptions {
  canSwitchAccount?: boolean;
  showMemoName?: boolean;
}

/** The card of the person whose record is shown, on all homes of the record. */
@Component({
  selector: 'patient-basic-information-component',
  imports: [IonIcon, PictureFallbackDirective],
  templateUrl: './patient-basic-information.component.html',
  styleUrl: './patient-basic-information.component.css',
})
export class PatientBasicInformationComponent {
  readonly icons = { createOutline, female, male, swapHorizontal };

  @Input({ required: true }) information: RecMain | null | undefined;
  /** The name under which the viewing doctor remembers the person. */
  @Input() memoName?: string;
  @Input() options: BasicInformationOptions = {};
  @Output() readonly switchAccount = new EventEmitter<void>();
  @Output() readonly editMemoName = new EventEmitter<void>();
}
