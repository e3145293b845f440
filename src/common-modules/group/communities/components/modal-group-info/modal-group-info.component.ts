import { Component, Input, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ExpertCircle } from '../../community';
import { GroupInfoComponent } from '../group-info/group-info.component';

/** The card of a community as a dialog, where a member can leave. Closes with 1 when the community has to be loaded again. */
@Component({
  selector: 'modal-group-info-component',
  imports: [AppSharedModule, GroupInfoComponent],
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-title>社区详情</ion-title>
        <ion-buttons slot="end"><ion-button (click)="dismiss()">关闭</ion-button></ion-buttons>
      </ion-toolbar>
    </ion-header>
    <ion-content>
      @if (groupInfo) {
        <group-info-component [groupInfo]="groupInfo" [isRole]="isRole" showOutButton (update)="dismiss(1)" />
      }
    </ion-content>
  `,
})
export class ModalGroupInfoComponent {
  private readonly dialog = inject(IonModalToken);

  @Input() groupInfo?: ExpertCircle;
  @Input() isRole = false;

  dismiss(value?: 1) {
    void this.dialog.dismiss(value);
  }
}
