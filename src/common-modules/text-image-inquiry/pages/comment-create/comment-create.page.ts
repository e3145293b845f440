import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Where a patient rates an inquiry. */
@Component({
  selector: 'comment-create-page',
  imports: [AppSharedModule],
  templateUrl: './comment-create.page.html',
})
export class CommentCreatePage {}
