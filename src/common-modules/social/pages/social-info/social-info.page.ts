/*
 * Shows one circle with its posts, and leads on to its members, to invitations and to other
 * circles named in the posts. The circle id comes from the params; entering the page loads the
 * details and the posts side by side. Circles can be opened one from another, and the level in the
 * route grows by one with each.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import {
  type InviteChoice,
  InviteLink,
  InviteListComponent,
} from '@common-modules/group/communities/components/invite-list/invite-list.component';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { PopoverUtils } from '@core/overlays/popover-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { IonFab } from '@ionic/angular/ion-fab';
import { IonFabButton } from '@ionic/angular/ion-fab-button';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import type { CircleName, SocialCircleInfo } from '../../circle';
import { GroupItemComponent } from '../../components/group-item/group-item.component';
import { followCircle } from '../../follow';
import { SocialServer } from '../../social.server';
import { topicTaps } from '../../topic-taps';

/** A circle with its latest posts. */
@Component({
  selector: 'social-info-page',
  imports: [AppSharedModule, GroupItemComponent, IonFab, IonFabButton],
  templateUrl: './social-info.page.html',
  styleUrl: './social-info.page.css',
})
export class SocialInfoPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);
  private readonly popoverUtils = inject(PopoverUtils);
  private readonly followCircle = followCircle();

  /** How many circle pages were opened one from another below this one. */
  private readonly categoryLevel = Number(inject(ActivatedRoute).snapshot.params['categoryLevel']);
  readonly socialCircleId = this.appNavCtrl.getParams<`social/social-info/${string}`>()!.socialCircleId;
  /** In WeChat, a page can't share itself. */
  readonly client = inject(ENVIRONMENT).platform.buildTarget === BuildPlatform.Wechat;

  readonly item = loaded(() => this.server.socialDetail(this.socialCircleId));
  /**
   * One request is enough here: the list ends after its first page.
   */
  readonly items = pagedList((page) => this.server.listByCircle({ ...page, socialCircleId: this.socialCircleId }), {
    end: 'first page',
  });
  /**
   * Overrides what a tap on a circle does, so that it goes through openCircle and its check for
   * the circle already shown.
   */
  readonly open = topicTaps({ Circle: (circle) => this.openCircle(circle) });

  ionViewWillEnter(): void {
    void this.item.refresh();
    void this.items.refresh();
  }

  async follow(circle: SocialCircleInfo): Promise<void> {
    // Marks the loaded circle as followed once the request succeeded, without fetching it again.
    // The same field is passed on to the member list.
    if (await this.followCircle(circle.id, true)) circle.concerns = 1;
  }

  openMembers({ concerns }: SocialCircleInfo) {
    return this.appNavCtrl.push('social/social-member-list', { circleId: this.socialCircleId, concerns });
  }

  async invite(circle: SocialCircleInfo): Promise<void> {
    const componentProps = { data: { module: 'social', ...circle }, type: InviteLink.Community };
    // Waits for the popover to close. Closing it without a choice leaves choice undefined, and
    // then neither branch runs.
    const choice = await this.popoverUtils.openPopover<InviteChoice>(InviteListComponent, {
      cssClass: 'bottomCss',
      componentProps,
    });
    if (choice?.itemSelectedName === 'groupInvite') {
      await this.appNavCtrl.push('group/group-invite', { socialCircleId: circle.id });
    } else if (choice?.itemSelectedName === 'inviteFriend') {
      // This page gets the whole circle and not just its id, as it reads the circle from its
      // params.
      await this.appNavCtrl.push('social/social-invite-list', { circle });
    }
  }

  private openCircle({ id }: CircleName) {
    // Compared as text because an id may be a number in one place and a string in another: 61 and
    // "61" are the same circle. Tapping the circle already shown does nothing.
    if (String(id) === String(this.socialCircleId)) return undefined;
    // The id travels as a param, so the path alone wouldn't tell the two pages apart. From level 1
    // the next circle opens at level 2, and each page in the stack has its own path.
    return this.appNavCtrl.push(`social/social-info/${this.categoryLevel + 1}`, { socialCircleId: id });
  }
}
