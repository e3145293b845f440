/*
 * Loads what an invitation card shows, from one of two server calls. The navigation parameters
 * decide which: `toCircle` for a circle of friends, otherwise `toCommunity`. Both map their reply
 * to the same fields, so the card need not know where its data came from, and both give null when
 * the reply has no data. The card is loaded again on each entry.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { GuestServer } from '../../guest.server';

/**
 * The card with the QR code that leads into a community, or into the circle of friends `socialCircleId`. Without a
 * parameter, the server chooses among the doctor’s communities.
 */
@Component({
  selector: 'group-invite-page',
  imports: [AppSharedModule],
  templateUrl: './group-invite.page.html',
  styleUrl: './group-invite.page.css',
})
export class GroupInvitePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly guestServer = inject(GuestServer);

  private readonly params = this.appNavCtrl.getParams<'group/group-invite'>() ?? {};
  /**
   * A `socialCircleId` wins if both ids are passed.
   */
  readonly invitation = loaded(() => (this.params.socialCircleId ? this.toCircle() : this.toCommunity()));

  ionViewWillEnter(): void {
    void this.invitation.refresh();
  }

  private toCommunity() {
    const { expertCircleId } = this.params;
    // Without an id the request is an empty object, not one with an undefined key.
    return this.guestServer.toInviteJoin(expertCircleId ? { expertCircleId } : {}).pipe(
      map(({ data }) => {
        if (!data) return null;
        const { expertCircleName: name, expertName, positionValue, hospitalName, departmentName } = data;
        // The separators stay when parts are missing: a host without a position ends in “·”, and a
        // workplace with neither hospital nor department is just “-”.
        return {
          name,
          qrcodeUrl: data.qrcodeUrl,
          host: `${expertName}·${positionValue ?? ''}`,
          workplace: `${hospitalName ?? ''}-${departmentName ?? ''}`,
          joins: '“智慧社区”',
          text:
            `本人开设了${name}，在这里，我会根据国际、国内权威诊疗指南及本人医疗经验，为您做出精准诊断，` +
            '提供治疗方案，认真回答您的问题。您可以学习更多医学知识，借鉴患有同样疾病患者的问答。希望对您的身体健康有所帮助！',
        };
      }),
    );
  }

  private toCircle() {
    // The `!` holds because `invitation` calls this only when the id is truthy.
    return this.guestServer.shareSocialCircleQRCode(this.params.socialCircleId!).pipe(
      map(({ data }) => {
        if (!data) return null;
        const { socialCircleName: name, qrcodeUrl } = data;
        const text = '在这里，你可以发布帖子与不同用户进行交流，也可以加为好友私信沟通。';
        // A circle has no doctor or hospital of its own here, so its name also serves as host and
        // as what one joins.
        return { name, qrcodeUrl, host: name, workplace: '', joins: name, text };
      }),
    );
  }
}
