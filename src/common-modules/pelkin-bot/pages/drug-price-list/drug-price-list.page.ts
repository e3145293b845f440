import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { DrugPrice } from '../../pelkin-bot.server';

/** What a drug costs online, as its page has found it. */
@Component({
  selector: 'drug-price-list-page',
  imports: [AppSharedModule],
  templateUrl: './drug-price-list.page.html',
})
export class DrugPriceListPage {
  readonly items = inject(AppNavController).getParams<{ items?: DrugPrice[] }>()?.items ?? [];
}
