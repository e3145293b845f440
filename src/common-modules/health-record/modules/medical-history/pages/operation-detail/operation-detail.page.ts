/*
 * Shows an operation on one card, or on two if it was a kidney transplantation. Codes become texts
 * through the lists that the update page also offers, so both pages use the same words. Which
 * facts about the donor appear depends on the codes stored with the operation.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { type OperationRecord, MedicalHistoryServerApis } from '@shared/health-record/server/medical-history.server';
import type { Facts } from '@shared/lists/fact-list.component';
import { loaded } from '@shared/loading/loaded';
import { EntryDetailPage } from '../../../../entry-pages/entry-detail.page';
import {
  hasLivingDonor,
  hasRelatedDonor,
  isKidneyTransplant,
  operationTypes,
  organSourcesType,
  textOf,
  transplantType,
  yesNoTypes,
} from '../../operation-choices';

/** An operation, with all about the graft where it was a kidney transplantation. */
@Component({
  selector: 'operation-detail-page',
  imports: [AppSharedModule],
  templateUrl: '../../../../entry-pages/entry-detail.page.html',
})
export class OperationDetailPage extends EntryDetailPage<OperationRecord> {
  private readonly server = inject(MedicalHistoryServerApis);

  readonly title = '手术信息';
  override readonly emptyText = '该记录已被删除';
  protected readonly updatePage = 'health-record/medical-history/operation-update';
  readonly entry = loaded(() => this.server.getOperationDetail(this.id), this.access);

  protected cardsOf(operation: OperationRecord): Facts[] {
    // The update page stores the doctors one to a line, so 'A\nB' is shown as 'A,B'. With no
    // doctors the value is falsy, and their row is left out.
    const doctors = operation.operationDoc?.replaceAll('\n', ',');
    const facts: Facts = [
      ['手术名称：', operation.operationName],
      ['手术时间：', operation.operationDateStr],
      ['手术医院：', operation.hospital],
      ['手术类型：', textOf(operationTypes, operation.operationTypeId)],
      doctors && ['手术医生：', doctors],
      ['手术结果：', operation.operationResult],
    ];
    // The type decides, not whether facts about a graft are stored: the form keeps what was
    // entered before the type was changed.
    return isKidneyTransplant(operation) ? [facts, transplantFacts(operation)] : [facts];
  }
}

/**
 * The last two rows build on each other. With a living donor the kind of source is shown, and if
 * that is '亲属肾移植', the relation too. For another source both are left out, even if texts for them
 * are still stored.
 */
const transplantFacts = (operation: OperationRecord): Facts => [
  ['受者原发肾病诊断：', operation.diagnosis],
  ['抗体：', operation.antibody],
  ['是否发生排斥反应：', textOf(yesNoTypes, operation.rejectionFlag)],
  ['感染情况：', operation.infectionSituation],
  ['随访医生：', operation.doctors],
  ['移植前原发病发病年限：', operation.diseaseYears],
  ['移植前透析的年限：', operation.dialysisYears],
  ['移植物：', textOf(transplantType, operation.transplantId)],
  ['肾脏来源：', textOf(organSourcesType, operation.organSourcesId)],
  hasLivingDonor(operation) && ['肾脏来源类型：', operation.organSourcesRelationship],
  hasRelatedDonor(operation) && ['来源亲属关系：', operation.organSourcesRelatives],
];
