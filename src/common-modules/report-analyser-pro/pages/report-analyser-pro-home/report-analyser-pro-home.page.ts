/*
 * Fetches the detailed interpretation of one medical report and prints the reply as indented JSON.
 * The report's id comes from the navigation parameters and is read once, while the request goes
 * out anew whenever the page is entered.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { ReportAnalyserProServerApis } from '../../report-analyser-pro.server';

/** The whole reply about one interpretation. */
@Component({
  selector: 'report-analyser-pro-home-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="深度" />

    <ion-content>
      <pre>{{ res }}</pre>
    </ion-content>
  `,
  styles: `
    pre {
      margin: var(--gap);
      overflow-wrap: anywhere;
      white-space: pre-wrap;
    }
  `,
})
export class ReportAnalyserProHomePage implements ViewWillEnter {
  readonly serverApis = inject(ReportAnalyserProServerApis);
  private readonly untilClosed = untilClosed();
  /**
   * Stays undefined when the page is opened without parameters; the request is then made without
   * an id.
   */
  private readonly medicalReportId =
    inject(AppNavController).getParams<'report-analyser-pro/report-analyser-pro-home'>()?.medicalReportId;

  res = '';

  async ionViewWillEnter(): Promise<void> {
    const { medicalReportId } = this;
    const reply = await this.untilClosed(this.serverApis.medicalReportInterpretDetail({ medicalReportId }));
    // Without a reply the former text stays, which is empty at first.
    if (reply) this.res = JSON.stringify(reply, null, 2);
  }
}
