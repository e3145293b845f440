import type { Route, Routes } from '@angular/router';

/** Addresses whose feature is not built yet. Each leaves this list for a line of its own in the table below. */
const notBuiltYet = [
  'health-record',
  'fenwik',
  'group',
  'report-analyser',
  'report-analyser-pro',
  'report-update',
  'medical-report',
  'multi-disciplinary-team',
  'internet-hospital',
  'text-image-inquiry',
  'article',
  'pelkin-bot',
  'health-assistant',
  'health-management',
  'health-questionnaire',
  'nutritional-assessment',
  'risk-evaluation',
  'mall',
  'drugstore',
  'points',
  'reward',
  'finance',
  'my-info',
  'authentication',
  'multi-account',
  'message',
  'information',
  'question-answer',
  'question-answer-three',
  'self-diagnosis',
  'self-medication',
  'general-diagnosis',
  'electronic-prescription',
  'social',
  'common-questionnaire',
  'quarnel-vtq',
  'help-center',
  'feedback',
];

export const placeholder = (path: string): Route => ({
  path,
  loadChildren: () => import('./placeholder/placeholder.routes').then(({ placeholderRoutes }) => placeholderRoutes),
});

/** The top-level addresses. Every page's address begins with that of its feature, which loads on first entry. */
export const appRoutes: Routes = [
  {
    path: 'tabs-civoran',
    loadChildren: () => import('./tabs-civoran/tabs-civoran.module').then((module) => module.TabsCivoranPageModule),
  },
  {
    path: 'cross-platform-demo',
    loadChildren: () =>
      import('@common-modules/cross-platform-demo/cross-platform-demo.module').then(
        (module) => module.CrossPlatformDemoModule,
      ),
  },
  ...notBuiltYet.map(placeholder),
];
