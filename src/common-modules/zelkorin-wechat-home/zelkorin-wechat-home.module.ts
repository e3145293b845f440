import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ZelkorinWechatPatientHomePage } from './pages/patient-home/patient-home.page';

@NgModule({
  imports: [
    RouterModule.forChild([
      { path: '', pathMatch: 'full', redirectTo: 'patient-home' },
      { path: 'patient-home', component: ZelkorinWechatPatientHomePage },
    ]),
  ],
})
export class ZelkorinWechatHomeModule {}
