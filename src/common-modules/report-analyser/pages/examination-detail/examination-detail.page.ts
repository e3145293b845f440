import { Component, ElementRef, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ReportInterpretation } from '@shared/health-record/report-interpretation';
import { ExaminationListComponent } from '../../components/examination-list/examination-list.component';

export interface ExaminationDetailParams {
  pageInfo: ReportInterpretation;
  /** Which sheet is open at once, counted from 0. */
  tempIndex?: number;
  /** The index that the user wants to see. */
  anchorIndex?: Id;
}

/** All values and imaging examinations of an interpretation. */
@Component({
  selector: 'examination-detail-page',
  imports: [AppSharedModule, ExaminationListComponent],
  template: `
    <ion-header heading="报告详情" />

    <ion-content>
      <examination-list-component
        [templateList]="params.pageInfo?.templateList"
        [dicomArray]="params.pageInfo?.dicomArray"
        [tempIndex]="params.tempIndex"
      />
    </ion-content>
  `,
})
export class ExaminationDetailPage implements ViewWillEnter {
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  readonly params = inject(AppNavController).getParams<'report-analyser/examination-detail'>() ?? {};

  ionViewWillEnter(): void {
    if (this.params.anchorIndex !== undefined) this.scrollAnchor(this.params.anchorIndex);
  }

  /** The page below may show the same values, so only this one is searched. */
  private scrollAnchor(indexId: Id): void {
    const row = this.element.querySelector(`[id=${JSON.stringify(`anchor_${indexId}`)}]`);
    row?.scrollIntoView({ block: 'center' });
  }
}
