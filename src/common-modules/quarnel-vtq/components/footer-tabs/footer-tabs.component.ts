import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { FooterTabsComponent as SharedFooterTabsComponent } from '@shared/components/footer-tabs/footer-tabs.component';
import { healthHouseTabs } from '@shared/home/health-house-tabs';

/** At the foot of the pages of the health house that lie side by side: `<footer-tabs-component current="vtq-my" />`. */
@Component({
  selector: 'footer-tabs-component',
  imports: [SharedFooterTabsComponent],
  template: `<footer-tabs label="健康小屋" [tabs]="tabs" [current]="byKey[current]" (choose)="switchTo($event)" />`,
})
export class FooterTabsComponent {
  private readonly appNavCtrl = inject(AppNavController);
  readonly byKey = healthHouseTabs;
  readonly tabs = Object.values(healthHouseTabs);

  @Input() current: keyof typeof healthHouseTabs = 'health-house';

  switchTo(address: string): void {
    // The shop shows these tabs only to those who come from here.
    this.appNavCtrl.switchTo(address, address === this.byKey['vip-mall'].address ? { showTabs: true } : undefined);
  }
}
