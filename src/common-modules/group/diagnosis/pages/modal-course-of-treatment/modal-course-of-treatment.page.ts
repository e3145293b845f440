/*
 * Serves as a dialog and as a page of its own. In a dialog `par` is set from outside, at an
 * address it comes from the navigation parameters; the answers are requested once it is settled.
 * Whether a dialog was injected decides how the view closes.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { CmptProgressComponent } from '../../components/cmpt-progress/cmpt-progress.component';
import { CourseOfTreatmentComponent } from '../../components/course-of-treatment/course-of-treatment.component';
import { courseHistory } from '../../course-history';

/**
 * The course of treatment as a dialog: `openDialog(ModalCourseOfTreatmentPage, { par: { patientUserId } })`. It has an
 * address, too.
 */
@Component({
  selector: 'modal-course-of-treatment-page',
  imports: [AppSharedModule, CmptProgressComponent, CourseOfTreatmentComponent],
  templateUrl: './modal-course-of-treatment.page.html',
})
export class ModalCourseOfTreatmentPage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly dialog = inject(IonModalToken, { optional: true });

  /**
   * A first value only: Angular sets inputs after the fields are initialised and before
   * `ngOnInit`, so what a dialog passes replaces it.
   */
  @Input() par = this.appNavCtrl.getParams<'group/modal-course-of-treatment'>()?.par;
  /**
   * Reads `par` through a function, because the input isn't set yet when this field is.
   */
  readonly answers = courseHistory(() => this.par!);

  ngOnInit() {
    // Without `par` there is no patient to ask about, so no request is made.
    if (this.par) void this.answers.refresh();
  }

  dismiss() {
    if (this.dialog) void this.dialog.dismiss();
    else this.appNavCtrl.pop();
  }
}
