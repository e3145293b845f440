/*
 * Shows two groups of communities and reports taps to the parent with the name of the action, so
 * one handler there can serve them all. Renaming is the exception: it runs here from the prompt
 * through the request to the changed name in the list. The lists belong to the parent, and a
 * rename writes into its objects.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import createOutline from '@icons/create-outline.svg';
import { type ExpertCircle, countOf, needsReview } from '../../community';
import { CommunityServer } from '../../community.server';

/**
 * Each value is also the name of the method that emits it.
 */
type Handler = 'itemSelected' | 'memberInfo' | 'checkSelected';

/** The communities that a doctor leads, and those in which the doctor is a guest. The name of an own one is changed here. */
@Component({
  selector: 'my-own-group-list-component',
  imports: [AppSharedModule],
  templateUrl: './my-own-group-list.component.html',
  styleUrls: ['./my-own-group-list.component.css', '../corner-badge.css'],
})
export class MyOwnGroupListComponent {
  private readonly server = inject(CommunityServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  @Input() ownerCircleList?: ExpertCircle[] | null;
  @Input() expertCircleList?: ExpertCircle[] | null;
  @Output() readonly childEvent = new EventEmitter<{ handleName: Handler; item: ExpertCircle }>();

  readonly editIcon = createOutline;
  readonly countOf = countOf;
  readonly needsReview = needsReview;

  /** The doctor's own come first. */
  get parts() {
    // Built anew at each reading, so it follows both inputs. Either `items` may be null or
    // undefined, as the inputs may.
    return [
      { isOwner: true, items: this.ownerCircleList },
      { isOwner: false, items: this.expertCircleList },
    ];
  }

  itemSelected(item: ExpertCircle): void {
    this.childEvent.emit({ handleName: 'itemSelected', item });
  }

  memberInfo(item: ExpertCircle): void {
    this.childEvent.emit({ handleName: 'memberInfo', item });
  }

  checkSelected(item: ExpertCircle): void {
    this.childEvent.emit({ handleName: 'checkSelected', item });
  }

  updateGroupName(item: ExpertCircle): Promise<void> {
    // The promise is that of the alert, not of the renaming, so a caller can't learn from it
    // whether the name was saved.
    return this.alertUtils.showAlert({
      header: undefined,
      message: '请输入您想替换该社区的名字',
      inputs: [{ name: 'title', placeholder: '请输入该社区的名字', value: item.name }],
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '保存', handler: ({ title }: { title: string }) => void this.rename(item, title) },
      ],
    });
  }

  private async rename({ expertCircleId }: ExpertCircle, circleName: string): Promise<void> {
    // A name of blanks is refused before any request. The trimming serves this check alone: a
    // valid name is sent as it was typed.
    if (!circleName.trim()) {
      await this.toastUtils.showToast('请输入内容');
      return;
    }
    const save = () => this.server.updateCircleName({ expertCircleId, circleName });
    // After a failure the list keeps the old name.
    if (!(await this.underLoading(save, { success: '修改成功', onlySets: true }))) return;
    // The list may have come anew while the doctor was typing.
    const renamed = this.ownerCircleList?.find((circle) => String(circle.expertCircleId) === String(expertCircleId));
    // Looked up by id in the present list, where 501 and "501" count as the same. If the community
    // is no longer in it, nothing is changed here, though the server has the new name.
    if (renamed) renamed.name = circleName;
  }
}
