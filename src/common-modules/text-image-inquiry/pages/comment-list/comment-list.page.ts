import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** What patients say about a doctor. */
@Component({
  selector: 'comment-list-page',
  imports: [AppSharedModule],
  templateUrl: './comment-list.page.html',
})
export class CommentListPage {}
