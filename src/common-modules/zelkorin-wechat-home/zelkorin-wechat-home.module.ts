/*
 * Routes the WeChat home under patient-home and redirects the module's bare address there.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { ZelkorinWechatPatientHomePage } from './pages/patient-home/patient-home.page';

const routes: Routes = [
  { path: '', pathMatch: 'full', redirectTo: 'patient-home' },
  { path: 'patient-home', component: ZelkorinWechatPatientHomePage },
];

@NgModule({ imports: [RouterModule.forChild(routes)] })
export class ZelkorinWechatHomeModule {}
