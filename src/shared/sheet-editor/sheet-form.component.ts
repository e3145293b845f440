import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { AccessoryExaminationInputRowComponent } from '@shared/components/accessory-examination-input-row/accessory-examination-input-row.component';
import { IndexInputRowComponent } from '@shared/components/index-input-row/index-input-row.component';
import { MutableListRowComponent } from '@shared/components/mutable-list-row/mutable-list-row.component';
import { ReportFormComponent } from '@shared/components/report-form/report-form.component';
import type { SheetEditor } from './sheet-editor';

/** What was read from a photographed lab sheet, to be corrected, put in order and completed. */
@Component({
  selector: 'sheet-form',
  imports: [
    AccessoryExaminationInputRowComponent,
    IndexInputRowComponent,
    IonButton,
    MutableListRowComponent,
    ReportFormComponent,
  ],
  templateUrl: './sheet-form.component.html',
  styleUrl: './sheet-form.component.css',
})
export class SheetFormComponent {
  @Input({ required: true }) editor!: SheetEditor;
  /** The photograph. */
  @Input() picture?: string | null;
}
