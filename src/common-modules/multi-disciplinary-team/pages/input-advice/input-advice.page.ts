import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { storedForm } from '@shared/forms/stored-form';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import { map } from 'rxjs';
import { isOwnOpinion } from '../../mdt-codes';
import type { MdtOpinionForm, MdtPatientInfo, MdtTreatmentOpinion } from '../../mdt-consultation';
import { MdtServerApis } from '../../mdt.server';

export interface InputAdviceParams {
  roomInfo: MdtPatientInfo;
  /** The final opinion, which ends the consultation. */
  final?: boolean;
  /** A text to begin with. */
  msgListStr?: string;
}

/** Where a doctor writes an opinion on a case, and the leader or a secretary the final one. */
@Component({
  selector: 'input-advice.page',
  imports: [AppSharedModule, PicturesToSendComponent],
  templateUrl: './input-advice.page.html',
})
export class InputAdvicePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly confirmDelete = confirmDelete();

  private readonly params = this.appNavCtrl.getParams<'multi-disciplinary-team/input-advice'>()!;
  private readonly patientInfoId = this.params.roomInfo.patientInfoId;
  readonly final = !!this.params.final;
  /** What the user has written before. */
  item?: MdtTreatmentOpinion;

  readonly opinion = storedForm({ content: this.params.msgListStr ?? '', imgUrlList: [] as string[] }, () =>
    this.final ? undefined : this.ownOpinion(),
  );

  readonly lengthText = (length: number, longest: number) => `${length} / ${longest}`;

  async submit(): Promise<void> {
    if (!this.opinion.isReady) return;
    if (!this.opinion.form.content.trim()) return this.tell('内容不能为空');
    if (this.final) await this.publishFinalOpinion();
    else await this.createMyOpinion();
  }

  async delete(): Promise<void> {
    const { patientInfoId } = this;
    if (await this.confirmDelete(() => this.mdtServerApis.deleteMyOpinion({ patientInfoId }))) this.finish('删除成功');
  }

  /** A doctor has one opinion on a case, and what is sent takes its place: whoever has written goes on from there. */
  private ownOpinion() {
    const { patientInfoId } = this;
    return this.mdtServerApis.getPatientOpinionList({ patientInfoId }).pipe(
      map((opinions) => {
        // Without a list, nobody has written yet.
        this.item = opinions?.opinionList?.find(isOwnOpinion);
        return this.item ?? {};
      }),
    );
  }

  private async createMyOpinion(): Promise<void> {
    const sent = await this.opinion.submit((form) => this.mdtServerApis.createMyOpinion(this.toSend(form)));
    if (sent) this.finish(this.item ? '更新成功' : '填写成功');
  }

  private async publishFinalOpinion(): Promise<void> {
    const message = '您填写的最终会诊意见提交后无法修改，会诊也将完成。是否确认提交？';
    if (!(await this.alertUtils.confirm({ header: '提示', message, okText: '确认' }))) return;
    const sent = await this.opinion.submit((form) => this.mdtServerApis.publishFinalOpinion(this.toSend(form)));
    if (sent) this.finish('填写成功');
  }

  private toSend({ content, imgUrlList }: { content: string; imgUrlList: string[] }): MdtOpinionForm {
    return { imgUrl: imgUrlList.join() || undefined, patientInfoId: this.patientInfoId, content };
  }

  /** Tells the opener whether the consultation has ended. */
  private finish(text: string): void {
    this.appNavCtrl.pop(this.final);
    void this.tell(text);
  }

  private tell(text: string): Promise<void> {
    return this.toastUtils.showToast(text, 1500, 'bottom');
  }
}
