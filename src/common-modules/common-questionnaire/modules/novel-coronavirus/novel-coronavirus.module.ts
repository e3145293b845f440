import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { PlaceholderPage } from '@shared/placeholder/placeholder.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'novel-coronavirus-home' },
  { path: 'novel-coronavirus-home', component: PlaceholderPage },
  { path: 'novel-coronavirus-questionnaire', component: PlaceholderPage },
  { path: 'novel-coronavirus-result', component: PlaceholderPage },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class NovelCoronavirusModule {}
