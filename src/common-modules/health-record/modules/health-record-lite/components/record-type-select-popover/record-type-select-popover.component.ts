/*
 * Lists the entries of `recordModules` and closes with the code of the one tapped. It neither
 * opens a page nor saves anything; that is left to whoever opened the menu.
 */
import { Component, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { type RecordModule, recordModules } from '../../record-modules';

/** The menu of what can be added to the record. Closes with the code of the choice. */
@Component({
  selector: 'record-type-select-popover-component',
  imports: [AppSharedModule],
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
    // Hands over the code and not the name, so the caller does not depend on the wording of the
    // menu.
    void this.popoverController.dismiss(code);
  }
}
