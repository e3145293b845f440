import { Component, inject } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { settings } from '@core/environment/settings';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import card from '@icons/card.svg';
import documentText from '@icons/document-text.svg';
import navigateCircle from '@icons/navigate-circle.svg';
import shieldCheckmark from '@icons/shield-checkmark.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { InternetHospitalServer } from '../../internet-hospital.server';

@Component({
  selector: 'internet-hospital-home-page',
  imports: [AppSharedModule],
  templateUrl: './internet-hospital-home.page.html',
  styleUrl: './internet-hospital-home.page.css',
})
export class InternetHospitalHomePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly inAppBrowser = inject(InAppBrowserService);
  private readonly internetHospitalServer = inject(InternetHospitalServer);
  private readonly underLoading = underLoading();

  readonly tiles = [
    {
      text: '征信查询',
      icon: documentText,
      hue: 'hue-blue',
      open: () => this.open('internet-hospital/credit-checking'),
    },
    {
      text: '实名认证',
      icon: shieldCheckmark,
      hue: 'hue-teal',
      open: () => this.open('internet-hospital/identity-authentication-mode'),
    },
    { text: '电子健康卡', icon: card, hue: 'hue-rose', open: () => this.getHealthCardList() },
    {
      text: '院内导航',
      icon: navigateCircle,
      hue: 'hue-amber',
      open: () => this.inAppBrowser.open(settings.hospitalIndexUrl),
    },
  ];

  /** To the first card, or to where one applies for it. */
  async getHealthCardList(): Promise<void> {
    const texts = { refused: '获取电子健康卡信息失败', failure: '服务器出错啦', onlyReads: true };
    const cards = await this.underLoading(() => this.internetHospitalServer.healthCardList(), texts);
    if (!cards) return;
    const [card] = cards;
    if (card) void this.appNavCtrl.push('internet-hospital/health-card-detail', { cardId: card.id });
    else void this.appNavCtrl.push('internet-hospital/apply-health-card');
  }

  private open(address: string) {
    return this.appNavCtrl.push(address);
  }
}
