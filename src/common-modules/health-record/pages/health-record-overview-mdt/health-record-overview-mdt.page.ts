import { Component } from '@angular/core';
import type { MDTLaunchSubmitData } from '@common-modules/multi-disciplinary-team/mdt-launch';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { IonFabList } from '@ionic/angular/ion-fab-list';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { ConcernModuleComponent } from '../../components/concern-module/concern-module.component';
import { HealthIndicatorsComponent } from '../../components/health-indicators/health-indicators.component';
import { LabIndexesComponent } from '../../components/lab-indexes/lab-indexes.component';
import { PatientBasicInformationComponent } from '../../components/patient-basic-information/patient-basic-information.component';
import { RecordSectionComponent } from '../../components/record-section/record-section.component';
import { HealthRecordOverviewPage } from '../health-record-overview/health-record-overview.page';

/** A patient's record as doctors see it on the way into a consultation, and in its room. */
@Component({
  selector: 'health-record-overview-mdt-page',
  imports: [
    AppSharedModule,
    ConcernModuleComponent,
    HealthIndicatorsComponent,
    IonFab,
    IonFabButton,
    IonFabList,
    LabIndexesComponent,
    PatientBasicInformationComponent,
    RecordSectionComponent,
  ],
  templateUrl: './health-record-overview-mdt.page.html',
  styleUrl: '../../../../shared/dialogs/corner-menu.css',
})
export class HealthRecordOverviewMdtPage extends HealthRecordOverviewPage<{
  MDTLaunchSubmitData: MDTLaunchSubmitData;
}> {
  /** The launch that this page is a step of. It goes on to the next step as it came. */
  readonly MDTLaunchSubmitData = this.params.MDTLaunchSubmitData;

  constructor() {
    super();
    // The next step leaves there what is entered in it.
    askBeforeLeaving(() => {
      const { chiefComplaint, imgUrl } = this.MDTLaunchSubmitData ?? {};
      return [chiefComplaint, imgUrl];
    });
  }

  MDTNextStep() {
    const submitData = this.MDTLaunchSubmitData;
    return this.appNavCtrl.startModule('multi-disciplinary-team/doctor-launch-info', { submitData });
  }

  mdtNavDataDetailEntrance() {
    return this.openRecordPage('health-record/data-detail-entrance');
  }

  mdtNavUpdateEntrance() {
    return this.openRecordPage('health-record/data-update-entrance');
  }
}
