/*
 * Holds the screening back until agreement is given, then hands its own parameters unchanged to
 * the questionnaire page, which takes the same two.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** What a resident has to know before the screening. */
@Component({
  selector: 'km-consent-page',
  imports: [AppSharedModule],
  templateUrl: './km-consent.page.html',
  styles: `
    h3 {
      margin: var(--gap) 0 4px;
      font-size: 1rem;
      font-weight: 600;
    }
    h3 + p {
      margin: 0;
    }
  `,
})
export class KmConsentPage {
  private readonly appNavCtrl = inject(AppNavController);

  readonly params = this.appNavCtrl.getParams<'common-questionnaire/kelmora/km-consent'>()!;
  agree = false;

  async next(): Promise<void> {
    // Without agreement the call ends silently and the page stays.
    if (this.agree) await this.appNavCtrl.push('common-questionnaire/kelmora/km-questionnaire-detail', this.params);
  }
}
