import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** A doctor as patients see them. */
@Component({
  selector: 'doctor-home-page',
  imports: [AppSharedModule],
  templateUrl: './doctor-home.page.html',
})
export class DoctorHomePage {}
