import { Component, EventEmitter, Input, type OnInit, Output, inject } from '@angular/core';
import { IdCardUtils } from '@core/person/id-card-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { openInterpretation } from '@shared/health-record/open-interpretation';
import { type AnonymousPerson, ReportProvider } from '@shared/health-record/server/report.server';
import { hasValue, unitOf } from '@shared/sheet-editor/edited-sheet';
import { sheetEditor } from '@shared/sheet-editor/sheet-editor';
import { SheetFormComponent } from '@shared/sheet-editor/sheet-form.component';
import { UploadStepsComponent } from '../../components/upload-steps.component';
import { type AnonymousReading, type AnonymousValues, ReportAnalyserServerApis } from '../../report-analyser.server';
import { type Person, birthdayOf, isPregnant } from './person';

/** The person corrects what was read, and has it interpreted. */
@Component({
  selector: 'ocr-dorvitsa-comfirm-step-component',
  imports: [AppSharedModule, SheetFormComponent, UploadStepsComponent],
  template: `
    <ion-content>
      <upload-steps [current]="3" />
      <sheet-form [editor]="editor" [picture]="picList[0]" />
    </ion-content>
    @if (editor.sheet) {
      <ion-footer>
        <ion-toolbar>
          <ion-button expand="block" class="main-button" (click)="readOcrReport()">一键解读</ion-button>
        </ion-toolbar>
      </ion-footer>
    }
  `,
  styles: ':host { display: contents; }',
})
export class DorvitsaConfirmStepComponent implements OnInit {
  private readonly server = inject(ReportAnalyserServerApis);
  private readonly reportProvider = inject(ReportProvider);
  private readonly idCardUtils = inject(IdCardUtils);
  private readonly formChecks = inject(FormChecks);
  private readonly openInterpretation = openInterpretation();

  @Input() ocrResult?: AnonymousReading;
  @Input({ required: true }) userData!: Person;
  @Input({ required: true }) picList!: string[];
  @Output() readonly changeStep = new EventEmitter<number>();

  readonly editor = sheetEditor({
    accessType: 'dorvitsa',
    judge: (...sheet) => this.reportProvider.checkDorvitsaIndexAnomaly(this.judgedPerson, ...sheet),
  });

  ngOnInit(): void {
    void this.editor.load(this.ocrResult?.ocrResult);
  }

  async readOcrReport(): Promise<void> {
    const { checkTime, hospitalId, sheet } = this.editor;
    const isComplete = this.formChecks.pass([
      [checkTime, '请填写检查日期'],
      [hospitalId, '检查医院必须填写'],
      // What was read and belongs to no template still stands on the sheet.
      [sheet?.rows.length || sheet?.unknown.length, '报告单为空'],
    ]);
    if (!isComplete) return;
    const texts = { empty: '服务器出错啦', failure: '服务器出错啦' };
    if (await this.openInterpretation(() => this.server.ocrInterpretationAnon(this.values), texts)) {
      this.changeStep.emit(1);
    }
  }

  private get judgedPerson(): AnonymousPerson {
    const { userData } = this;
    const { gender, pregnancyDate } = userData;
    return {
      accessType: 'dorvitsa',
      ...(gender !== undefined && { gender: Number(gender) }),
      birthday: birthdayOf(userData, this.idCardUtils, '-'),
      ...(isPregnant(userData) && { pregnancyDate }),
    };
  }

  private get values(): AnonymousValues {
    const { checkTime, hospitalName, sheet } = this.editor;
    const indexDetailArray = sheet!.rows
      .filter(({ indexDetail }) => hasValue(indexDetail))
      .map(({ reportId, indexCode, indexDetail }) => ({
        basReportId: reportId,
        type: sheet!.templates.find((template) => String(template.reportId) === String(reportId))?.reportName,
        index_id: indexCode,
        value: indexDetail.indexValue,
        unit: unitOf(indexDetail),
      }));
    return {
      accessType: 'dorvitsa',
      batchNumber: this.ocrResult?.batchNumber,
      ocrResult: {
        sfzh: this.userData.userId,
        checkTime,
        hospitalName: hospitalName ?? undefined,
        indexDetailArray,
      },
    };
  }
}
