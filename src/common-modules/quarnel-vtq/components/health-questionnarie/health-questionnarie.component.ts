import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import type { HqSelection } from '../../health-assessment';
import type { HqSection } from '../../questionnaires';
import { HqQuestionComponent } from './hq-question.component';

/** One section of the health assessment. The answers go straight into the questions' own records, which its pages share. */
@Component({
  selector: 'health-questionnarie-component',
  imports: [AppSharedModule, HqQuestionComponent],
  template: `
    @if (questionList[pageSequence]; as section) {
      <h2 class="section-title">{{ section.name }}</h2>
      @for (question of section.questions; track question) {
        <hq-question-component [question]="question" (selected)="itemSelected($event)" />
      }
    }
    <ion-infinite-scroll threshold="0" [disabled]="disabled" (ionInfinite)="loadData()" />
  `,
  // Without a height it would never notice the end.
  styles: 'ion-infinite-scroll { min-height: 1px; }',
})
export class HealthQuestionnarieComponent {
  private readonly toastUtils = inject(ToastUtils);

  @Input({ required: true }) questionList!: readonly HqSection[];
  @Input({ required: true }) pageSequence!: number;
  @Output() readonly outputEvent = new EventEmitter<{ handleName: 'outputItemSelected'; params: HqSelection }>();

  /** The user has been told that this is the end. */
  disabled = false;

  itemSelected(params: HqSelection): void {
    this.outputEvent.emit({ handleName: 'outputItemSelected', params });
  }

  loadData(): void {
    this.disabled = true;
    void this.toastUtils.showToast('您已做到最后一道题啦，不要再滑了，我是有底线的', 2000, 'bottom');
  }
}
