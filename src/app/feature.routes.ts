/*
 * Builds one table that leads from an address to the Angular module of a feature, and hands out
 * parts of it for use below a shell. The router picks the entry by the first segment, runs its
 * loadChildren, and matches the rest of the address against the routes which that module brings.
 * The table is put together once, when this code is first evaluated, so the environment settings
 * must be in place by then. tabRoutes selects from the finished table, so a feature is defined
 * once and can appear in both places.
 */
import type { Route, Routes } from '@angular/router';
import { CivoranAppHomeModule } from '@common-modules/civoran-app-home/civoran-app-home.module';
import { settings } from '@core/environment/settings';
import { likelyNext } from '@core/navigation/likely-next';

/** Not for the users of a production build. */
const demo: Route = {
  path: 'cross-platform-demo',
  // In a production build featureRoutes spreads an empty array in place of this entry. The address
  // then matches nothing in the table, and tabRoutes drops the name if it is asked for it, because
  // it searches the same table.
  loadChildren: () =>
    import('@common-modules/cross-platform-demo/cross-platform-demo.module').then(
      (module) => module.CrossPlatformDemoModule,
    ),
};

/** The features by their top-level address. Every page's address begins with it, and the feature loads on first entry. */
export const featureRoutes: Routes = [
  // The app opens it at every start, so its code comes with the first file.
  { path: 'civoran-app-home', loadChildren: () => CivoranAppHomeModule },
  {
    path: 'zelkorin-app-home',
    // The address inside import() stays a literal, because the bundler reads it at build time to
    // split the feature into a file of its own. Putting it together from the path at run time
    // would take that away. The import resolves to an object with all exports of the file, so
    // then() picks the module class by its name, and renaming the class means changing it here
    // too.
    loadChildren: () =>
      import('@common-modules/zelkorin-app-home/zelkorin-app-home.module').then(
        (module) => module.ZelkorinAppHomeModule,
      ),
  },
  {
    path: 'zelkorin-wechat-home',
    loadChildren: () =>
      import('@common-modules/zelkorin-wechat-home/zelkorin-wechat-home.module').then(
        (module) => module.ZelkorinWechatHomeModule,
      ),
  },
  {
    path: 'h5-webview-morvelin-home',
    loadChildren: () =>
      import('@common-modules/h5-webview-morvelin-home/h5-webview-morvelin-home.module').then(
        (module) => module.H5WebviewMorvelinHomeModule,
      ),
  },
  {
    path: 'dorvitsa-group-static',
    loadChildren: () =>
      import('@common-modules/dorvitsa-group-static/dorvitsa-group-static.module').then(
        (module) => module.DorvitsaGroupStaticModule,
      ),
  },
  {
    path: 'dorvitsa-health-estimate',
    loadChildren: () =>
      import('@common-modules/dorvitsa-health-estimate/dorvitsa-health-estimate.module').then(
        (module) => module.DorvitsaHealthEstimateModule,
      ),
  },
  {
    path: 'health-record',
    data: likelyNext,
    // The entries marked with likelyNext share one object by reference, and the copies from
    // tabRoutes share it as well. Changing a property of it for one feature would change it for
    // all of them; an entry that needs other data needs an object of its own.
    loadChildren: () =>
      import('@common-modules/health-record/health-record.module').then((module) => module.HealthRecordModule),
  },
  {
    path: 'group',
    data: likelyNext,
    loadChildren: () => import('@common-modules/group/group.module').then((module) => module.GroupModule),
  },
  {
    path: 'multi-disciplinary-team',
    loadChildren: () =>
      import('@common-modules/multi-disciplinary-team/multi-disciplinary-team.module').then(
        (module) => module.MultiDisciplinaryTeamModule,
      ),
  },
  {
    path: 'report-analyser',
    data: likelyNext,
    loadChildren: () =>
      import('@common-modules/report-analyser/report-analyser.module').then((module) => module.ReportAnalyserModule),
  },
  {
    path: 'report-analyser-pro',
    // The router compares whole segments, so 'report-analyser' does not catch an address that
    // begins with 'report-analyser-pro', although it stands earlier in the table and is the start
    // of the same word.
    loadChildren: () =>
      import('@common-modules/report-analyser-pro/report-analyser-pro.module').then(
        (module) => module.ReportAnalyserProModule,
      ),
  },
  {
    path: 'medical-report',
    // This module lies inside the folder of report-analyser but has a top-level address of its
    // own. It is entered without passing through the report-analyser route, so it gets neither
    // that route's data nor its providers.
    loadChildren: () =>
      import('@common-modules/report-analyser/modules/medical-report/medical-report.module').then(
        (module) => module.MedicalReportModule,
      ),
  },
  {
    path: 'report-update',
    loadChildren: () =>
      import('@common-modules/report-update/report-update.module').then((module) => module.ReportUpdateModule),
  },
  {
    path: 'fenwik',
    // Here the folder and the address differ: the code lies in partner-organ-record. The address
    // is what links and saved locations use, so the folder can be renamed without touching the
    // path.
    loadChildren: () =>
      import('@common-modules/partner-organ-record/fenwik.module').then((module) => module.FenwikModule),
  },
  {
    path: 'pelkin-bot',
    loadChildren: () => import('@common-modules/pelkin-bot/pelkin-bot.module').then((module) => module.PelkinBotModule),
  },
  {
    path: 'question-answer',
    loadChildren: () =>
      import('@common-modules/question-answer/question-answer.module').then((module) => module.QuestionAnswerModule),
  },
  {
    path: 'question-answer-three',
    // As with the two report analysers, this address and 'question-answer' are told apart by the
    // whole segment, so the order of the two entries does not matter.
    loadChildren: () =>
      import('@common-modules/question-answer-three/question-answer-three.module').then(
        (module) => module.QuestionAnswerThreeModule,
      ),
  },
  {
    path: 'self-diagnosis',
    loadChildren: () =>
      import('@common-modules/self-diagnosis/self-diagnosis.module').then((module) => module.SelfDiagnosisModule),
  },
  {
    path: 'self-medication',
    loadChildren: () =>
      import('@common-modules/self-medication/self-medication.module').then((module) => module.SelfMedicationModule),
  },
  {
    path: 'general-diagnosis',
    loadChildren: () =>
      import('@common-modules/general-diagnosis/general-diagnosis.module').then(
        (module) => module.GeneralDiagnosisModule,
      ),
  },
  {
    path: 'article',
    loadChildren: () => import('@common-modules/article/article.module').then((module) => module.ArticleModule),
  },
  {
    path: 'reward',
    loadChildren: () => import('@common-modules/reward/reward.module').then((module) => module.RewardModule),
  },
  {
    path: 'social',
    data: likelyNext,
    loadChildren: () => import('@common-modules/social/social.module').then((module) => module.SocialModule),
  },
  {
    path: 'my-info',
    data: likelyNext,
    loadChildren: () => import('@common-modules/my-info/my-info.module').then((module) => module.MyInfoModule),
  },
  {
    path: 'feedback',
    loadChildren: () => import('@common-modules/feedback/feedback.module').then((module) => module.FeedbackModule),
  },
  {
    path: 'help-center',
    loadChildren: () =>
      import('@common-modules/help-center/help-center.module').then((module) => module.HelpCenterModule),
  },
  {
    path: 'message',
    loadChildren: () => import('@common-modules/message/message.module').then((module) => module.MessageModule),
  },
  {
    path: 'multi-account',
    loadChildren: () =>
      import('@common-modules/multi-account/multi-account.module').then((module) => module.MultiAccountModule),
  },
  {
    path: 'information',
    loadChildren: () =>
      import('@common-modules/information/information.module').then((module) => module.InformationModule),
  },
  {
    path: 'authentication',
    loadChildren: () =>
      import('@common-modules/authentication/authentication.module').then((module) => module.AuthenticationModule),
  },
  {
    path: 'hospital-statistics',
    loadChildren: () =>
      import('@common-modules/hospital-statistics/hospital-statistics.module').then(
        (module) => module.HospitalStatisticsModule,
      ),
  },
  {
    path: 'internet-hospital',
    data: likelyNext,
    loadChildren: () =>
      import('@common-modules/internet-hospital/internet-hospital.module').then(
        (module) => module.InternetHospitalModule,
      ),
  },
  {
    path: 'text-image-inquiry',
    data: likelyNext,
    loadChildren: () =>
      import('@common-modules/text-image-inquiry/text-image-inquiry.module').then(
        (module) => module.TextImageInquiryModule,
      ),
  },
  {
    path: 'electronic-prescription',
    loadChildren: () =>
      import('@common-modules/electronic-prescription/electronic-prescription.module').then(
        (module) => module.ElectronicPrescriptionModule,
      ),
  },
  {
    path: 'mall',
    // For the address mall/x the router takes this entry for 'mall', loads the module, and looks
    // for 'x' among the module's own routes. A page inside the feature is therefore added there
    // and needs no entry here.
    loadChildren: () => import('@common-modules/mall/mall.module').then((module) => module.MallModule),
  },
  {
    path: 'drugstore',
    loadChildren: () => import('@common-modules/drugstore/drugstore.module').then((module) => module.DrugstoreModule),
  },
  {
    path: 'finance',
    loadChildren: () => import('@common-modules/finance/finance.module').then((module) => module.FinanceModule),
  },
  {
    path: 'points',
    loadChildren: () => import('@common-modules/points/points.module').then((module) => module.PointsModule),
  },
  {
    path: 'health-assistant',
    loadChildren: () =>
      import('@common-modules/health-assistant/health-assistant.module').then((module) => module.HealthAssistantModule),
  },
  {
    path: 'health-management',
    loadChildren: () =>
      import('@common-modules/health-management/health-management.module').then(
        (module) => module.HealthManagementModule,
      ),
  },
  {
    path: 'health-questionnaire',
    loadChildren: () =>
      import('@common-modules/health-questionnaire/health-questionnaire.module').then(
        (module) => module.HealthQuestionnaireModule,
      ),
  },
  {
    path: 'nutritional-assessment',
    loadChildren: () =>
      import('@common-modules/nutritional-assessment/nutritional-assessment.module').then(
        (module) => module.NutritionalAssessmentModule,
      ),
  },
  {
    path: 'risk-evaluation',
    loadChildren: () =>
      import('@common-modules/risk-evaluation/risk-evaluation.module').then((module) => module.RiskEvaluationModule),
  },
  {
    path: 'common-questionnaire',
    loadChildren: () =>
      import('@common-modules/common-questionnaire/common-questionnaire.module').then(
        (module) => module.CommonQuestionnaireModule,
      ),
  },
  {
    path: 'quarnel-vtq',
    loadChildren: () =>
      import('@common-modules/quarnel-vtq/quarnel-vtq.module').then((module) => module.QuarnelVtqModule),
  },
  ...(settings.environment.production ? [] : [demo]),
];

/** The same features as tabs of a shell. */
export function tabRoutes(...paths: string[]): Routes {
  // The result follows the order of featureRoutes, not that of the arguments: tabRoutes('social',
  // 'group') gives group first, then social. A name given twice yields one route, and a name that
  // is not in the table is dropped without an error, so a misspelt tab simply has no route. Each
  // route is copied because the router keeps the loaded children and their injector on the route
  // object itself; shared objects would mix those of the tab with those of the top-level entry.
  // The copy is shallow, so loadChildren and data stay the same references.
  return featureRoutes.filter(({ path }) => paths.includes(path!)).map((route) => ({ ...route }));
}
