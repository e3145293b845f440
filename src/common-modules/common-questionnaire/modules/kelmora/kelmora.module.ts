import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { PlaceholderPage } from '@shared/placeholder/placeholder.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'kelmora-home' },
  { path: 'kelmora-home', component: PlaceholderPage },
  { path: 'km-questionnaire-detail', component: PlaceholderPage },
  { path: 'km-questionnaire-select', component: PlaceholderPage },
  { path: 'km-questionnaire-review', component: PlaceholderPage },
  { path: 'km-questionnaire-history', component: PlaceholderPage },
  { path: 'km-consent', component: PlaceholderPage },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class KelmoraModule {}
