import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PelkinDetailParams } from '../../pelkin-bot.server';

@Component({
  selector: 'pelkin-crisis-info-page',
  imports: [AppSharedModule],
  templateUrl: './pelkin-crisis-info.page.html',
  styleUrl: './pelkin-crisis-info.page.css',
})
export class PelkinCrisisInfoPage {
  readonly item = inject(AppNavController).getParams<PelkinDetailParams>()?.info;
}
