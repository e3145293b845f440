/*
 * Maps the paths of the examination packages to their pages and types what passes between them.
 * Each page comes through a dynamic import, and the static imports from the page files are types
 * only, which leave no trace at run time and so do not pull the pages into this module. Two routes
 * are guarded by `needs`, each with the name of one parameter.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { needs } from '@core/navigation/needs';
import type { ExamItemCategory } from './exam-items';
import type { ExamHospitalChoice } from './medical-exam-package.server';
import type { ExamOrderDetailParams } from './pages/exam-order-detail/exam-order-detail.page';
import type { OrderSourceParams } from './pages/order-source/order-source.page';
import type { PackageDetailParams } from './pages/package-detail/package-detail.page';

/**
 * These paths are relative, while the keys of the interfaces below carry the full path, so a
 * renamed path has to change in both places.
 */
const routes: Routes = [
  {
    path: 'package-list',
    loadComponent: () => import('./pages/package-list/package-list.page').then((file) => file.PackageListPage),
  },
  {
    path: 'package-detail',
    loadComponent: () => import('./pages/package-detail/package-detail.page').then((file) => file.PackageDetailPage),
  },
  {
    path: 'package-item',
    loadComponent: () => import('./pages/package-item/package-item.page').then((file) => file.PackageItemPage),
  },
  {
    path: 'order-source',
    canActivate: [needs('packageDetail')],
    loadComponent: () => import('./pages/order-source/order-source.page').then((file) => file.OrderSourcePage),
  },
  {
    path: 'order-list',
    loadComponent: () => import('./pages/order-list/order-list.page').then((file) => file.ExamOrderListPage),
  },
  {
    path: 'order-detail',
    canActivate: [needs('orderId')],
    // `orderId` is the one parameter that the page cannot do without: it reads its parameters
    // without allowing for their absence.
    loadComponent: () =>
      import('./pages/exam-order-detail/exam-order-detail.page').then((file) => file.ExamOrderDetailPage),
  },
  {
    path: 'medical-exam-hospital',
    loadComponent: () =>
      import('./pages/medical-exam-hospital/medical-exam-hospital.page').then((file) => file.MedicalExamHospitalPage),
  },
];

/**
 * Merges with the interfaces of the navigation module, which is how `getParams` and `push` can be
 * typed by path.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'mall/medical-exam-package/order-source': OrderSourceParams;
    'mall/medical-exam-package/package-detail': PackageDetailParams;
    'mall/medical-exam-package/package-item': { packageItems?: ExamItemCategory[] | null };
    'mall/medical-exam-package/order-detail': ExamOrderDetailParams;
  }

  // An answer runs the other way: the hospital page takes no parameters here, but hands back the
  // hospital that was chosen.
  interface PageAnswers {
    'mall/medical-exam-package/medical-exam-hospital': ExamHospitalChoice;
  }
}

/** Examination packages: what they hold, the appointment, and the orders. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class MedicalExamPackageModule {}
