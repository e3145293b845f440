import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { DemoAddressesPage } from './pages/demo-addresses/demo-addresses.page';

@NgModule({
  imports: [RouterModule.forChild([{ path: 'demo-addresses', component: DemoAddressesPage }])],
})
export class CrossPlatformDemoModule {}
