/*
 * Switches between two views: the patient's own and recommended communities, and the results of a
 * search. `focus` tells which view is open, and `isPending` that the words in the field are newer
 * than the results. Entering the page or news of a payment reloads what the open view needs.
 * `enterSearch`, `search` and `leaveSearch` move between the views and have to keep both flags in
 * step.
 */
import { Component, ElementRef, ViewChild, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { IonFabList } from '@ionic/angular/ion-fab-list';
import { AppSharedModule } from '@shared/app-shared.module';
import { SearchFieldComponent } from '@shared/forms/search-field.component';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { GroupServer } from '../../../group.server';
import type { ExpertCircle } from '../../community';
import { CommunityServer } from '../../community.server';
import { JoinedGroupListComponent } from '../../components/joined-group-list/joined-group-list.component';
import { PatientGroupsComponent } from '../../components/patient-groups/patient-groups.component';

/** A patient’s communities, the recommended ones, and a search over all. */
@Component({
  selector: 'patient-group-list-page',
  imports: [AppSharedModule, IonFab, IonFabButton, IonFabList, JoinedGroupListComponent, PatientGroupsComponent],
  templateUrl: './patient-group-list.page.html',
  styleUrl: '../../../../../shared/dialogs/corner-menu.css',
})
export class PatientGroupListPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly communityServer = inject(CommunityServer);

  @ViewChild(IonContent) private readonly content?: IonContent;
  @ViewChild(SearchFieldComponent, { read: ElementRef }) private readonly searchField!: ElementRef<HTMLElement>;

  /**
   * A name handed over by the page before opens the search view at once. The field stands above
   * `focus` and `searchList` because both read it when they are set.
   */
  queryName = this.appNavCtrl.getParams<'group/patient-group-list'>()?.queryName ?? '';
  /** The page shows what was searched for. */
  focus = !!this.queryName;

  readonly myCircles = loaded(() => this.groupServer.myCircleList().pipe(map(({ data }) => data ?? {})));
  readonly recommendList = loaded(
    () => this.communityServer.recommendCircleForQuery(1, 30).pipe(map(({ data }) => data?.list)),
    { failure: '' },
  );
  readonly searchList = pagedList(
    (page, keyword: string) =>
      this.communityServer.queryCircle({ keyword, ...page }).pipe(map(({ data }) => data?.expertCircles)),
    { query: this.queryName },
  );
  /** What was typed has not been searched for yet. */
  isPending = false;

  constructor() {
    // A payment may change the communities in either view, so its news is handled like entering
    // the page.
    whenPublished('payment:news', () => this.ionViewWillEnter());
  }

  ionViewWillEnter(): void {
    if (!this.focus) this.load();
    else if (!this.isPending) void this.searchList.refresh();
  }

  enterSearch(): void {
    this.focus = true;
    this.isPending = true;
  }

  typeSearch(): void {
    // The component's host element can't take the typing, so the focus goes to the native input
    // within it.
    this.searchField.nativeElement.querySelector('input')?.focus();
  }

  /**
   * Also correct when called without `enterSearch` before it, since it sets both flags itself.
   */
  search(): void {
    this.focus = true;
    this.isPending = false;
    void this.content?.scrollToTop();
    void this.searchList.search(this.queryName);
  }

  leaveSearch(): void {
    this.focus = false;
    this.isPending = false;
    this.queryName = '';
    this.searchList.forget();
    // Needed because entering in search view skips these lists: a page opened with a name has not
    // loaded them yet.
    this.load();
  }

  showTop() {
    return this.content?.scrollToTop(300);
  }

  showQuestions() {
    return this.appNavCtrl.push('group/question-list', { viewerRole: 'patient' });
  }

  openGroup({ expertCircleId }: ExpertCircle) {
    // The last part of the address is the viewer's role. With `patient` there, the community opens
    // with the patient's title and actions.
    return this.appNavCtrl.push(`group/group-viewer/${expertCircleId}/patient`);
  }

  private load(): void {
    void this.myCircles.refresh();
    void this.recommendList.refresh();
  }
}
