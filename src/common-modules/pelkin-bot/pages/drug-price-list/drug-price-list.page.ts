import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** What a drug costs online, as its page has found it. */
@Component({
  selector: 'drug-price-list-page',
  imports: [AppSharedModule],
  templateUrl: './drug-price-list.page.html',
})
export class DrugPriceListPage {
  readonly items = inject(AppNavController).getParams<'pelkin-bot/drug-price-list'>()?.items ?? [];
}
