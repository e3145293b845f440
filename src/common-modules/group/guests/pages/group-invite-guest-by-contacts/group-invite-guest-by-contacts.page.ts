import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { phoneBridge } from '@phone-bridge/phone-bridge';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { GuestServer } from '../../guest.server';

/** As the platform knows its users. Address books write numbers in groups, and with the country. */
const plainNumber = (written: string) => written.replace(/\D/g, '').replace(/^(00)?86(?=1\d{10}$)/, '');

/** Invites a doctor from the phone’s address book to a community, in a role that has been picked. */
@Component({
  selector: 'group-invite-guest-by-contacts-page',
  imports: [AppSharedModule],
  templateUrl: './group-invite-guest-by-contacts.page.html',
})
export class GroupInviteGuestByContactsPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GuestServer);
  private readonly underLoading = underLoading();

  private readonly params = this.appNavCtrl.getParams<'group/group-invite-guest-by-contacts'>()!;
  readonly contactsList = loaded(() => this.getContacts());

  ionViewWillEnter(): void {
    void this.contactsList.refresh();
  }

  async invite(written: string): Promise<void> {
    const { circleDoctorRoleId, circleId } = this.params;
    const phone = plainNumber(written);
    const texts = { success: '邀请成功', failure: '服务器出错啦~~', overlay: false, to: phone };
    await this.underLoading(() => this.server.inviteAssistant({ circleDoctorRoleId, phone, circleId }), texts);
  }

  /** A user who keeps the address book closed has no contacts here. */
  private async getContacts() {
    const contacts = await phoneBridge()
      .contacts.find()
      .catch(() => []);
    return contacts.length ? contacts : null;
  }
}
