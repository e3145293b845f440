/*
 * Shows a record, opens its detail page and deletes it. The type steers all of this: it picks the
 * look, the text, the page to open and the entry in `deletions`. Whether a record counts as a
 * report follows from that table alone, so a type added there becomes deletable and stops being a
 * report at once. The owner and the page state are asked of the provider at the moment of each
 * tap.
 */
import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonIcon } from '@ionic/angular/ion-icon';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { deleteTreatment } from '@shared/health-record/delete-treatment';
import type { OwnerId } from '@shared/health-record/health-record-page-state';
import type { HealthRecordStateProvider } from '@shared/health-record/health-record-state-provider';
import { MedicalHistoryServerApis } from '@shared/health-record/server/medical-history.server';
import { PictureFallbackDirective } from '@shared/pictures/picture-fallback.directive';
import type { Observable } from 'rxjs';
import type { RecordItem, RecordType } from '../../lite.server';
import { recordTypeLook } from '../../record-types';
import { isImmunizationProgram, recordText } from './record-text';

type Drug = NonNullable<RecordItem['drugList']>[number];
/**
 * The shape that all deletions share, so that `deleteItemConfirm` can call any of them with the
 * same two arguments.
 */
type Deletion = (id: RecordItem['id'], newPatientUserId: OwnerId) => Observable<unknown>;

/**
 * A record of any type as a card: a tap opens it, and the mark at its side deletes it, which reports cannot be.
 *
 *     <record-item-component [record]="item.detail" [type]="item.type" [healthRecordStateProvider]="stateProvider" />
 *
 * The pages that show it hear of the deletion by `forgetWhenEntrySaved`.
 */
@Component({
  selector: 'record-item-component',
  imports: [IonIcon, PictureFallbackDirective],
  templateUrl: './record-item.component.html',
  styleUrl: './record-item.component.css',
})
export class RecordItemComponent {
  readonly appNavCtrl = inject(AppNavController);
  readonly medicalHistoryServerApis = inject(MedicalHistoryServerApis);
  private readonly confirmDelete = confirmDelete();

  /**
   * Optional for the template's sake only: the getters and both actions assume that it is set.
   */
  @Input() record?: RecordItem;
  /** Comes as a number, too. */
  @Input({ required: true, transform: (type: RecordType) => String(type) as RecordType }) type!: RecordType;
  /** The page's own, since a card opens and deletes entries of the record that the page shows. */
  @Input({ required: true }) healthRecordStateProvider!: HealthRecordStateProvider;
  /**
   * The keys turn into strings, so they match a `type` such as '5'. Types without an entry are
   * reports.
   */
  private readonly deletions: Partial<Record<RecordType, Deletion>> = {
    5: deleteTreatment(),
    6: (...entry) => this.medicalHistoryServerApis.deleteOperation(...entry),
    7: (...entry) => this.medicalHistoryServerApis.deleteDiseaseHistory(...entry),
    8: (...entry) => this.medicalHistoryServerApis.deleteFamilyDiseaseHistory(...entry),
  };

  /**
   * Worked out anew on each reading, so it follows when the inputs change.
   */
  get look() {
    return recordTypeLook(this.type);
  }

  get text() {
    return recordText(this.type, this.record!);
  }

  get isReport(): boolean {
    // Type '5' is in the table, so it is no report; type '1' is not, so it is one.
    return !(this.type in this.deletions);
  }

  isStopped({ isUnderway }: Drug): boolean {
    // Takes 2 as number or as text. A missing value becomes NaN and so does not count as stopped.
    return Number(isUnderway) === 2;
  }

  open(): void {
    const params = { healthRecordPageState: this.healthRecordStateProvider.getPageState(), id: this.record!.id };
    const { isReport, type } = this;
    // All reports share one detail page, which therefore has to be told the type. The other pages
    // serve a fixed kind of entry and get only state and id.
    void this.appNavCtrl.push(`health-record/${this.detailPage()}`, isReport ? { ...params, type } : params);
  }

  async deleteItemConfirm(): Promise<void> {
    const { id } = this.record!;
    const { healthRecordUserId } = this.healthRecordStateProvider.getPageState();
    // The `!` holds only for types in the table. For a report there is no function to call, so the
    // deletion must not be offered there.
    await this.confirmDelete(() => this.deletions[this.type]!(id, healthRecordUserId));
  }

  private detailPage() {
    // Compares strictly with strings, which is why the `type` input turns numbers into text first.
    switch (this.type) {
      case '5':
        return isImmunizationProgram(this.record!)
          ? 'treatment/immunization-program-detail'
          : 'treatment/treatment-detail';
      case '6':
        return 'medical-history/operation-detail';
      case '7':
        return 'medical-history/disease-history-detail';
      case '8':
        return 'medical-history/family-disease-history-detail';
      // Takes in each type that `deletions` leaves out; a new entry there needs its own case here.
      default:
        return 'health-record-lite/report-detail-lite';
    }
  }
}
