/*
 * Fills the shared follow page with the doctors and patients whom the user follows, while
 * FollowLists decides which list is loaded and when.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { FollowComponent } from '../../components/follow.component';
import { FollowLists, byPerson } from './follow-lists';

/** Those whom the user follows. */
@Component({
  selector: 'social-follow-page',
  imports: [AppSharedModule, FollowComponent],
  templateUrl: './follow-lists.html',
})
export class SocialFollowPage extends FollowLists {
  /**
   * Heading and empty text differ from the followers' page; the template is the same one.
   */
  readonly heading = '关注';
  readonly empty = '没有数据哦';
  readonly lists = {
    doctor: pagedList((page) => this.server.followDoctorList(page), byPerson),
    patient: pagedList((page) => this.server.followPatientList(page), byPerson),
  };
}
