/*
 * Shows the user's own head, three figures that open their lists, and, for verified users who are
 * not patients, the entries for circles. Navigation happens here, except for creating a circle,
 * which is emitted for the parent to handle. The role comes from the input, the verification from
 * the app's state.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { isVerified, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import type { SocialUserDetail } from '../person';
import { PersonHeadComponent } from './person-head.component';

/** The head of the user's own page: who that is, and the ways to what is the user's. */
@Component({
  selector: 'social-me-style-component',
  imports: [AppSharedModule, PersonHeadComponent],
  template: `
    <section class="card">
      <person-head [person]="meInfo" [kind]="meInfo.userRoleType" />
      <div class="figures">
        <button type="button" (click)="appNavCtrl.push('social/social-follow')">
          <strong>{{ meInfo.countFollow ?? 0 }}</strong>关注
        </button>
        <button type="button" (click)="appNavCtrl.push('social/social-follow-me')">
          <strong>{{ meInfo.countFollower ?? 0 }}</strong>粉丝
        </button>
        <button type="button" (click)="appNavCtrl.push('social/social-collection')">
          <strong>{{ meInfo.countCollection ?? 0 }}</strong>收藏
        </button>
      </div>
    </section>
    @if (isVerified && !isPatient) {
      <ion-list class="card">
        <ion-item button (click)="appNavCtrl.push('social/social-circle-management')">
          <ion-label>交流圈管理</ion-label>
        </ion-item>
        @if (isDoctor) {
          <ion-item button (click)="childEvent.emit()"><ion-label>创建交流圈</ion-label></ion-item>
        }
      </ion-list>
    }
  `,
  styles: `
    .figures {
      margin-top: 12px;
    }
    .figures > button {
      flex: 1;
    }
  `,
})
export class SocialMeStyleComponent {
  readonly appNavCtrl = inject(AppNavController);

  /**
   * The counts may be missing and then show as 0.
   */
  @Input({ required: true }) meInfo!: SocialUserDetail;
  /** "创建交流圈" */
  @Output() readonly childEvent = new EventEmitter<void>();

  /**
   * On the right stands the imported function, not this field. The state is read once, while the
   * component is created, so a verification that comes later does not change this value.
   */
  readonly isVerified = isVerified(inject(StateService).getState(userDetailInfoState.stateName).authentication);

  /**
   * Checked inside the block for verified users: a verified 'doctor' gets both entries, an
   * unverified one gets neither.
   */
  get isDoctor(): boolean {
    return this.meInfo.userRoleType === 'doctor';
  }

  /**
   * Only the exact value 'patient' hides the block, so a verified user whose role is missing still
   * sees the circle management.
   */
  get isPatient(): boolean {
    return this.meInfo.userRoleType === 'patient';
  }
}
