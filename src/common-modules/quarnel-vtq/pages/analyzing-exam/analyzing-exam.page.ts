/*
 * Shows what the server makes of a user's health data, next to body values, abnormal indexes and
 * recommended packages, each held by its own `loaded`. The navigation params steer it: `pageType`
 * selects the call behind the interpretation, and `examMainId` is passed on to the calls that
 * concern one examination. Entering the page refreshes what is not there yet, or everything it
 * needs once the account is another one. The way out is `back`, which the constructor also
 * registers for the other ways of leaving when `hideBackButton` is set.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { userHasChanged } from '@core/login/session';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { unitText } from '@shared/components/lab-value/unit-text';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map } from 'rxjs';
import { AbnormalMarkComponent } from '../../components/abnormal-mark/abnormal-mark.component';
import { AccountInUseComponent } from '../../components/account-in-use/account-in-use.component';
import { HealthAssessmentComponent } from '../../components/health-assessment/health-assessment.component';
import { InvestigationTemplateListComponent } from '../../components/investigation-template-list/investigation-template-list.component';
import { RecommendListComponent } from '../../components/recommend-list/recommend-list.component';
import { VipBannerComponent } from '../../components/vip-banner/vip-banner.component';
import { VtqExaminationItemListComponent } from '../../components/vtq-examination-item-list/vtq-examination-item-list.component';
import { type RecommendedPackageSlot, type VtqInterpretation, VtqPageType } from '../../examinations';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';
import { recommendedPackages } from './recommended-packages';

export interface AnalyzingExamParams {
  /** `Init` where it is missing. */
  pageType?: VtqPageType;
  /**
   * Needed with the page types `Examination` and `HealthQuestion`, whose calls are made with it
   * unchecked. The health record is asked for without it.
   */
  examMainId?: Id | null;
  /** Of an investigation questionnaire. */
  investigationRecordId?: Id | null;
  /** The way back leads past the pages below, to `backPage` or else to the home page. */
  hideBackButton?: boolean;
  /**
   * Also decides the text of the button: with a page named here it reads "返回体检", otherwise "返回主页".
   */
  backPage?: string;
}

/** What examinations and questionnaires say about the user, and where they lead. */
@Component({
  selector: 'analyzing-exam-page',
  imports: [
    AppSharedModule,
    AbnormalMarkComponent,
    AccountInUseComponent,
    HealthAssessmentComponent,
    InvestigationTemplateListComponent,
    RecommendListComponent,
    VipBannerComponent,
    VtqExaminationItemListComponent,
  ],
  templateUrl: './analyzing-exam.page.html',
  styleUrls: ['../../components/body.css', './analyzing-exam.page.css'],
})
export class VtqAnalyzingExamPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(QuarnelVtqServerApis);
  private readonly userHasChanged = userHasChanged();
  /**
   * Opened without params, the page falls back to an empty object, so that `pageType` is undefined
   * and the health record is interpreted.
   */
  private readonly params = this.appNavCtrl.getParams<'quarnel-vtq/analyzing-exam'>() ?? {};
  readonly hideBackButton = this.params.hideBackButton;
  readonly backText = this.params.backPage ? '返回体检' : '返回主页';
  /** About one questionnaire, and about no examination. */
  readonly isQuestionnaire = this.params.pageType === VtqPageType.ElderlyQuestion;
  /** Without one, no abnormal values are no good news. */
  readonly isAboutExamination = !!this.params.examMainId;
  /**
   * A template reaches only members of its class, hence the field for an imported function.
   */
  readonly unitText = unitText;

  readonly interpretation = loaded(() => this.interpret());
  readonly body = loaded(() => this.server.getUserBodyInfo());
  /**
   * The `!` is for the compiler alone: the call is also made where the page was opened without an
   * examination, and `isAboutExamination` then tells how an empty list is to be read.
   */
  readonly abnormalIndexes = loaded(() => this.server.getAbnormalIndex(this.params.examMainId!));
  readonly recommendList = loaded(
    () => {
      // The server knows the id under another name. Without an id an empty object is sent, not a
      // key with null, and a reply without `physicalExamination` ends as an empty list.
      const { examMainId: examinationMainId } = this.params;
      return this.server
        .examRecommendList(examinationMainId ? { examinationMainId } : {})
        .pipe(map((found) => recommendedPackages(found?.physicalExamination)));
    },
    { failure: '获取体检推荐套餐数据失败' },
  );

  constructor() {
    if (this.hideBackButton) wayBack(() => this.back());
  }

  /** Once, as long as the account stays the same. What has failed is asked for again. */
  ionViewWillEnter(): void {
    // Asked once before the loop, so that one answer holds for every load in it.
    const isOther = this.userHasChanged();
    // A questionnaire makes one request, any other page type four.
    const aboutExamination = this.isQuestionnaire ? [] : [this.body, this.abnormalIndexes, this.recommendList];
    for (const load of [this.interpretation, ...aboutExamination]) {
      if (isOther || !load.isThere) void load.refresh();
    }
  }

  back(): void {
    this.appNavCtrl.back(this.params.backPage ?? 'quarnel-vtq/quarnel-vtq-home');
  }

  /** With `xray`, the mall asks about x-rays before the appointment. */
  navToExamPackageDetail(detail: RecommendedPackageSlot): void {
    const params = { detail, specialParams: { xray: true } };
    void this.appNavCtrl.startModule('mall/medical-exam-package/package-detail', params);
  }

  private interpret(): Observable<(VtqInterpretation & { examinationTime?: string | null }) | null> {
    const { pageType, examMainId, investigationRecordId } = this.params;
    // The order of these cases matters: the third one catches whatever is neither of the first two
    // nor a questionnaire, so a missing `pageType` and `Init` both end at the health record.
    if (pageType === VtqPageType.Examination) return this.server.getHealthMachine(examMainId!);
    if (pageType === VtqPageType.HealthQuestion) return this.server.getHealthAssessmentAndMachine(examMainId!);
    if (pageType !== VtqPageType.ElderlyQuestion) return this.server.getHealthRecord();
    // The single result is wrapped into a list of one, which gives it the shape of the other
    // interpretations, and its time is lifted to the top. A null result stays null through the
    // `&&`.
    return this.server
      .getHealthOfElder(investigationRecordId!)
      .pipe(
        map((result) => result && { investigationTemplateList: [result], examinationTime: result.examinationTime }),
      );
  }
}
