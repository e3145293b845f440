/*
 * Lets the person correct the values read from a photograph and sends them off for interpretation.
 * The editor takes its sheet from the reading and the first picture, and has values judged against
 * the person's gender, birthday and pregnancy. Once the editor reports the sheet complete, its
 * rows are turned into the request. When the interpretation has opened, the flow goes back to step
 * 1.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { openInterpretation } from '@shared/health-record/open-interpretation';
import { type AnonymousPerson, ReportProvider } from '@shared/health-record/server/report.server';
import { hasValue, unitOf } from '@shared/sheet-editor/lab-sheet';
import { LabSheets } from '@shared/sheet-editor/lab-sheets';
import { sheetEditor } from '@shared/sheet-editor/sheet-editor';
import { SheetFormComponent } from '@shared/sheet-editor/sheet-form.component';
import { UploadStepsComponent } from '../../components/upload-steps.component';
import { type AnonymousReading, type AnonymousValues, ReportAnalyserServerApis } from '../../report-analyser.server';
import { type ReportedPerson, birthdayOf, isPregnant } from './person';

/** The person corrects what was read, and has it interpreted. */
@Component({
  selector: 'ocr-dorvitsa-comfirm-step-component',
  imports: [AppSharedModule, SheetFormComponent, UploadStepsComponent],
  template: `
    <ion-content>
      <upload-steps [current]="3" />
      <sheet-form [editor]="editor" />
    </ion-content>
    @if (editor.sheet) {
      <ion-footer button="一键解读" (choose)="readOcrReport()" />
    }
  `,
  styles: ':host { display: contents; }',
})
export class DorvitsaConfirmStepComponent {
  private readonly server = inject(ReportAnalyserServerApis);
  private readonly reportProvider = inject(ReportProvider);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly labSheets = inject(LabSheets);
  private readonly openInterpretation = openInterpretation();

  @Input() ocrResult?: AnonymousReading;
  @Input({ required: true }) userData!: ReportedPerson;
  @Input({ required: true }) picList!: string[];
  @Output() readonly changeStep = new EventEmitter<number>();

  readonly editor = sheetEditor({
    // The inputs are read inside the callbacks because they are not yet bound while the fields are
    // being initialised; neither callback may run before that. The picture's address is spread in
    // last, so it wins over one that came with the reading.
    load: () => this.labSheets.photographed({ ...this.ocrResult?.ocrResult, reportImageUrl: this.picList[0] }),
    judge: (...sheet) => this.reportProvider.checkDorvitsaIndexAnomaly(this.judgedPerson, ...sheet),
    accessType: 'dorvitsa',
    isOneSheet: true,
    failure: '解析失败!',
  });

  async readOcrReport(): Promise<void> {
    // This check has to come first: `values` takes it for granted that the editor holds a sheet.
    if (!(await this.editor.isComplete())) return;
    const texts = { empty: '服务器出错啦', failure: '服务器出错啦' };
    // If the interpretation does not open, the person stays on this step with the corrected
    // values.
    if (await this.openInterpretation(() => this.server.ocrInterpretationAnon(this.values), texts)) {
      this.changeStep.emit(1);
    }
  }

  private get judgedPerson(): AnonymousPerson {
    const { userData } = this;
    const { gender, pregnancyDate } = userData;
    // A missing gender is left out, since `Number(undefined)` would send NaN; "2" becomes 2. The
    // date of pregnancy goes along only while the flag is 1, so a date from an earlier answer has
    // no influence.
    return {
      accessType: 'dorvitsa',
      ...(gender !== undefined && { gender: Number(gender) }),
      birthday: birthdayOf(userData, this.idCardUtils, '-'),
      ...(isPregnant(userData) && { pregnancyDate }),
    };
  }

  private get values(): AnonymousValues {
    const { checkTime, hospital, templates, rows } = this.editor.sheet!;
    // Rows without a value are not sent. Each remaining row gets the name of the template with the
    // same report id as its `type`, or `undefined` when no template matches.
    const indexDetailArray = rows.filter(hasValue).map((row) => ({
      basReportId: row.reportId,
      type: templates.find(({ reportId }) => reportId === row.reportId)?.reportName,
      index_id: row.indexCode!,
      value: row.indexValue,
      unit: unitOf(row),
    }));
    return {
      accessType: 'dorvitsa',
      batchNumber: this.ocrResult?.batchNumber,
      ocrResult: {
        sfzh: this.userData.userId,
        checkTime,
        hospitalName: hospital.hospitalName ?? undefined,
        indexDetailArray,
      },
    };
  }
}
