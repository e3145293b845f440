import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'question-answer-three-home' },
  {
    path: 'question-answer-three-home',
    loadComponent: () =>
      import('./pages/question-answer-three-home/question-answer-three-home.page').then(
        (file) => file.QuestionAnswerThreeHomePage,
      ),
  },
];

/** The smart triage: a chat that ends in the departments that suit a complaint. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class QuestionAnswerThreeModule {}
