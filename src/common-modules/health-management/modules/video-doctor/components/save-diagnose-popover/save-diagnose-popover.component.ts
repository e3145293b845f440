import { Component, Input, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** What a doctor writes, until the platform has it. */
export interface AdviceDraft {
  doctorDiagnose: string;
}

/** A popover in which a doctor writes the advice after a video. It closes with the draft, which is the page's own. */
@Component({
  selector: 'save-diagnose-popover-component',
  imports: [AppSharedModule],
  template: `
    <ion-textarea
      class="boxed"
      label="诊断意见"
      labelPlacement="floating"
      placeholder="请输入您的诊断意见"
      [rows]="6"
      [(ngModel)]="draft.doctorDiagnose"
    />
    <ion-button expand="block" class="main-button" (click)="submit()">提交</ion-button>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--gap);
    }
    .main-button {
      margin: var(--gap) 0 0;
    }
  `,
})
export class SaveDiagnosePopoverComponent {
  private readonly popoverController = inject(PopoverController);

  @Input() draft: AdviceDraft = { doctorDiagnose: '' };

  submit(): void {
    void this.popoverController.dismiss(this.draft);
  }
}
