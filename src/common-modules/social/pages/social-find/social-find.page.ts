/*
 * Shows popular doctors and popular circles, both loaded when the page is created. The circles
 * part is given a way to call the page's own refresh, which loads both lists again.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { batches } from '../../batches';
import { PopularDoctorComponent, type PopularDoctorTap } from '../../components/popular-doctor.component';
import { PopularSocialComponent } from '../../components/popular-social.component';
import { SocialFooterTabsComponent } from '../../components/social-footer-tabs.component';
import { openPerson } from '../../open-person';
import { popularCircles } from '../../popular-circles';
import { SocialServer } from '../../social.server';

/** Doctors and circles that the user may not know yet. */
@Component({
  selector: 'social-find-page',
  imports: [AppSharedModule, PopularDoctorComponent, PopularSocialComponent, SocialFooterTabsComponent],
  templateUrl: './social-find.page.html',
  styleUrl: './social-find.page.css',
})
export class SocialFindPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);
  private readonly openPerson = openPerson();

  /**
   * The callback looks up popular and doctors when it is called, so it may be written before
   * either field is set.
   */
  readonly popular = popularCircles(() => this.refresh());
  readonly doctors = batches((page) => this.server.popularDoctorList(page));

  ngOnInit(): void {
    this.refresh();
  }

  doctorTapped({ handleName, params }: PopularDoctorTap): void {
    // A tap on a doctor opens that person. Any other handleName moves on to the next batch of
    // doctors.
    if (handleName === 'ItemSelected') this.openPerson(params.userId);
    else void this.doctors.next();
  }

  /**
   * Neither load waits for the other, so a slow or failed one doesn't hold up its neighbour.
   */
  private refresh(): void {
    void this.popular.circles.refresh();
    void this.doctors.refresh();
  }
}
