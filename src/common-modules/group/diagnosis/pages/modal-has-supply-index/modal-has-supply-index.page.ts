/*
 * Shows values that the opener hands over complete in the navigation parameters, so no server is
 * asked. Choosing an index leads on to the knowledge pages.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { type KeywordLinkItem, KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import { HasSupplyIndexListComponent } from '../../components/has-supply-index-list/has-supply-index-list.component';

/** What a patient has supplied for a smart diagnosis. */
@Component({
  selector: 'modal-has-supply-index-page',
  imports: [AppSharedModule, HasSupplyIndexListComponent],
  templateUrl: './modal-has-supply-index.page.html',
})
export class ModalHasSupplyIndexPage {
  readonly appNavCtrl = inject(AppNavController);
  private readonly knowledgePages = inject(KnowledgePages);

  /**
   * Undefined if the page is opened without parameters; nothing here loads the data in its place.
   */
  readonly data = this.appNavCtrl.getParams<'group/modal-has-supply-index'>()?.data;

  indexSelected(info: KeywordLinkItem) {
    // The second argument is this page's own address and has to follow it if the address changes.
    this.knowledgePages.open(info, 'group/modal-has-supply-index');
  }
}
