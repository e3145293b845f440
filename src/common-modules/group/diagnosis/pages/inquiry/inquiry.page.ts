/*
 * Lets a doctor put together an answer to one patient and send it. The patient is fixed in
 * `inquiry` when the page is built; the first entry loads the inquiry info, and a disease known
 * from it goes into `form`. The pages for diagnosis, disease and treatment and the report dialog
 * hand back their results, which are written into that same form. `submit` checks the form, joins
 * it with the ids from the loaded info and sends it; the page closes after a success.
 */
import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { dataOrRefusal } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import chatbubblesOutline from '@icons/chatbubbles-outline.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Conversation, ConversationInquiry } from '@shared/conversation/conversation';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { asPatientOfDoctor, openPatientRecord } from '@shared/health-record/open-patient-record';
import { type KeywordLinkItem, KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { map, of, tap } from 'rxjs';
import { ConversationServer } from '../../../conversation/conversation.server';
import { type AdvisedReport, DAILY_RECORDS } from '../../advised-reports';
import { AbnormalIndexListComponent } from '../../components/abnormal-index-list/abnormal-index-list.component';
import { CourseOfTreatmentComponent } from '../../components/course-of-treatment/course-of-treatment.component';
import { FoldCardComponent } from '../../components/fold-card/fold-card.component';
import { HasSupplyIndexListComponent } from '../../components/has-supply-index-list/has-supply-index-list.component';
import { OperationInfoListComponent } from '../../components/operation-info-list/operation-info-list.component';
import { PatientCardComponent } from '../../components/patient-card/patient-card.component';
import type { Diagnosis } from '../../diagnosed-disease';
import { DiagnosisServer } from '../../diagnosis.server';
import { type SuppliedIndexList, suppliedIndexes, withIndexTitles } from '../../index-entry';
import type { GroupSubmitData, InquiryInfo, InquiryTreatment, OperationRecord } from '../../inquiry';
import { InquiryForm } from '../../inquiry-form';
import { insideJson } from '../../inquiry-texts';
import type { ChosenDrugs } from '../../treatment-step';
import { AddIndexPage } from '../add-index/add-index.page';
import { ModalCourseOfTreatmentPage } from '../modal-course-of-treatment/modal-course-of-treatment.page';

/** The doctor’s answer as a smart diagnosis: what the patient has, and what is to be done. */
@Component({
  selector: 'inquiry-page',
  imports: [
    AppSharedModule,
    AbnormalIndexListComponent,
    CourseOfTreatmentComponent,
    FoldCardComponent,
    HasSupplyIndexListComponent,
    OperationInfoListComponent,
    PatientCardComponent,
  ],
  templateUrl: './inquiry.page.html',
  styleUrl: './inquiry.page.css',
})
export class InquiryPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly diagnosisServer = inject(DiagnosisServer);
  readonly conversationServer = inject(ConversationServer);
  readonly toastUtils = inject(ToastUtils);
  readonly events = inject(AppEvents);
  private readonly alertUtils = inject(AlertUtils);
  private readonly modalUtils = inject(ModalUtils);
  private readonly knowledgePages = inject(KnowledgePages);
  private readonly mayRead = asPatientOfDoctor();
  /**
   * Once `checkAccess` has found that reading is allowed, the record opens without a second
   * request. While `healthPermission` is false, be it pending, refused or failed, the question is
   * put again at the moment of opening.
   */
  private readonly openPatientRecord = openPatientRecord((id) => (this.healthPermission ? of(true) : this.mayRead(id)));
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();

  readonly icons = { chatbubblesOutline };
  /** As the page was opened: the conversation below goes on changing its record, and may turn to another patient. */
  private readonly mainItem = { ...this.appNavCtrl.getParams<'group/inquiry'>()?.mainItem };
  /** A conversation may come without the block about its patient. */
  readonly inquiry: ConversationInquiry | undefined =
    this.mainItem.inquiry ?? (this.mainItem.patientUserId ? (this.mainItem as Conversation) : undefined);

  /**
   * The disease is taken over inside the stream and not in `load`, because a retry runs this
   * request without passing through `load`. Titles are added before `takeOver` sees the treatment.
   * An info without a treatment passes through and leaves the form alone.
   */
  readonly info = loaded<InquiryInfo>(() => {
    const { patientUserId, expertCircleId } = this.inquiry!;
    const query = { patientUserId, messageReminderId: this.mainItem.messageId, expertCircleId };
    return this.diagnosisServer.getInquiryInfo(query).pipe(
      map(dataOrRefusal),
      map((info) => ({ ...info, treatment: info.treatment && withIndexTitles(info.treatment) })),
      tap((info) => info.treatment && this.takeOver(info.treatment)),
    );
  });
  diseaseIndexListContent?: SuppliedIndexList;
  treatmentIndexListContent?: SuppliedIndexList;
  /**
   * Stays false until `checkAccess` has its reply.
   */
  healthPermission = false;
  /** Everything above the form is folded away. */
  closeState = false;

  readonly form = new InquiryForm();
  /**
   * Made once for the page and handed to the treatment page at each visit, so that drugs put into
   * it on one visit can be found there on the next.
   */
  private readonly chosenDrugs: ChosenDrugs = new Map();
  /**
   * Typed by the keys of `Diagnosis`, so a kind that it doesn't have fails to compile.
   */
  readonly kinds: (keyof Diagnosis)[] = ['disease', 'tumor', 'hepatitis'];

  constructor() {
    // Both arguments are functions because the form goes on changing after the constructor has
    // run. Recommended text can be had again and needs no question; with "每天喝水两升" typed after a
    // recommended treatment, leaving asks first.
    askBeforeLeaving(
      () => [this.form.ownText, this.form.treatmentText],
      () => this.form.recommended,
    );
  }

  /**
   * As long as no info has arrived, coming back to the page tries again. Without an `inquiry`
   * there is nobody to ask about, and nothing is loaded.
   */
  ionViewWillEnter(): void {
    // Not again: the doctor may have taken away what the patient was known to have.
    if (this.inquiry && !this.info.value) void this.load();
  }

  async selectedDiagnose(): Promise<void> {
    const { disease } = this.form.diagnosis;
    const params = { item: this.inquiry, indexList: [], disease, backPage: 'inquiry' };
    // Opening the page and waiting for its outcome are two steps: `push` resolves to an object
    // whose `result` is a promise of its own. If that brings nothing, the form stays as it was.
    const { result } = await this.appNavCtrl.push('group/assist-diagnose', params);
    const applied = await result;
    if (applied) this.form.apply(applied);
  }

  async updateDisease(): Promise<void> {
    const { patientUserId } = this.inquiry!;
    const { result } = await this.appNavCtrl.push('group/assist-diagnose-disease', { patientUserId });
    const disease = await result;
    // Spreading the present diagnosis first keeps its tumor and hepatitis entries; passing the
    // disease alone would leave them out.
    if (disease) this.form.diagnose({ ...this.form.diagnosis, disease });
  }

  /**
   * A plan needs a disease. If there is none, the doctor may go and choose one, but the method
   * ends there either way: the treatment page opens at the next call, when the disease is set.
   */
  async selectedTreatment(): Promise<void> {
    if (!this.form.diagnosis.disease) {
      const message = '请先选择疾病才能开启智能推荐方案，目前该功能只支持肾移植相关疾病，您现在要选择疾病吗？';
      if (await this.alertUtils.confirm({ header: '提示', message })) await this.updateDisease();
      return;
    }
    const params = { item: this.inquiry, chosenDrugs: this.chosenDrugs, backPage: 'inquiry' };
    const { result } = await this.appNavCtrl.push('group/assist-treatment', params);
    const plan = await result;
    if (plan) this.form.treat(plan);
  }

  /**
   * The dialog starts from the present reports, and the list it gives back replaces them as a
   * whole. Closing it without a list changes nothing.
   */
  async updateIndex(): Promise<void> {
    const props = { user: this.inquiry, showIndexList: this.form.reports };
    const chosen = await this.modalUtils.openDialog<{ showList: AdvisedReport[] }>(AddIndexPage, props);
    // The id may be text, and a strict comparison of "5" with 5 would find them different, hence
    // `Number`. Entries under the daily records are left out of the form's reports.
    if (chosen) this.form.reports = chosen.showList.filter(({ parentId }) => Number(parentId) !== DAILY_RECORDS);
  }

  /** Without a report: all of them. */
  deleteIndex(report?: AdvisedReport): void {
    // Ids are compared as text, so 16 and "16" are the same report. The `?.` covers a call without
    // a report, where this function is built but not used.
    const isOther = ({ reportId }: AdvisedReport) => String(reportId) !== String(report?.reportId);
    this.form.reports = report ? this.form.reports.filter(isOther) : [];
  }

  healthRecord(): void {
    void this.openPatientRecord(this.inquiry!.patientUserId);
  }

  abnormalSelected(index: KeywordLinkItem): void {
    this.knowledgePages.open(index, 'group/inquiry');
  }

  routerAbnormalIndex(): void {
    const { patientUserId } = this.inquiry!;
    // Needs the info to have arrived: before that `info.value` is empty and reading its treatment
    // throws.
    void this.appNavCtrl.push('group/abnormal-index', { item: this.info.value!.treatment, patientUserId });
  }

  routerOperation({ id }: OperationRecord): void {
    // The doctor gets the operation without the right to edit it.
    void this.appNavCtrl.push('health-record/medical-history/operation-detail', { id, canEdit: false });
  }

  routerSupplied(data: SuppliedIndexList): void {
    void this.appNavCtrl.push('group/modal-has-supply-index', { data });
  }

  routerToPelkin(): void {
    void this.appNavCtrl.push('pelkin-bot/pelkin-bot-home');
  }

  showBig(): void {
    const { patientUserId } = this.inquiry!;
    const props = { items: this.info.value!.courseOfTreatment, par: { patientUserId } };
    void this.modalUtils.openDialog(ModalCourseOfTreatmentPage, props);
  }

  /**
   * A missing disease stops the sending with a toast, while a missing treatment needs no more than
   * a confirmation. Only line breaks are taken out for that test: "\n\n" becomes "" and brings the
   * question, whereas a single space counts as a treatment and goes through.
   */
  async submit(): Promise<void> {
    const answer = this.groupSubmitData();
    if (!answer.definitionDisease) {
      void this.toastUtils.showToast('请完整填写诊断结果和治疗方案');
      return;
    }
    // Empty lines are nothing, either.
    if (!answer.definitionContent.replaceAll('\n', '')) {
      const message = '您并未填写治疗方案，请问是否直接提交？';
      if (!(await this.alertUtils.confirm({ header: '提示', message }))) return;
    }
    await this.messageReminder(answer);
  }

  /**
   * Result and plan are sent twice, inside `params` and beside it. Both places take the same
   * converted strings, so the copies can't differ. The spread comes first, since the converted
   * texts have to replace the raw ones from `answer`.
   */
  private async messageReminder(answer: GroupSubmitData): Promise<void> {
    const result = insideJson(answer.definitionDisease);
    const plan = insideJson(answer.definitionContent);
    const params = { ...answer, definitionDisease: result, definitionContent: plan };
    const questionId = this.mainItem.questionId!;
    // Published from within the request's stream, so after the reply and before the page closes. A
    // request that fails publishes nothing.
    const sent = () => this.events.publish('groupList:update');
    const send = () => this.conversationServer.answerQuestion({ params, questionId, plan, result }).pipe(tap(sent));
    // The page closes on success alone; otherwise it stays open with what the doctor has written.
    if (await this.underLoading(send, { success: '提交成功' })) this.appNavCtrl.pop();
  }

  /**
   * Joins the form's answer with the ids the server needs. Circle and doctor come from the
   * `submit` block of the loaded info, not from `inquiry`, and are sent as null where that block
   * lacks them. A `messageId` that is missing, null or 0 makes this a new message.
   */
  private groupSubmitData(): GroupSubmitData {
    const { messageId } = this.mainItem;
    const { expertCircleId = null, doctorUserId = null } = this.info.value?.submit ?? {};
    const { patientUserId } = this.inquiry!;
    const isNewMessage = !messageId;
    return { ...this.form.answer(), message: '', expertCircleId, doctorUserId, patientUserId, messageId, isNewMessage };
  }

  private async load(): Promise<void> {
    // Not awaited: a slow or failed access check must not hold up the info.
    void this.checkAccess();
    // A failed load ends here and leaves the page open, so that it can be tried again. Closing is
    // for an info that did arrive but has no `submit` block, from which the answer would take its
    // circle and doctor.
    if (!(await this.info.refresh()) || !this.info.value) return;
    if (this.info.value.submit) return;
    this.appNavCtrl.pop();
    void this.toastUtils.showToast('获取不到submit，自动退出');
  }

  /** What the patient is known to have, and what was asked for already. */
  private takeOver(treatment: InquiryTreatment): void {
    const { diseaseId, diseaseName = '', diseaseIndexListContent, treatmentIndexListContent } = treatment;
    // A missing or zero id means that no disease is known, and the form is left alone. An id of 4
    // without a name gives `{ diseaseId: 4, diseaseName: '' }`, as the name falls back to empty
    // text.
    if (diseaseId) this.form.diagnose({ disease: { diseaseId, diseaseName } });
    // Content that is missing is passed on as it is, so `suppliedIndexes` runs on existing content
    // alone.
    this.diseaseIndexListContent = diseaseIndexListContent && suppliedIndexes(diseaseIndexListContent);
    this.treatmentIndexListContent = treatmentIndexListContent && suppliedIndexes(treatmentIndexListContent);
  }

  private async checkAccess(): Promise<void> {
    const access = this.mayRead(this.inquiry!.patientUserId);
    // The double negation turns an outcome that brings nothing into false, so a check without a
    // result counts as no permission.
    this.healthPermission = !!(await this.untilClosed(access, { failure: '服务器出错啦~~' }));
  }
}
