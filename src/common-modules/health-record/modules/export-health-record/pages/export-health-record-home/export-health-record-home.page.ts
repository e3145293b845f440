/*
 * Collects an address and a file format, joins them with the members passed by the page before,
 * and sends one request. `params` is read once on construction, the form holds what the person
 * enters, and `submit` brings both together and leaves the page when the request has succeeded.
 */
import { Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import documentText from '@icons/document-text.svg';
import grid from '@icons/grid.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { ExportHealthRecordServerApis } from '../../export-health-record.server';

/**
 * Asks for health records by e-mail: the owner's own, or those of the members that a doctor has ticked. The platform's
 * staff look at each request before anything is sent.
 */
@Component({
  selector: 'export-health-record-home-page',
  imports: [AppSharedModule],
  templateUrl: './export-health-record-home.page.html',
  styleUrl: './export-health-record-home.page.css',
})
export class ExportHealthRecordHomePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly exportHealthRecordServerApis = inject(ExportHealthRecordServerApis);
  private readonly underLoading = underLoading();

  /**
   * Falls back to an empty object when nothing was passed. Both fields are then undefined, and the
   * request is for the caller's own record.
   */
  private readonly params =
    this.appNavCtrl.getParams<'health-record/export-health-record/export-health-record-home'>() ?? {};

  /**
   * Both controls start empty and are required, so the form stays invalid until a format is
   * chosen. Being `nonNullable`, they give plain strings, as `ExportRequest` demands.
   */
  readonly form = new FormGroup({
    email: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.email] }),
    fileType: new FormControl('', { nonNullable: true, validators: Validators.required }),
  });
  readonly formats = [
    { value: '0', name: 'excel', icon: grid, hue: 'hue-green' },
    { value: '1', name: 'pdf', icon: documentText, hue: 'hue-rose' },
  ];

  async submit(): Promise<void> {
    if (this.form.invalid) return;
    const { circleId, patientUserIds } = this.params;
    const request = { circleId, patientUserIds, ...this.form.getRawValue() };
    const call = () => this.exportHealthRecordServerApis.emailHealthExcel(request);
    const texts = { message: '提交中，请稍候...', success: '提交成功' };
    // A request that fails leaves the page open with everything entered, ready for another try.
    if (await this.underLoading(call, texts)) this.appNavCtrl.pop();
  }
}
