import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { HospitalNavigationPage } from './pages/hospital-navigation/hospital-navigation.page';

@NgModule({
  imports: [RouterModule.forChild([{ path: 'hospital-navigation', component: HospitalNavigationPage }])],
})
export class InternetHospitalModule {}
