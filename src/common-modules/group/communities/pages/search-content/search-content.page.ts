/*
 * Searches one kind of content at a time with a common keyword. Each kind has its own paged list,
 * and `currentContentType` decides which of them `currentList` hands to searching and refreshing.
 * Which kinds are offered depends on the role of the user and on `clientOrgShow`, both read once
 * when the page is made.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { clientOrgShow } from '@core/state/client-org';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import type { FoundMember } from '../../../members/member';
import { SearchServer } from '../../search.server';

type ContentType = 'patient' | 'conversation' | 'article';

/** Finds patients, conversations and articles while the user types. */
@Component({
  selector: 'search-content-page',
  imports: [AppSharedModule],
  templateUrl: './search-content.page.html',
  styleUrl: './search-content.page.css',
})
export class SearchContentPage implements ViewWillEnter {
  private readonly server = inject(SearchServer);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly clientOrgShow = clientOrgShow();

  private readonly roleType = inject(StateService).getState(userDetailInfoState.stateName).roleType;
  /**
   * The order matters, since the first kind offered is the one that opens: patients for a doctor,
   * conversations for other roles. Conversations are offered in any case, so the filtered list
   * can't be empty, and the `!` in `currentContentType` relies on that.
   */
  readonly availableContentTypes = (
    [
      { type: 'patient', displayName: '患者', isOffered: this.roleType === UserRoleType.Doctor },
      { type: 'conversation', displayName: '问答', isOffered: true },
      { type: 'article', displayName: '文章', isOffered: !this.clientOrgShow() },
    ] as const
  ).filter(({ isOffered }) => isOffered);
  currentContentType: ContentType = this.availableContentTypes[0]!.type;
  keyword = '';

  /**
   * Just the page number is passed on here; the number of rows is the default of the server
   * method, which is 10. The two lists below work the same way.
   */
  readonly patients = pagedList(({ pageNum }, keyword: string) => this.server.searchFromMemberList(keyword, pageNum), {
    query: '',
    end: 'never',
  });
  readonly conversations = pagedList(
    ({ pageNum }, keyword: string) => this.server.searchFromConversationList(keyword, pageNum),
    { query: '', end: 'never' },
  );
  readonly articles = pagedList(({ pageNum }, keyword: string) => this.server.searchFromArticleList(keyword, pageNum), {
    query: '',
    end: 'never',
  });

  ionViewWillEnter() {
    // Refreshes the chosen list alone and leaves the other two as they are.
    void this.currentList.refresh();
  }

  get currentList() {
    return { patient: this.patients, conversation: this.conversations, article: this.articles }[
      this.currentContentType
    ];
  }

  search() {
    // The keyword goes to the chosen list alone. After a change of the kind, the newly chosen list
    // learns the keyword when this runs again.
    void this.currentList.search(this.keyword);
  }

  routerPatientDetail(patient: FoundMember) {
    return this.appNavCtrl.push('group/patient-detail', patient);
  }

  routerQuestionDetail(conversationId: Id) {
    return this.appNavCtrl.push('group/question-detail', { conversationId, viewerRole: this.roleType });
  }

  routerArticleInfo(articleId: Id) {
    return this.appNavCtrl.push('article/article-info', { articleId, hiddenEdit: true });
  }
}
