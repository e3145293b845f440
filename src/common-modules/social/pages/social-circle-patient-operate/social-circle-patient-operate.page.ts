/*
 * Lets the user tick patients of a circle and then either removes them or goes on to the choice of
 * a community. The opener's parameters fix the mode and the filter once, at creation. The paged
 * list fills the rows, the choice reads the ticks from them, and goOn() turns those into one
 * request or into parameters for the next page.
 */
import { Component, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { Choice } from '@shared/lists/choice';
import { ChoiceButtonsComponent } from '@shared/lists/choice-buttons.component';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { type CirclePatient, PatientOperation } from '../../person';
import { type PatientFilter, SocialServer } from '../../social.server';

/**
 * The tick lies on the loaded row itself and is absent at first.
 */
type TickedPatient = CirclePatient & { checked?: boolean };

export interface SocialCirclePatientOperateParams {
  /** Whom the opener has listed. */
  postData?: PatientFilter;
  /** All patients of this circle. */
  socialCircleId?: Id;
  /** Invites unless it says otherwise. */
  popType?: PatientOperation;
}

/** Picks among the patients of a circle, to take them out of it or to invite them into an expert community. */
@Component({
  selector: 'social-circle-patient-operate-page',
  imports: [AppSharedModule, ChoiceButtonsComponent],
  templateUrl: './social-circle-patient-operate.page.html',
})
export class SocialCirclePatientOperatePage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly confirmDelete = confirmDelete();

  private readonly params = this.appNavCtrl.getParams<'social/social-circle-patient-operate'>() ?? {};
  /**
   * Without a popType, Number(undefined) is NaN, which equals no operation, so the page invites.
   */
  readonly removes = Number(this.params.popType) === PatientOperation.Remove;
  /**
   * A filter from the opener wins over socialCircleId; the id alone stands for the whole circle,
   * without keyword or tags.
   */
  private readonly postData = this.params.postData ?? {
    socialCircleId: this.params.socialCircleId!,
    keyword: '',
    tagArray: [],
  };

  /**
   * The page values are spread last, so they override any of the same name in the filter. A reply
   * without a list counts as an empty one.
   */
  readonly patients = pagedList(
    (page) =>
      this.server.patientList({ ...this.postData, ...page }).pipe(map((data): TickedPatient[] => data?.list ?? [])),
    { pageSize: 30, end: 'never', idOf: ({ userId }: TickedPatient) => userId },
  );
  /**
   * Given as a function, so that it reads the rows of the moment, including those loaded later.
   */
  readonly choice = new Choice(() => this.patients.rows);

  /** Once: the ticks stay while the communities show. */
  ngOnInit(): void {
    if (!this.postData.socialCircleId) void this.toastUtils.showToast('数据异常');
    void this.patients.refresh();
  }

  async goOn(): Promise<void> {
    // Ticked patients 3 and 8 become '3,8', the form in which both ways below pass them on.
    const userIds = this.choice.chosen.map(({ userId }) => userId).join();
    if (!userIds) {
      void this.toastUtils.showToast(this.removes ? '请选择需要移除的患者' : '请选择需要邀请加入社区的患者');
      return;
    }
    // Taken from postData and not from the parameters, because the circle may have come with the
    // filter alone.
    const outSocialData = { socialCircleId: this.postData.socialCircleId, userIds };
    if (!this.removes) {
      // Nothing is sent to the server here; the page that opens receives the circle and the
      // patients.
      await this.appNavCtrl.push('social/social-join-circle-list', { outSocialData, backIndex: 3 });
      return;
    }
    const texts = {
      header: '提示',
      question: '您在进行移除操作，确定移除吗？',
      okText: '确认',
      success: '移除成功',
      failure: '移除失败',
    };
    // The request is handed over as a function, so that it is not made before the question is
    // answered. Unless the removal is done, the list is not loaded anew.
    if (await this.confirmDelete(() => this.server.outSocialCirclePatients(outSocialData), texts))
      await this.patients.renew();
  }
}
