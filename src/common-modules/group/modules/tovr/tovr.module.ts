import { NgModule } from '@angular/core';
import { RouterModule, type Routes } from '@angular/router';
import { reminderRoutes } from './tovr.routes';

const routes: Routes = [{ path: '', pathMatch: 'full', redirectTo: 'tovr-home' }, ...reminderRoutes];

/** The reminders that a doctor composes for a patient after a question. */
@NgModule({ imports: [RouterModule.forChild(routes)] })
export class TOVRModule {}
