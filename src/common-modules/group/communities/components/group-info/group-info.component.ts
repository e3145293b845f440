/*
 * Shows one community and carries out what its viewer may do with it: leave it, make its doctor
 * the main one, or open the list of its doctors. Leaving and choosing go through the server under
 * a loading display, and tell the parent by `update` only after success. The parent owns
 * `groupInfo` and has to load it again where needed.
 */
import expand from '@icons/expand.svg';
import { Component, EventEmitter, Input, Output, booleanAttribute, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { clientOrgShow } from '@core/state/client-org';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupMemberListComponent } from '@shared/components/group-member-list/group-member-list.component';
import { type CircleDoctor, type ExpertCircle, needsReview } from '../../community';
import { MembershipServer } from '../../membership.server';

/** A community’s card: what it is, its doctors, its introduction and its fees. */
@Component({
  selector: 'group-info-component',
  imports: [AppSharedModule, GroupMemberListComponent],
  templateUrl: './group-info.component.html',
  styleUrl: './group-info.component.css',
})
export class GroupInfoComponent {
  private readonly server = inject(MembershipServer);
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();
  readonly clientOrgShow = clientOrgShow();

  @Input() groupInfo?: ExpertCircle;
  /** For members, who know the community: the choice of the main doctor stands in place of the introduction. */
  @Input() hiddenIntroduce = false;
  /** The viewer is a patient, or a doctor invited as a guest. */
  @Input() isRole = false;
  /**
   * With this transform the bare attribute in a template, as the community dialog uses it, counts
   * as true.
   */
  @Input({ transform: booleanAttribute }) showOutButton = false;
  @Input() doctorList: CircleDoctor[] = [];
  /**
   * Comes with a record when a preview is asked for, and with nothing when the membership or the
   * main doctor has changed. A parent that treats them differently has to look at the value.
   */
  @Output() readonly update = new EventEmitter<{ handleName: 'showPreview' } | void>();
  @Output() readonly itemSelected = new EventEmitter<CircleDoctor>();

  readonly expand = expand;
  readonly needsReview = needsReview;

  showPreview() {
    this.update.emit({ handleName: 'showPreview' });
  }

  async outCircle({ expertCircleId }: ExpertCircle) {
    const question = { header: '提醒', message: '您确定要退出此智慧社区吗' };
    // Leaving needs a yes; otherwise no request is sent and no event follows.
    if (!(await this.alertUtils.confirm(question))) return;
    const left = await this.underLoading(() => this.server.outCircle(expertCircleId), {
      success: '退出成功',
      onlySets: true,
    });
    if (left) this.update.emit();
  }

  async setMainDoctor(circle: ExpertCircle) {
    // The server wants the id of the community under the name `mainCircleId`, together with its
    // main doctor.
    const { expertCircleId: mainCircleId, mainDoctorId } = circle;
    const choose = () => this.server.updateUserMainDoctor({ mainCircleId, mainDoctorId });
    if (!(await this.underLoading(choose, { success: '已设为主治', onlySets: true }))) return;
    // Changes the object that the parent passed in, so the card is right at once, even before a
    // reload. After a failure neither the mark nor the event is set off.
    circle.isMainCircle = true;
    this.update.emit();
  }

  list({ expertCircleId: circleId }: ExpertCircle) {
    return this.appNavCtrl.push('group/doctor-list', { circleId });
  }
}
