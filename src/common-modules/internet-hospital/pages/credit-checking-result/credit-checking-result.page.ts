import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** What stands against a medical card. */
@Component({
  selector: 'credit-checking-result-page',
  imports: [AppSharedModule],
  templateUrl: './credit-checking-result.page.html',
})
export class CreditCheckingResultPage {
  readonly creditList = inject(AppNavController).getParams<'internet-hospital/credit-checking-result'>()?.creditList;
}
