import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import call from '@icons/call.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PelkinDetailParams } from '../../pelkin-bot.server';

/** Ambulance, police and fire brigade. */
const isEmergencyNumber = (text: string): boolean => ['120', '110', '119'].includes(text);

/** What to do in a crisis, until the ambulance is there. */
@Component({
  selector: 'pelkin-crisis-info-page',
  imports: [AppSharedModule],
  templateUrl: './pelkin-crisis-info.page.html',
  styleUrl: './pelkin-crisis-info.page.css',
})
export class PelkinCrisisInfoPage {
  readonly item = inject(AppNavController).getParams<PelkinDetailParams>()?.info;
  readonly call = call;
  /** The text, with its numbers by themselves. */
  readonly parts = (this.item?.show_content ?? '').split(/(\d+)/);
  /** What the text tells to call can be called from here at once. */
  readonly emergencyNumber = this.parts.find(isEmergencyNumber);
  readonly isEmergencyNumber = isEmergencyNumber;
}
