/*
 * Shows the abnormal values either of a smart diagnosis that was handed over or, without one, of a
 * patient whom the server is asked about. Both sources run through the same mapping into one list,
 * which is refreshed whenever the page is entered. A tapped value is passed on to the knowledge
 * pages.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type KeywordLinkItem, KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { loaded } from '@shared/loading/loaded';
import { map, of } from 'rxjs';
import { AbnormalIndexListComponent } from '../../components/abnormal-index-list/abnormal-index-list.component';
import { DiagnosisServer } from '../../diagnosis.server';
import { type IndexAnomalyList, withIndexTitles } from '../../index-entry';

export interface AbnormalIndexParams {
  /** A smart diagnosis, whose own list is shown. */
  item?: IndexAnomalyList & { patientUserId?: Id };
  patientUserId?: Id;
}

/** A patient's lab values out of range. */
@Component({
  selector: 'abnormal-index-page',
  imports: [AppSharedModule, AbnormalIndexListComponent],
  templateUrl: './abnormal-index.page.html',
})
export class AbnormalIndexPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(DiagnosisServer);
  private readonly knowledgePages = inject(KnowledgePages);

  private readonly params = this.appNavCtrl.getParams<'group/abnormal-index'>();
  /**
   * The patient of the diagnosis goes before the one named beside it. Without either the id is
   * undefined.
   */
  readonly patientUserId = this.params?.item?.patientUserId ?? this.params?.patientUserId;
  readonly list = loaded(
    () => {
      const { item } = this.params ?? {};
      // A diagnosis that was handed over costs no request; of() merely gives it the form of a
      // reply.
      const found = item
        ? of(item)
        : this.server.getIndexAnomalyList({ patientUserId: this.patientUserId! }).pipe(map(({ data }) => data));
      // A record without indexAnomalyShowList becomes null, whereas an empty array still counts as
      // a list.
      return found.pipe(
        map((record) => (record?.indexAnomalyShowList ? withIndexTitles(record as IndexAnomalyList) : null)),
      );
    },
    { mayBeClosed: true },
  );

  ionViewWillEnter() {
    void this.list.refresh();
  }

  abnormalSelected(info: KeywordLinkItem) {
    this.knowledgePages.open(info, 'group/abnormal-index');
  }
}
