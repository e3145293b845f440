/*
 * Loads the doctor's patients for the current filter and groups them in one of two ways, by letter
 * or by community. Entering the page and switching the segment end in the same refresh, which
 * gathers the rows from numbered pages before grouping them. The list shown before is also an
 * input: the grouping by community takes from it what was folded. Choosing a patient starts the
 * launch only if the health record is open.
 */
import { SlicePipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { isCode } from '@core/http/codes';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { type PinyinGroup, SortUtils } from '@core/person/sort-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { allRows } from '@shared/lists/all-rows';
import { drawnRows } from '@shared/lists/drawn-rows';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { beginLaunch } from '../../begin-launch';
import { DoctorLaunchListComponent } from '../../components/doctor-launch-list/doctor-launch-list.component';
import { MdtPatientRowComponent } from '../../components/mdt-patient-row/mdt-patient-row.component';
import type { MdtPatient } from '../../mdt-launch';
import { MdtServerApis } from '../../mdt.server';
import { type PatientCommunity, byCommunity } from './patient-community';

/** What the doctor has asked for: the patients in one of two orders. */
interface Patients {
  /**
   * One of the two is set for each reply: communities for the filter type '01', letters for any
   * other type.
   */
  letters?: PinyinGroup<MdtPatient>[];
  communities?: PatientCommunity[];
}

/** Where a doctor chooses the patient over whom the consultation is to be. */
@Component({
  selector: 'doctor-launch.page',
  imports: [AppSharedModule, DoctorLaunchListComponent, MdtPatientRowComponent, SlicePipe],
  templateUrl: './doctor-launch.page.html',
  styles: `
    /* At the largest text, the title and the long button beside it would touch. */
    ion-title,
    ion-buttons ion-button.button:not(.button-has-icon-only) {
      font-size: 17px;
    }
  `,
})
export class DoctorLaunchPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly sortUtils = inject(SortUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly beginLaunch = beginLaunch();

  readonly filter = { queryName: '', type: '02' };
  readonly patients = loaded(() => this.findPatientListForMdt());
  /** Of the communities; the letters see to it themselves. */
  readonly drawn = drawnRows();

  /** Also on the way back from a new patient, who is then among them. */
  ionViewWillEnter(): void {
    void this.patients.refresh();
  }

  segmentChanged(): void {
    // The old rows are grouped in the other way, so they are dropped before the new ones are asked
    // for. On entering again they are kept, which lets the folded communities survive a refresh.
    this.patients.forget();
    void this.patients.refresh();
  }

  createPatient(): void {
    void this.appNavCtrl.push('multi-disciplinary-team/doctor-launch-create-patient');
  }

  async itemSelected({ userId, name, healthRecordOpen }: MdtPatient): Promise<void> {
    // The code comes as a string or as a number, '1' for one patient and 0 for another, hence
    // isCode and not a strict comparison.
    if (isCode(healthRecordOpen, 1)) {
      await this.beginLaunch(userId, '0');
    } else {
      const header = `${name ?? ''}尚未公开健康档案，无法查看该患者健康档案，不能发起会诊`;
      await this.alertUtils.showAlert({ header, buttons: ['我知道了'] });
    }
  }

  private findPatientListForMdt() {
    // The copy fixes the query for the whole load. The filter can change while pages are still
    // being read; without the copy, later pages could come from another list, and the grouping
    // below could follow a type that these rows were not asked for with.
    const filter = { ...this.filter };
    // The key joins user and community because a patient may stand in several communities: user 1
    // in two of them makes two rows with different keys, not one row that came twice.
    const patients = allRows(
      (page) => this.mdtServerApis.findPatientListForMdt({ ...filter, ...page }),
      ({ userId, expertCircleName }) => `${userId} ${expertCircleName}`,
    );
    return patients.pipe(
      map((rows): Patients => {
        if (filter.type !== '01') return { letters: this.sortUtils.pinyin(rows, 'name') };
        this.drawn.of(rows.length);
        // At this moment the value is still the previous list, from which byCommunity reads the
        // folded titles. On a first load there is none, and every community starts unfolded.
        return { communities: byCommunity(rows, this.patients.value?.communities) };
      }),
    );
  }
}
