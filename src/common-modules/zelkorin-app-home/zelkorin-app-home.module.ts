/*
 * Puts the professional home at the module's root and provides its server class here, which has no
 * `providedIn` of its own.
 */
import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { ZelkorinAppHomePage } from './pages/zelkorin-app-home/zelkorin-app-home.page';
import { ZelkorinHomeServerApis } from './zelkorin-home.server';

const routes: Routes = [{ path: '', component: ZelkorinAppHomePage }];

@NgModule({
  imports: [RouterModule.forChild(routes)],
  providers: [ZelkorinHomeServerApis],
})
export class ZelkorinAppHomeModule {}
