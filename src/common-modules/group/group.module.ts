import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { communityRoutes } from './communities/communities.routes';
import { conversationRoutes } from './conversation/conversation.routes';
import { diagnosisRoutes } from './diagnosis/diagnosis.routes';
import { guestRoutes } from './guests/guests.routes';
import { memberRoutes } from './members/members.routes';
import { questionnaireRoutes } from './questionnaires/questionnaires.routes';
import { questionRoutes } from './questions/questions.routes';
import { tagRoutes } from './tags/tags.routes';
import { reminderRoutes } from './modules/tovr/tovr.routes';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'group-home' },
  ...communityRoutes,
  ...conversationRoutes,
  ...questionRoutes,
  ...diagnosisRoutes,
  ...memberRoutes,
  ...tagRoutes,
  ...guestRoutes,
  ...questionnaireRoutes,
  {
    path: 'tovr',
    loadChildren: () => import('./modules/tovr/tovr.module').then((module) => module.TOVRModule),
  },
  // The reminders answer without "tovr", too.
  ...reminderRoutes,
];

/**
 * The expert communities ("智慧社区"). A folder a subject, each with its routes, its records, its server class, its
 * pages and its components. Every page loads by itself.
 */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class GroupModule {}
