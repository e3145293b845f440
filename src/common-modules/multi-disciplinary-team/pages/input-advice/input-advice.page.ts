import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import { FINAL_OPINION, isCode } from '../../mdt-codes';
import type { MdtOpinionForm, MdtPatientInfo, MdtTreatmentOpinion } from '../../mdt-consultation';
import { consultationChanged, opinionWritten } from '../../mdt-events';
import { MdtServerApis } from '../../mdt.server';

interface Params {
  roomInfo: MdtPatientInfo;
  /** The final opinion, which ends the consultation. */
  final?: boolean;
  /** The user's own opinion, to be changed. */
  item?: MdtTreatmentOpinion;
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
  private readonly events = inject(AppEvents);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();
  private readonly confirmDelete = confirmDelete();

  private readonly params = this.appNavCtrl.getParams<Params>()!;
  readonly final = !!this.params.final;
  item = this.params.item;

  content = this.item?.content ?? this.params.msgListStr ?? '';
  imgUrlList = this.item?.imgUrlList ?? [];

  readonly lengthText = (length: number, longest: number) => `${length} / ${longest}`;

  /** A doctor has one opinion on a case, and what is sent takes its place. Whoever has written goes on from there. */
  async ionViewWillEnter(): Promise<void> {
    if (this.final || this.item || this.content) return;
    const { patientInfoId } = this.params.roomInfo;
    const opinions = await this.untilClosed(this.mdtServerApis.getPatientOpinionList({ patientInfoId }));
    const own = opinions?.opinionList?.find(
      ({ canEdit, opinionType }) => isCode(canEdit, 1) && !isCode(opinionType, FINAL_OPINION),
    );
    if (!own || this.content || this.imgUrlList.length) return;
    this.item = own;
    this.content = own.content ?? '';
    this.imgUrlList = own.imgUrlList ?? [];
  }

  async submit(): Promise<void> {
    if (!this.content.trim()) return this.tell('内容不能为空');
    if (this.final) await this.publishFinalOpinion();
    else await this.createMyOpinion();
  }

  async delete(): Promise<void> {
    const { patientInfoId } = this.params.roomInfo;
    const isDeleted = await this.confirmDelete(() => this.mdtServerApis.deleteMyOpinion({ patientInfoId }));
    if (isDeleted) this.finish(consultationChanged, '删除成功');
  }

  private async createMyOpinion(): Promise<void> {
    if (await this.underLoading(() => this.mdtServerApis.createMyOpinion(this.form))) {
      this.finish(opinionWritten, this.item ? '更新成功' : '填写成功');
    }
  }

  private async publishFinalOpinion(): Promise<void> {
    const message = '您填写的最终会诊意见提交后无法修改，会诊也将完成。是否确认提交？';
    if (!(await this.alertUtils.confirm({ header: '提示', message, okText: '确认' }))) return;
    if (await this.underLoading(() => this.mdtServerApis.publishFinalOpinion(this.form))) {
      this.finish(consultationChanged, '填写成功');
    }
  }

  private get form(): MdtOpinionForm {
    const { content, imgUrlList } = this;
    const { patientInfoId } = this.params.roomInfo;
    return { imgUrl: imgUrlList.length ? imgUrlList.join(',') : undefined, patientInfoId, content };
  }

  private finish(topic: string, text: string): void {
    this.events.publish(topic);
    this.appNavCtrl.pop();
    void this.tell(text);
  }

  private tell(text: string): Promise<void> {
    return this.toastUtils.showToast(text, 1500, 'bottom');
  }
}
