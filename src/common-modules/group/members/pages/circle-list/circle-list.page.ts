/*
 * Lets the doctor tick circles in a paged list and sends one request that invites the given
 * patients to all of them. `ngOnInit` loads the rows, `choice` works on those rows, and `follow`
 * goes from the check for an empty choice through the confirmation to the request and back.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { Choice } from '@shared/lists/choice';
import { ChoiceButtonsComponent } from '@shared/lists/choice-buttons.component';
import { pagedList } from '@shared/lists/paged-list';
import type { SocialCircle } from '../../member';
import { MemberServer } from '../../member.server';

/** Invites patients to the doctor’s circles of friends. */
@Component({
  selector: 'circle-list-page',
  imports: [AppSharedModule, ChoiceButtonsComponent],
  templateUrl: './circle-list.page.html',
  styles: `
    .circle {
      display: flex;
      gap: 12px;
      align-items: center;
    }
    ion-avatar {
      flex: none;
      width: 48px;
      height: 48px;
    }
  `,
})
export class CircleListPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(MemberServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();

  /**
   * The `!` leans on the route, whose guard names `patientUserIds`.
   */
  private readonly params = this.appNavCtrl.getParams<'group/circle-list'>()!;
  readonly circleList = pagedList<SocialCircle & { checked?: boolean }>((page) => this.server.myCircle(page), {
    end: 'first page',
  });
  /**
   * A function rather than the rows, so that `choice` can look at the rows present at the time and
   * not at those of construction.
   */
  readonly choice = new Choice(() => this.circleList.rows);

  ngOnInit(): void {
    void this.circleList.refresh();
  }

  async follow(): Promise<void> {
    const { chosen } = this.choice;
    if (!chosen.length) {
      void this.toastUtils.showToast('请选择交流圈');
      return;
    }
    // Circles A and B are named as " 【A】 , 【B】 " in the question.
    const names = chosen.map(({ circleName }) => ` 【${circleName}】 `).join();
    const message = `您是否确定邀请选中的患者加入交流圈${names}?`;
    if (!(await this.alertUtils.confirm({ header: '确认选择交流圈', message }))) return;
    const { patientUserIds, backPage } = this.params;
    const socialCircleIds = chosen.map(({ circleId }) => circleId).join();
    const invite = () => this.server.addSocialCircleBatch({ patientUserIds, socialCircleIds });
    // Without success the page stays open with its choice. `backPage` comes without the prefix:
    // "custom-patient-list" leads to "group/custom-patient-list".
    if (await this.underLoading(invite, { success: '已关注' })) this.appNavCtrl.back(`group/${backPage}`);
  }
}
