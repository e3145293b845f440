/*
 * Shows the current disease as a button that opens the list of all of them in a popover. The
 * choice comes back as the popover's result and goes out through `chosen`. The bar does not change
 * `disease` itself: the page around it has to take the event and bind the new one.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { PopoverUtils } from '@core/overlays/popover-utils';
import swapHorizontal from '@icons/swap-horizontal.svg';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { PossibleDisease } from '../../question-answer.server';
import { QuestionAnswerTreatmentComponent } from '../question-answer-treatment/question-answer-treatment.component';

/** Says which of the possible diseases a page is about, and leads to the others. */
@Component({
  selector: 'disease-bar',
  imports: [IonIcon],
  template: `
    <button type="button" class="card" (click)="choose()">
      <b>{{ disease.name }} <ion-icon [icon]="icon" aria-hidden="true" /></b>
      <span class="muted">(点此切换疾病)</span>
    </button>
  `,
  styles: `
    button {
      display: grid;
      justify-items: center;
      width: calc(100% - 2 * var(--gap));
    }
    b {
      font-size: var(--text-large);
    }
    ion-icon {
      color: var(--accent);
    }
    span {
      font-size: var(--text-small);
    }
  `,
})
export class DiseaseBarComponent {
  private readonly popoverUtils = inject(PopoverUtils);
  readonly icon = swapHorizontal;

  @Input({ required: true }) disease!: PossibleDisease;
  /**
   * Becomes the `data` input of the popover's component.
   */
  @Input({ required: true }) diseases!: PossibleDisease[];
  /** The popover's own class. */
  @Input({ required: true }) cssClass!: string;
  /**
   * Also fires when the disease that is already shown is picked again, since nothing compares the
   * two.
   */
  @Output() readonly chosen = new EventEmitter<PossibleDisease>();

  async choose(): Promise<void> {
    // Waits until the popover has closed. Its result is the disease that
    // `QuestionAnswerTreatmentComponent.choose` passes to `dismiss`.
    const chosen = await this.popoverUtils.openPopover<PossibleDisease>(QuestionAnswerTreatmentComponent, {
      componentProps: { data: this.diseases },
      cssClass: `bottomCss ${this.cssClass}`,
    });
    // Without a result nothing is emitted, and the page stays with its disease.
    if (chosen) this.chosen.emit(chosen);
  }
}
