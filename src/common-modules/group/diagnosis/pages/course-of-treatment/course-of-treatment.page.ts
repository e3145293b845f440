/*
 * Reads `par` from the navigation parameters once, when the page object is built, and asks for the
 * answers anew at each entry.
 */
import { Component, inject } from '@angular/core';
import { dataOrRefusal } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { CourseOfTreatmentComponent } from '../../components/course-of-treatment/course-of-treatment.component';
import { courseHistory } from '../../course-history';

/** What doctors have answered a patient so far. */
@Component({
  selector: 'course-of-treatment-page',
  imports: [AppSharedModule, CourseOfTreatmentComponent],
  templateUrl: './course-of-treatment.page.html',
})
export class CourseOfTreatmentPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);

  /**
   * The page has to be opened with parameters: without them, reading `par` throws while the page
   * is being built.
   */
  private readonly param = this.appNavCtrl.getParams<'group/course-of-treatment'>()!.par;
  readonly answers = courseHistory(() => this.param, dataOrRefusal);

  ionViewWillEnter() {
    // Not awaited, so entering the page doesn't wait for the reply.
    void this.answers.refresh();
  }
}
