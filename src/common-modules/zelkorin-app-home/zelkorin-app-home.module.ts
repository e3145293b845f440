import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ZelkorinAppHomePage } from './pages/zelkorin-app-home/zelkorin-app-home.page';
import { ZelkorinHomeServerApis } from './zelkorin-home.server';

@NgModule({
  imports: [RouterModule.forChild([{ path: '', component: ZelkorinAppHomePage }])],
  providers: [ZelkorinHomeServerApis],
})
export class ZelkorinAppHomeModule {}
