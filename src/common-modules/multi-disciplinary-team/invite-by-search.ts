import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { MdtInviteRoleTypeComponent } from './components/mdt-invite-role-type/mdt-invite-role-type.component';
import type { MdtLaunchDoctor } from './mdt-launch';

/**
 * Has the user pick a role and then doctors from all over the platform, and gives them in that role. Nobody is invited by
 * that alone:
 *
 *     private readonly inviteBySearch = inviteBySearch();
 *
 *     async invite() {
 *       const chosen = await this.inviteBySearch(this.doctors.map(({ userId }) => userId));
 *       this.doctors.push(...chosen);
 *     }
 *
 * The search offers none of those who are among the doctors already.
 */
export function inviteBySearch(): (joined: Id[]) => Promise<MdtLaunchDoctor[]> {
  const modalUtils = inject(ModalUtils);
  const appNavCtrl = inject(AppNavController);

  return async (joinedMember) => {
    const roleType = await modalUtils.openDialog<string>(MdtInviteRoleTypeComponent);
    if (!roleType) return [];
    const search = 'multi-disciplinary-team/mdt-invite-launch';
    const { result } = await appNavCtrl.push(search, { joinedMember });
    const chosen = (await result) ?? [];
    return chosen.map((doctor) => ({ ...doctor, roleType }));
  };
}
