/*
 * Loads the doctor's profile text into a form and saves it under the doctor's id. The form holds
 * the values between the two, and the details are read again as part of the save.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { LoginStateProvider } from '@core/login/login-state-provider';
import { AppSharedModule } from '@shared/app-shared.module';
import { storedForm } from '@shared/forms/stored-form';
import { concatMap, from } from 'rxjs';
import { MyInfoServer } from '../../my-info.server';

/** What a doctor tells patients about the own work. */
@Component({
  selector: 'update-doctor-profile-page',
  imports: [AppSharedModule],
  templateUrl: './update-doctor-profile.page.html',
  styles: `
    .card {
      background-position: bottom;
      background-repeat: no-repeat;
      background-size: 100% 140px;
    }
    ion-textarea {
      --background: none;
    }
  `,
})
export class UpdateDoctorProfilePage {
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly serverApis = inject(MyInfoServer);

  /**
   * The id is no input of the user: it is loaded with the text so that the save has it at hand.
   * The cast gives the field its type while no id is known.
   */
  readonly profile = storedForm({ workExperience: '', doctorId: undefined as Id | undefined }, () =>
    from(this.loginStateProvider.user()),
  );

  /** Closes once the details hold the new text: opened again, it would begin with the former one. */
  updateProfile(): Promise<void> {
    // Because the reading is chained to the request, a failure there counts as a failure of the
    // save.
    return this.profile.save(
      ({ doctorId: id, workExperience }) =>
        this.serverApis
          .saveOrUpdateDoctor({ id, workExperience })
          .pipe(concatMap(() => this.loginStateProvider.initUserDetailInfo())),
      { success: '保存成功' },
    );
  }
}
