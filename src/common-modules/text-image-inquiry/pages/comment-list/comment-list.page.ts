/*
 * Lists, page by page, the comments on one doctor. The doctor's id comes from the navigation
 * params, and the list merges it into each page request; the first load starts when the component
 * is initialised.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { CommentItemComponent } from '../../components/comment-item/comment-item.component';
import { ConsultationServer } from '../../consultation.server';

/** What patients say about the doctor `userId`. */
@Component({
  selector: 'comment-list-page',
  imports: [AppSharedModule, CommentItemComponent],
  templateUrl: './comment-list.page.html',
})
export class CommentListPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);

  /**
   * Needs `appNavCtrl` to be set already, so the order of these fields matters.
   */
  private readonly userId = this.appNavCtrl.getParams<'text-image-inquiry/comment-list'>()!.userId;
  readonly comments = pagedList((page) => this.server.commentList({ userId: this.userId, ...page }));

  ngOnInit(): void {
    void this.comments.refresh();
  }
}
