import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import call from '@icons/call.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { AdviceTextComponent, withNumbersApart } from '@shared/components/advice-text/advice-text.component';

/** Ambulance, police and fire brigade. */
const emergencyNumbers = ['120', '110', '119'];

/** What to do in a crisis, until the ambulance is there. */
@Component({
  selector: 'pelkin-crisis-info-page',
  imports: [AppSharedModule, AdviceTextComponent],
  templateUrl: './pelkin-crisis-info.page.html',
  styleUrl: './pelkin-crisis-info.page.css',
})
export class PelkinCrisisInfoPage {
  readonly item = inject(AppNavController).getParams<`pelkin-bot/pelkin-crisis-info/${string}`>()?.info;
  readonly call = call;
  /** What the text tells to call can be called from here at once. */
  readonly emergencyNumber = withNumbersApart(this.item?.show_content).find(
    (part, position) => position % 2 && emergencyNumbers.includes(part),
  );
}
