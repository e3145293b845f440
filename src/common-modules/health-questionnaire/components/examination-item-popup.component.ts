/*
 * Shows one examination's name as the heading of a dialog and its description as the text, with a
 * button that closes it without a result.
 */
import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import type { ExaminationItem } from '../questionnaire';

/** What an examination is for. */
@Component({
  selector: 'examination-item-popup',
  imports: [DialogCardComponent, IonButton],
  template: `
    <dialog-card #card [header]="obj.name">
      <p>{{ obj.description }}</p>
      <ion-button (click)="card.close()">我知道啦</ion-button>
    </dialog-card>
  `,
})
export class ExaminationItemPopup {
  /**
   * Passed in by whoever opens the dialog, under this very name. The template reads it without a
   * check for null, so it has to be there from the start.
   */
  @Input({ required: true }) obj!: ExaminationItem;
}
