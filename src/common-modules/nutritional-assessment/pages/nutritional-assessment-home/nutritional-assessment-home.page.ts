/*
 * Introduces the assessment and leads on to its questions. It loads and keeps nothing itself: the
 * exam page fetches the questions when it is entered, so no parameters are passed along.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** What the assessment is for. */
@Component({
  selector: 'nutritional-assessment-home-page',
  imports: [AppSharedModule],
  templateUrl: './nutritional-assessment-home.page.html',
  styles: `
    img {
      display: block;
      width: 100%;
    }
    h3 {
      margin: 12px 0;
      font-size: 1rem;
      font-weight: 600;
    }
  `,
})
export class NutritionalAssessmentHomePage {
  private readonly appNavCtrl = inject(AppNavController);

  begin() {
    return this.appNavCtrl.push('nutritional-assessment/nutritional-assessment-exam');
  }
}
