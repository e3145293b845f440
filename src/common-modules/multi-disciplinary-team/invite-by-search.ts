import { DestroyRef, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { MdtInviteRoleTypeComponent } from './components/mdt-invite-role-type/mdt-invite-role-type.component';
import type { MdtLaunchDoctor } from './mdt-launch';

/** Where the doctor search tells which doctor was chosen for a consultation. */
export const doctorChosen = 'workGroupLaunchMember:update';

/**
 * Has the user pick a role and then doctors from all over the platform. Each comes with that role as soon as he is chosen,
 * while the search still covers the page that asked:
 *
 *     private readonly inviteBySearch = inviteBySearch();
 *
 *     invite() {
 *       return this.inviteBySearch((doctor) => this.doctors.push(doctor), this.doctors.map(({ userId }) => userId));
 *     }
 *
 * The search offers no invitation to those who are among the doctors already.
 */
export function inviteBySearch(): (chosen: (doctor: MdtLaunchDoctor) => void, joined?: Id[]) => Promise<void> {
  const modalUtils = inject(ModalUtils);
  const events = inject(AppEvents);
  const appNavCtrl = inject(AppNavController);
  let stopListening: (() => void) | undefined;
  inject(DestroyRef).onDestroy(() => stopListening?.());

  return async (chosen, joinedMember) => {
    const roleType = await modalUtils.openDialog<string>(MdtInviteRoleTypeComponent);
    if (!roleType) return;
    // Only the page that asked last gets the doctors.
    events.unsubscribe(doctorChosen);
    stopListening = events.subscribe<MdtLaunchDoctor>(doctorChosen, (doctor) => chosen({ ...doctor, roleType }));
    await appNavCtrl.push('multi-disciplinary-team/mdt-invite-launch', joinedMember && { joinedMember });
  };
}
