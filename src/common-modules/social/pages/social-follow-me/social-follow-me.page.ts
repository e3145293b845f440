/*
 * Supplies the texts and the two follower lists; loading, switching and scrolling come from
 * FollowLists.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { FollowComponent } from '../../components/follow.component';
import { FollowLists, byPerson } from '../social-follow/follow-lists';

/** Those who follow the user. */
@Component({
  selector: 'social-follow-me-page',
  imports: [AppSharedModule, FollowComponent],
  templateUrl: '../social-follow/follow-lists.html',
})
export class SocialFollowMePage extends FollowLists {
  readonly heading = '粉丝';
  readonly empty = '没有数据';
  /**
   * Keys must match the values of roleType, by which the base class picks the list to load. The
   * server field is ready here because base class fields are set first.
   */
  readonly lists = {
    doctor: pagedList((page) => this.server.followerDoctorList(page), byPerson),
    patient: pagedList((page) => this.server.followerPatientList(page), byPerson),
  };
}
