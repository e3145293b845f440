import { Component, inject } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { PopoverController } from '@core/overlays/popover-controller';
import { type RecordModule, recordModules } from '../../record-modules';

/** The menu of what can be added to the record. Closes with the code of the choice. */
@Component({
  selector: 'record-type-select-popover-component',
  imports: [IonItem, IonLabel, IonList],
  template: `
    <ion-list lines="full">
      @for (module of modules; track module.code) {
        <ion-item button [detail]="false" (click)="moduleSelected(module.code)">
          <ion-label>{{ module.name }}</ion-label>
        </ion-item>
      }
    </ion-list>
  `,
})
export class RecordTypeSelectPopoverComponent {
  private readonly popoverController = inject(PopoverController);

  readonly modules = recordModules;

  moduleSelected(code: RecordModule): void {
    void this.popoverController.dismiss(code);
  }
}
