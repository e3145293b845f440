/*
 * Shows an organ in two views, its archive and its perfusion, as lists of sections built from the
 * server's replies. The archive comes from the navigation parameters or is loaded at the start;
 * the perfusion is loaded when its view is chosen. The sections of both views are kept apart, so
 * one load never overwrites the other.
 */
import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FenwikServer, type OrganInfo } from '@shared/health-record/server/fenwik.server';
import { type OrganSection, infuseSections, organSections } from './organ-sections';

export interface FenwikInfoParams {
  patientUserId: Id;
  /** Loaded by the page when the opener does not have it. */
  fenwikOrganInfo: OrganInfo;
}

const failure = '服务器出错啦~~~';

/** What the partner knows of a patient's organ: its archive, and its time on the perfusion machine. */
@Component({
  selector: 'fenwik-info-page',
  imports: [AppSharedModule],
  templateUrl: './fenwik-info.page.html',
})
export class FenwikInfoPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly fenwikServer = inject(FenwikServer);
  private readonly underLoading = underLoading();

  /**
   * Falls back to an empty object, so the fields below can be read even when the page is opened
   * without parameters.
   */
  private readonly params = this.appNavCtrl.getParams<'fenwik/fenwik-info'>() ?? {};

  listState: 'organ' | 'infuse' = 'organ';
  readonly sections: Record<typeof this.listState, OrganSection[]> = { organ: [], infuse: [] };

  ngOnInit(): void {
    const { fenwikOrganInfo } = this.params;
    if (fenwikOrganInfo) this.sections.organ = organSections(fenwikOrganInfo);
    else void this.organInfo();
  }

  onChangeState(): void {
    // Reads the state, so this has to run after it has changed. Each switch loads its view again.
    void (this.listState === 'organ' ? this.organInfo() : this.infuseInfo());
  }

  async organInfo(): Promise<void> {
    const reply = await this.underLoading(() => this.fenwikServer.organInfo(this.params.patientUserId), {
      failure,
      onlyReads: true,
    });
    // Without a reply the earlier sections stay. A reply without data still gives the archive's
    // cards, with empty values.
    if (reply) this.sections.organ = organSections(reply.data ?? {});
  }

  async infuseInfo(): Promise<void> {
    const reply = await this.underLoading(() => this.fenwikServer.infuseInfo(this.params.patientUserId), {
      failure,
      onlyReads: true,
    });
    // A reply without data leaves just the card of the perfusion record.
    if (reply) this.sections.infuse = infuseSections(reply.data ?? {});
  }
}
