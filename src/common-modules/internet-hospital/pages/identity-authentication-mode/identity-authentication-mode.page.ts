import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import card from '@icons/card.svg';
import idCard from '@icons/id-card.svg';
import phonePortrait from '@icons/phone-portrait.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { isFlag } from '../../gateway-values';
import { InternetHospitalServer, type RealNameInfo } from '../../internet-hospital.server';
import { fetchManualState, fetchState } from './verification-states';

interface Mode {
  name: string;
  icon: string;
  field: keyof RealNameInfo;
  address: string;
  /** Values of the field with which there is nothing left to send. */
  settled: number[];
}

const modes: Mode[] = [
  { name: '手机号认证', icon: phonePortrait, field: 'phoneVerify', address: 'authentication-by-phone', settled: [1] },
  { name: '身份证认证', icon: idCard, field: 'idCardVerify', address: 'authentication-by-idCard', settled: [1] },
  { name: '银行卡认证', icon: card, field: 'bankCardVerify', address: 'authentication-by-bankCard', settled: [1] },
  {
    name: '手持身份证照片核验',
    icon: idCard,
    field: 'state',
    address: 'authentication-by-idCard-img',
    settled: [1, 2],
  },
];

/** The ways to prove to the hospital who one is, and how far the user has come with each. */
@Component({
  selector: 'identity-authentication-mode-page',
  imports: [AppSharedModule],
  templateUrl: './identity-authentication-mode.page.html',
})
export class IdentityAuthenticationModePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly internetHospitalServer = inject(InternetHospitalServer);
  private readonly underLoading = underLoading();

  readonly modes = modes;
  readonly authenticationDetail = loaded(() => this.internetHospitalServer.realNameInfo(), { failure: '服务器出错啦' });

  ionViewWillEnter(): void {
    const load = () => this.authenticationDetail.refresh();
    void (this.authenticationDetail.isThere ? this.underLoading(load, { onlyReads: true }) : load());
  }

  stateOf({ field }: Mode, info: RealNameInfo) {
    return field === 'state' ? fetchManualState(info.state) : fetchState(info[field]);
  }

  open({ field, address, settled }: Mode): void {
    const info = this.authenticationDetail.value;
    if (!info || settled.some((value) => isFlag(info[field], value))) return;
    void this.appNavCtrl.push(`internet-hospital/${address}`);
  }
}
