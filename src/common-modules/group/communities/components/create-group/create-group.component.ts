/*
 * Builds a form whose fields depend on the kind of community, and copies its values into the
 * `item` of the parent at each change, so `item` also holds unfinished input. The kind is settled
 * once, when the component starts. Columns and the cover picture go past the form straight into
 * `item`. `done` checks the form, completes `item` and leaves the saving to the parent, whereas a
 * deletion is sent from here.
 */
import { Component, EventEmitter, Input, type OnChanges, type OnInit, Output, inject } from '@angular/core';
import { FormControl, FormGroup, type ValidatorFn, Validators } from '@angular/forms';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { clientOrgShow } from '@core/state/client-org';
import { AppSharedModule } from '@shared/app-shared.module';
import { CircleType } from '@shared/conversation/conversation';
import { ImagePickerDirective } from '@shared/pictures/image-picker.directive';
import type { CreateGroupData, ExpertCircle } from '../../community';
import { CommunityServer } from '../../community.server';
import { type SettingsKind, numberFields, yearlyFeeRules } from './number-fields';

/**
 * Both rules are needed: `pattern` lets an empty value pass, and `required` lets one of blanks
 * pass. One visible character anywhere is enough.
 */
const filled = [Validators.required, Validators.pattern(/\S/)];

/**
 * The settings of a community. Writes them into `item` as they are typed, and tells when they are complete, or when the
 * community has been deleted.
 */
@Component({
  selector: 'create-group-component',
  imports: [AppSharedModule, ImagePickerDirective],
  templateUrl: './create-group.component.html',
  styleUrl: './create-group.component.css',
})
export class CreateGroupComponent implements OnInit, OnChanges {
  readonly communityServer = inject(CommunityServer);
  readonly toastUtils = inject(ToastUtils);
  readonly alertUtils = inject(AlertUtils);
  readonly clientOrgShow = clientOrgShow();
  private readonly underLoading = underLoading();

  @Input({ required: true }) item!: CreateGroupData;
  @Input() free = false;
  /** The community that is changed; none while one is founded. */
  @Input() groupdDetail?: ExpertCircle;
  @Input() defaultCreateCircleCharge: number | string = '';
  @Input() doctorCreateCircleCharge: number | string = '';
  @Input() edit = false;
  @Output() readonly childEvent = new EventEmitter<'done' | 'delete'>();

  kind: SettingsKind = 'community';
  createForm = new FormGroup<Record<string, FormControl>>({});

  /** What the community cost before it became free. */
  private formerFee?: number;

  ngOnInit(): void {
    // The organisation goes first, so its communities get no number fields even where the type is
    // an inquiry room.
    this.kind = this.clientOrgShow() ? 'organisation' : this.isTextImageInquiry() ? 'room' : 'community';
    // Controls bear the names of the properties of `item`, which is why their values can later be
    // assigned to it as they are.
    for (const { name, rules } of this.numberFields) this.addControl(name, rules, numberIn(this.item[name]));
    if (this.kind === 'community') {
      this.addControl('feePerYear', yearlyFeeRules, this.free ? null : numberIn(this.item.feePerYear));
    }
    this.addControl('circleName', filled, this.item.circleName);
    if (!this.isTextImageInquiry()) this.addControl('introduce', filled, this.item.introduce);
    // Subscribed after the controls are in, because adding one also emits a change, and before the
    // fee is suggested, because the suggestion has to reach `item` too.
    this.createForm.valueChanges.subscribe((values) => Object.assign(this.item, values));
    this.suggestFee();
  }

  ngOnChanges(): void {
    // The first call comes before ngOnInit, when there is no fee control yet, and does nothing.
    // Later calls catch a usual fee that arrives after the form was built.
    this.suggestFee();
  }

  get numberFields() {
    return numberFields[this.kind];
  }

  isTextImageInquiry(): boolean {
    // While a community is founded there is no detail, so this compares NaN and gives false.
    return Number(this.groupdDetail?.circleType) === CircleType.InquiryRoom;
  }

  onUploadFinished([address]: string[]): void {
    // An upload without an address leaves the former picture in place.
    if (address) this.item.circleFaceUrl = address;
  }

  /** The fee stays in mind while the community is free. */
  update(free: boolean): void {
    // This control exists for the kind "community" alone, so `update` must not be called for the
    // others.
    const fee = this.createForm.controls['feePerYear']!;
    if (free) this.formerFee = fee.value;
    this.free = free;
    // With a fee of 200, going free stores 200 and empties the field; going back restores 200.
    // Where none was stored the field stays empty, and the usual fee may be suggested next.
    fee.setValue(free ? null : (this.formerFee ?? null));
    this.suggestFee();
  }

  addColumn(): void {
    const columns = (this.item.column ??= []);
    const last = columns.at(-1);
    // One empty column at the end is enough: another is added once the last has a title or a
    // description.
    if (last && !last.title && !last.description) {
      void this.toastUtils.showToast('请输入栏目名称或者栏目介绍', 1800);
      return;
    }
    columns.push({ title: '', description: '' });
  }

  delete(index: number): void {
    this.item.column?.splice(index, 1);
  }

  done(): void {
    const { createForm, item } = this;
    const questions = createForm.controls['freeQuestionNumber'];
    // Cut to a whole number before the check, so 2.7 becomes 2 and meets the rule for whole
    // numbers. The change reaches `item` through the subscription.
    if (questions?.value) questions.setValue(Math.trunc(questions.value));
    if (createForm.invalid) {
      createForm.markAllAsTouched();
      void this.toastUtils.showToast('请完整填写创建群的详细内容', 1800);
      return;
    }
    if (!this.isTextImageInquiry()) {
      // A free community has an empty fee field, which would leave null in `item`; the fee handed
      // over is 0.
      if (this.free) item.feePerYear = 0;
      // The columns are handed over as one JSON text, or as undefined where there are none.
      item.jsonArrStr = item.column?.length ? JSON.stringify(item.column) : undefined;
    }
    this.childEvent.emit('done');
  }

  async deleteGroup(): Promise<void> {
    // An unknown number of patients becomes NaN, which is not above 0, so the question below is
    // still asked.
    if (Number(this.groupdDetail?.currentPatientNumber) > 0) {
      void this.toastUtils.showToast('警告，该群还有成员禁止删除此群');
      return;
    }
    if (!(await this.alertUtils.confirm({ header: '提醒', message: '您确定要删除此智慧社区吗' }))) return;
    const deletion = () => this.communityServer.deleteExpertCircle(this.item.expertCircleId!);
    if (await this.underLoading(deletion, { onlySets: true })) this.childEvent.emit('delete');
  }

  /** A community that has no fee yet begins with the one that its doctor usually asks, unless the doctor says another. */
  private suggestFee(): void {
    const fee = this.createForm.controls['feePerYear'];
    const usual = numberIn(this.doctorCreateCircleCharge);
    // Setting a value from code leaves the field pristine; typing doesn't. So a fee that the
    // doctor has typed or cleared is never replaced. A usual fee of 0 or none suggests nothing.
    if (fee?.pristine && !this.free && !fee.value && usual) fee.setValue(usual);
  }

  private addControl(name: string, rules: ValidatorFn[], value: unknown): void {
    this.createForm.addControl(name, new FormControl(value, rules));
  }
}

/** Number fields hold numbers, or nothing. The server may send them as text, and "null" for none. */
function numberIn(value: unknown): number | null {
  // "12.5" becomes 12.5 and 0 stays 0, while null, "null" and undefined can't be parsed and become
  // null.
  const number = parseFloat(String(value));
  return Number.isNaN(number) ? null : number;
}
