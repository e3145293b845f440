import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'experience-voucher-home' },
  {
    path: 'experience-voucher-home',
    loadComponent: () =>
      import('./pages/experience-voucher-home/experience-voucher-home.page').then(
        (file) => file.ExperienceVoucherHomePage,
      ),
  },
  {
    path: 'experience-voucher-detail',
    loadComponent: () =>
      import('./pages/experience-voucher-detail/experience-voucher-detail.page').then(
        (file) => file.ExperienceVoucherDetailPage,
      ),
  },
];

/** The voucher that lets a customer try the health house. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ExperienceVoucherModule {}
