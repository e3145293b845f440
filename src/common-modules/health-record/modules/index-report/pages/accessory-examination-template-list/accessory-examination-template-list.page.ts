/*
 * Offers the accessory examination templates that a user can enter a report for. The template tree
 * is fetched once on entering and cut down to one level, and the base page opens the entry form
 * for a chosen template.
 */
import { Component } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { ReportType } from '../../index-report.server';
import { NewReportPage } from '../../new-report.page';

/** Under one root. */
const templateLevel = 2;

/** The kinds of imaging and pathology examinations that can be entered. */
@Component({
  selector: 'accessory-examination-template-list-page',
  imports: [AppSharedModule],
  templateUrl: './accessory-examination-template-list.page.html',
})
export class AccessoryExaminationTemplateListPage extends NewReportPage implements ViewWillEnter {
  /**
   * The server sends the whole tree as a flat list, so the root has to be filtered out.
   */
  readonly templates = loaded(() =>
    this.indexReportServerApis
      .getExamTemplateTreeList(ReportType.AccessoryExam)
      .pipe(map((nodes) => nodes.filter(({ level }) => Number(level) === templateLevel))),
  );

  /**
   * Loads only while there is no value, so coming back to the page keeps the list.
   */
  ionViewWillEnter(): void {
    if (!this.templates.value) void this.templates.refresh();
  }
}
