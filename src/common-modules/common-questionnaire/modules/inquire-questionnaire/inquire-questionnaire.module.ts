import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { PlaceholderPage } from '@shared/placeholder/placeholder.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'inquire-questionnaire-home' },
  { path: 'inquire-questionnaire-home', component: PlaceholderPage },
  { path: 'inquire-questionnaire-login', component: PlaceholderPage },
  { path: 'inquire-questionnaire-detail', component: PlaceholderPage },
  { path: 'pdf', component: PlaceholderPage },
  { path: 'report-detail', component: PlaceholderPage },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class InquireQuestionnaireModule {}
