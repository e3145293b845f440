import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import type { MedicalCardholder } from '../../medical-cardholder.server';

/** One whom the hospital knows by a number has none of these reasons. */
const reason = (holder?: MedicalCardholder | null): string =>
  holder ? `医院还没有关联“${holder.name}”的档案，请核对持卡人信息并保存` : '您还未维护持卡人信息';

/** Opens the editor of a cardholder, or one for a first cardholder. */
export function editCardholder() {
  const appNavCtrl = inject(AppNavController);
  return (holder?: Pick<MedicalCardholder, 'id'> | null) => {
    const params = holder ? { holderId: holder.id } : undefined;
    return appNavCtrl.push('internet-hospital/update-medical-card-holder', params);
  };
}

/** Tells whoever wants to register why that cannot be in this cardholder's name, and leads to the editor. */
export function askForCardholder() {
  const alertUtils = inject(AlertUtils);
  const edit = editCardholder();
  return async (holder?: MedicalCardholder | null): Promise<void> => {
    if (await alertUtils.confirm({ message: reason(holder), okText: '去维护' })) void edit(holder);
  };
}

/** The same in place of what the hospital has on a patient; the link to the editor ends the sentence. */
@Component({
  selector: 'cardholder-needed',
  imports: [AppSharedModule],
  template: `
    <empty-state [text]="reason(holder) + (holder ? '' : ', ')">
      <ion-button fill="clear" (click)="edit(holder)">前往维护&gt;&gt;</ion-button>
    </empty-state>
  `,
})
export class CardholderNeededComponent {
  @Input() holder?: MedicalCardholder | null;

  readonly reason = reason;
  readonly edit = editCardholder();
}
