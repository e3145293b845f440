import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { AccessoryExaminationInputRowComponent } from '@shared/components/accessory-examination-input-row/accessory-examination-input-row.component';
import { IndexInputRowComponent } from '@shared/components/index-input-row/index-input-row.component';
import { MutableListRowComponent } from '@shared/components/mutable-list-row/mutable-list-row.component';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import type { SheetEditor } from './sheet-editor';

/** A lab report to be entered, or corrected, put in order and completed. What is marked `notice` stands above the date. */
@Component({
  selector: 'sheet-form',
  imports: [
    AppSharedModule,
    AccessoryExaminationInputRowComponent,
    IndexInputRowComponent,
    MutableListRowComponent,
    PictureViewerComponent,
  ],
  templateUrl: './sheet-form.component.html',
  styleUrl: './sheet-form.component.css',
})
export class SheetFormComponent {
  @Input({ required: true }) editor!: SheetEditor;

  readonly today = new Date();
}
