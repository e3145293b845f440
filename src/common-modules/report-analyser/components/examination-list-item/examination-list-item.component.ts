import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { InterpretedTemplate } from '@shared/health-record/report-interpretation';
import { ExaminationDetailComponent } from '../examination-detail/examination-detail.component';

/** One sheet, which opens to its values. */
@Component({
  selector: 'examination-list-item-component',
  imports: [AppSharedModule, ExaminationDetailComponent],
  template: `
    @if (itemTemp; as template) {
      <ion-item button [detail]="false" [attr.aria-expanded]="isOpen" (click)="toggleDetail()">
        <ion-label>{{ template.templateName }}</ion-label>
        <span slot="end" class="muted">{{ template.indexList?.length ?? 0 }}项</span>
        <ion-icon slot="end" name="chevron-forward" aria-hidden="true" [class.open]="isOpen" />
      </ion-item>
      @if (isOpen) {
        @for (index of template.indexList; track $index) {
          <examination-detail-component [itemIndex]="index" />
        }
      }
    }
  `,
  styleUrl: '../examination-list/examination-list.component.css',
})
export class ExaminationListItemComponent {
  @Input() itemTemp?: InterpretedTemplate;
  /** Open until the first tap. */
  @Input() autoShow = false;

  showDetail = false;

  get isOpen(): boolean {
    return this.showDetail || this.autoShow;
  }

  toggleDetail(): void {
    if (this.autoShow) this.autoShow = false;
    else this.showDetail = !this.showDetail;
  }
}
