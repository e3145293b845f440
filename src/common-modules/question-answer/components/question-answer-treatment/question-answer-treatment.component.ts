/*
 * Lists the diseases as buttons and closes the popover with the one that is tapped. There is no
 * output: the disease travels as the argument of `dismiss` to whoever opened the popover, such as
 * `DiseaseBarComponent`.
 */
import { Component, Input, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PossibleDisease } from '../../question-answer.server';

/** Has one of the possible diseases chosen, and closes with it. Opened as a popover. */
@Component({
  selector: 'question-answer-treatment-component',
  imports: [AppSharedModule],
  template: `
    <h2 class="section-title">选择疾病<small class="muted">（单选）</small></h2>
    <div class="tags">
      @for (disease of data; track disease) {
        <button type="button" class="tag" (click)="choose(disease)">{{ disease.name }}</button>
      }
    </div>
  `,
  styles: `
    :host {
      display: block;
      padding: 0 var(--gap) var(--gap);
    }
    h2 {
      margin-inline: 0;
    }
    small {
      font-size: var(--text-small);
      font-weight: 400;
    }
    .tags {
      max-height: 50vh;
      overflow-y: auto;
    }
  `,
})
export class QuestionAnswerTreatmentComponent {
  private readonly popoverController = inject(PopoverController);

  /**
   * Set through the opener's `componentProps`. While it is empty, only the heading shows.
   */
  @Input() data: PossibleDisease[] = [];

  /**
   * One tap both chooses and closes, so there is no choice to confirm or take back.
   */
  choose(disease: PossibleDisease): void {
    void this.popoverController.dismiss(disease);
  }
}
