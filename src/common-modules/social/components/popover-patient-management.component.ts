/*
 * Offers two actions on a circle's patients as a popover menu. A tap dismisses the popover with
 * the whole entry as its result, and whoever opened it carries the action out. Nothing is changed
 * here.
 */
import { Component, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import personAdd from '@icons/person-add.svg';
import personRemove from '@icons/person-remove.svg';
import { AppSharedModule } from '@shared/app-shared.module';

export interface PatientManagementItem {
  /**
   * Serves to track the rows, so it has to be unique among the entries.
   */
  id: number;
  title: string;
  /**
   * Tells the opener which action was chosen; a new action needs its name added here and an entry
   * in `items`.
   */
  handleName: 'removePatient' | 'inviteJoin';
}

/** What can be done with the patients of a circle. A popover that closes with the chosen entry. */
@Component({
  selector: 'popover-patient-management-component',
  imports: [AppSharedModule],
  template: `
    <ion-list lines="full">
      @for (item of items; track item.id) {
        <ion-item button detail="false" (click)="popoverController.dismiss(item)">
          <ion-icon slot="start" aria-hidden="true" [icon]="item.icon" [class]="item.hue" />
          <ion-label>{{ item.title }}</ion-label>
        </ion-item>
      }
    </ion-list>
  `,
  styles: `
    ion-icon {
      margin-inline-end: 12px;
      padding: 7px;
      border-radius: 50%;
      background: var(--hue-soft);
      color: var(--hue);
      font-size: 18px;
    }
  `,
})
export class PopoverPatientManagementComponent {
  readonly popoverController = inject(PopoverController);

  /**
   * The icon and hue are for the template only, though they travel along in the dismissed entry.
   */
  readonly items: (PatientManagementItem & { icon: string; hue: string })[] = [
    { id: 1, title: '移除患者', handleName: 'removePatient', icon: personRemove, hue: 'hue-rose' },
    { id: 2, title: '邀请加入社区', handleName: 'inviteJoin', icon: personAdd, hue: 'hue-green' },
  ];
}
