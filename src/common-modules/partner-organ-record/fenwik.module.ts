/*
 * Routes the page that links an organ and the page that shows it, opening on the linking one. Both
 * are imported directly and so load together with this module.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import type { Id } from '@core/http/server-reply';
import { FenwikBindingPage } from './pages/fenwik-binding/fenwik-binding.page';
import { FenwikInfoPage, type FenwikInfoParams } from './pages/fenwik-info/fenwik-info.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'fenwik-binding' },
  { path: 'fenwik-binding', component: FenwikBindingPage },
  { path: 'fenwik-info', component: FenwikInfoPage },
];

/**
 * The info page's parameters are partial because it can load the organ itself when none is handed
 * over.
 */
declare module '@core/navigation/page-params' {
  interface PageParams {
    'fenwik/fenwik-binding': { patientUserId: Id };
    'fenwik/fenwik-info': Partial<FenwikInfoParams>;
  }
}

/** The records that a partner keeps of a patient's transplanted organ. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class FenwikModule {}
