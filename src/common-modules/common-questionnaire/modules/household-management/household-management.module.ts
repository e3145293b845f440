import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { PlaceholderPage } from '@shared/placeholder/placeholder.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'household-management-home' },
  { path: 'household-management-home', component: PlaceholderPage },
  { path: 'register', component: PlaceholderPage },
  { path: 'hospital-list', component: PlaceholderPage },
  { path: 'health-certificate-home', component: PlaceholderPage },
  { path: 'health-certificate-questionnaire', component: PlaceholderPage },
  { path: 'household-management-level', component: PlaceholderPage },
  { path: 'household-management-list', component: PlaceholderPage },
  { path: 'household-management-questionnaire', component: PlaceholderPage },
  { path: 'health-announcement-create', component: PlaceholderPage },
  { path: 'step-three-home', component: PlaceholderPage },
  { path: 'step-three-create', component: PlaceholderPage },
  { path: 'epidemic-history', component: PlaceholderPage },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class HouseholdManagementModule {}
