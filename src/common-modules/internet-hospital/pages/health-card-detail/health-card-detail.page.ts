import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { underLoading } from '@core/overlays/under-loading';
import call from '@icons/call.svg';
import man from '@icons/man.svg';
import qrCode from '@icons/qr-code.svg';
import woman from '@icons/woman.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { HealthCardQrcodeComponent } from '../../components/health-card-qrcode/health-card-qrcode.component';
import { InternetHospitalServer } from '../../internet-hospital.server';

/** A patient's electronic health card, and the code that the hospital reads from it. */
@Component({
  selector: 'health-card-detail-page',
  imports: [AppSharedModule],
  templateUrl: './health-card-detail.page.html',
  styleUrl: './health-card-detail.page.css',
})
export class HealthCardDetailPage implements ViewWillEnter {
  private readonly modalUtils = inject(ModalUtils);
  private readonly internetHospitalServer = inject(InternetHospitalServer);
  private readonly underLoading = underLoading();

  private readonly params = inject(AppNavController).getParams<'internet-hospital/health-card-detail'>()!;
  readonly cardDetail = loaded(() => this.internetHospitalServer.healthCardDetail(this.params.cardId), {
    failure: '服务器出错啦',
  });
  /** The last load has brought no card. */
  errorReq = false;
  private latest?: Promise<boolean>;

  readonly icons = { call, qrCode };

  get sex(): { icon: string; name: string } | undefined {
    const sexes: Record<string, { icon: string; name: string }> = {
      1: { icon: man, name: '男' },
      2: { icon: woman, name: '女' },
    };
    return sexes[String(this.cardDetail.value?.gender)];
  }

  ionViewWillEnter(): void {
    this.errorReq = false;
    void this.healthCardDetail();
  }

  async refresh(): Promise<void> {
    await this.underLoading(() => this.healthCardDetail(), { onlyReads: true });
  }

  private async healthCardDetail(): Promise<void> {
    const load = (this.latest = this.cardDetail.refresh());
    const isAnswered = await load;
    if (load === this.latest) this.errorReq = !isAnswered || this.cardDetail.isEmpty;
  }

  async getHealthCardQrCode(): Promise<void> {
    const texts = { refused: '获取二维码失败', failure: '服务器出错啦', onlyReads: true };
    const { virtualCardNum } = this.cardDetail.value!;
    const card = await this.underLoading(() => this.internetHospitalServer.getHealthCardQrCode(virtualCardNum), texts);
    if (!card) return;
    await this.modalUtils.openDialog(HealthCardQrcodeComponent, { qrCodeImg: card.img, qrCode: card.virtualCardNum });
  }
}
