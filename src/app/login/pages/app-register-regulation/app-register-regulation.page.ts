import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { LoginHeaderComponent } from '../../components/login-header.component';

/** The user agreement and the privacy policy. */
@Component({
  selector: 'app-register-regulation-page',
  imports: [AppSharedModule, LoginHeaderComponent],
  templateUrl: './app-register-regulation.page.html',
  styleUrl: './app-register-regulation.page.css',
})
export class AppRegisterRegulationPage {}
