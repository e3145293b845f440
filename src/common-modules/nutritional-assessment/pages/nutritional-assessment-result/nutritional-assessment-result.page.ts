/*
 * Shows the verdict that the exam page hands over in the navigation parameters, together with the
 * person's name and picture. Nothing is requested here: the colour is derived once from the
 * verdict's opening words when the page is created.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { NutritionResult } from '../../nutritional-assessment.server';

export interface ShownResult extends NutritionResult {
  name: string;
  faceUrl: string;
}

/** How the colours go with the verdicts that the platform gives; any other stands in plain text. */
const looks: [begins: string, hue: string][] = [
  ['营养状况良好', 'hue-green'],
  ['有营养不良的风险', 'hue-amber'],
  ['营养不良', 'hue-rose'],
];

/** Whether somebody eats well enough. */
@Component({
  selector: 'nutritional-assessment-result-page',
  imports: [AppSharedModule],
  templateUrl: './nutritional-assessment-result.page.html',
  styles: `
    ion-content > img {
      display: block;
      width: 100%;
    }
    ion-avatar {
      width: 64px;
      height: 64px;
      margin: 0 auto 8px;
    }
    .verdict {
      padding: 12px;
      border-radius: var(--radius-small);
      background: var(--hue-soft, var(--ground));
      color: var(--hue, var(--text));
      font-weight: 600;
    }
  `,
})
export class NutritionalAssessmentResultPage {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * Has to stand before the colour, since fields are initialised in order and the next one reads
   * it.
   */
  readonly resultInfo = this.appNavCtrl.getParams<'nutritional-assessment/nutritional-assessment-result'>()?.resultInfo;
  /**
   * Compares beginnings, so a verdict may go on after the known words. '有营养不良的风险' does not begin
   * with '营养不良', so it gets amber and not rose. Without parameters the colour is undefined.
   */
  readonly hue = looks.find(([begins]) => this.resultInfo?.result.startsWith(begins))?.[1];

  /** The questions below begin anew. */
  again(): void {
    // The exam page has dropped its answered questions by then, and loads a new list on being
    // entered.
    this.appNavCtrl.pop();
  }
}
