/*
 * Lists people whom the user follows, and sends the tapped one an invitation to the circle given
 * in the params. After a successful send the page closes; after a failure it stays, so another try
 * is possible.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import type { FriendItem } from '../../person';
import { SocialServer } from '../../social.server';

/** Tells one of those whom the user follows of a circle. */
@Component({
  selector: 'social-invite-list-page',
  imports: [AppSharedModule],
  templateUrl: './social-invite-list.page.html',
})
export class SocialInviteListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);
  private readonly underLoading = underLoading();

  /**
   * The params are required: the page can't be built without a circle.
   */
  private readonly circle = this.appNavCtrl.getParams<'social/social-invite-list'>()!.circle;
  /**
   * The id lets the list recognise a person who turns up on more than one page.
   */
  readonly items = pagedList((page) => this.server.myFriendList(page), {
    idOf: ({ friendId }: FriendItem) => friendId,
  });

  ionViewWillEnter(): void {
    void this.items.refresh();
  }

  async sendInviteJPush({ friendId: invitedUser }: FriendItem): Promise<void> {
    const invite = () => this.server.sendInviteJPush({ circleId: this.circle.id, invitedUser });
    // Naming the receiver in "to" ties this request to the person invited.
    const texts = { success: '已发送邀请', failure: '邀请失败', to: invitedUser };
    if (await this.underLoading(invite, texts)) this.appNavCtrl.pop();
  }
}
