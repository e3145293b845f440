import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { InternetHospitalServer } from '../../internet-hospital.server';

const cardTypes = [
  { text: '社保卡', value: 0 },
  { text: '医保卡', value: 1 },
  { text: '医联卡', value: 2 },
  { text: '医院自费卡', value: 3 },
  { text: '外地医保卡', value: 4 },
  { text: '其他卡', value: 9 },
];
const credentialTypes = [
  { text: '身份证', value: 1 },
  { text: '军人证', value: 2 },
  { text: '护照', value: 3 },
  { text: '学生证', value: 4 },
  { text: '回乡证', value: 5 },
  { text: '驾驶证', value: 6 },
  { text: '台胞证', value: 7 },
  { text: '其它', value: 9 },
];

const nameOf = (types: typeof cardTypes, chosen?: number) => types.find(({ value }) => value === chosen)?.text;

/** Asks whether something stands against a medical card, such as a bill that was not paid. */
@Component({
  selector: 'credit-checking-page',
  imports: [AppSharedModule],
  templateUrl: './credit-checking.page.html',
  styleUrl: './credit-checking.page.css',
})
export class CreditCheckingPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly actionSheetUtils = inject(ActionSheetUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly internetHospitalServer = inject(InternetHospitalServer);
  private readonly underLoading = underLoading();

  readonly cardForm: { cardType?: number; cardNo: string } = { cardNo: '' };
  readonly credentialForm: { idType?: number; idNo: string } = { idNo: '' };

  get cardTypeName(): string | undefined {
    return nameOf(cardTypes, this.cardForm.cardType);
  }

  get idTypeName(): string | undefined {
    return nameOf(credentialTypes, this.credentialForm.idType);
  }

  async chooseCardType(): Promise<void> {
    const chosen = await this.actionSheetUtils.choose('请选择就医卡类型', cardTypes);
    this.cardForm.cardType = chosen ?? this.cardForm.cardType;
  }

  async chooseCredentialType(): Promise<void> {
    const chosen = await this.actionSheetUtils.choose('请选择证件类型', credentialTypes);
    this.credentialForm.idType = chosen ?? this.credentialForm.idType;
  }

  async creditRecords(): Promise<void> {
    const { cardType, cardNo } = this.cardForm;
    const { idType, idNo } = this.credentialForm;
    const isComplete = this.formChecks.pass([
      [cardType !== undefined, '请选择医保卡类型'],
      [cardNo, '请填写医保卡号'],
      [idType === undefined || idNo, '请输入证件号'],
    ]);
    if (!isComplete) return;
    const query = { cardType: cardType!, cardNo, ...(idType !== undefined && { idType, idNo }) };
    const ask = () => this.internetHospitalServer.creditRecords(query);
    const creditList = await this.underLoading(ask, { failure: '服务器出错啦', onlyReads: true });
    if (creditList) void this.appNavCtrl.push('internet-hospital/credit-checking-result', { creditList });
  }
}
