/*
 * Ends an exchange with two ways on: the record of exchanges, pushed on top of this page, or back
 * to the gifts on the points' home page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** A gift is on its way. */
@Component({
  selector: 'exchange-success-page',
  imports: [AppSharedModule],
  templateUrl: './exchange-success.page.html',
  styleUrl: './exchange-success.page.css',
})
export class ExchangeSuccessPage {
  private readonly appNavCtrl = inject(AppNavController);

  showExchanges() {
    return this.appNavCtrl.push('points/exchange-list');
  }

  showGifts(): void {
    this.appNavCtrl.back('points/points-home');
  }
}
