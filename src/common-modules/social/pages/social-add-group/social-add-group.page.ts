/*
 * Searches circles by name and lists what is found. The field writes queryName, search() hands it
 * trimmed to the paged list, and the list asks the server.
 */
import { Component, ViewChild, inject } from '@angular/core';
import type { ViewDidEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { SearchFieldComponent } from '@shared/forms/search-field.component';
import { pagedList } from '@shared/lists/paged-list';
import { SocialGroupConcernsListComponent } from '../../components/social-group-concerns-list.component';
import { SocialServer } from '../../social.server';

/** Finds circles by their names, to follow them. */
@Component({
  selector: 'social-add-group-page',
  imports: [AppSharedModule, SocialGroupConcernsListComponent],
  templateUrl: './social-add-group.page.html',
})
export class SocialAddGroupPage implements ViewDidEnter {
  private readonly server = inject(SocialServer);

  queryName = '';
  /**
   * The page is ignored because the request takes only the name: asking for a second page would
   * bring the same circles again, hence the end after the first.
   */
  readonly items = pagedList((_page, queryName: string) => this.server.querySocialCircle(queryName), {
    query: '',
    end: 'first page',
  });

  @ViewChild(SearchFieldComponent) private readonly field!: SearchFieldComponent;

  ionViewDidEnter(): void {
    // Done after entering, when the view exists and the field has been found in it.
    this.field.focus();
  }

  search(): void {
    void this.items.search(this.queryName.trim());
  }
}
