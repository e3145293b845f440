import { Component, Input, type OnInit, inject } from '@angular/core';
import { AlertUtils } from '@core/overlays/alert-utils';
import hourglass from '@icons/hourglass-outline.svg';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import type { VideoQueue } from '../../video-queue';

/**
 * A dialog for the time in the queue: how many are ahead, what comes next, and the way out. It closes with false when the
 * patient gives up the place, and with true by itself when the wait is over. A tap beside it and the phone's back key may
 * be slips, and ask first.
 */
@Component({
  selector: 'video-line-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './video-line.component.html',
  styleUrl: './video-line.component.css',
})
export class VideoLineComponent implements OnInit {
  private readonly alertUtils = inject(AlertUtils);
  private readonly dialog = inject(IonModalToken);

  readonly hourglass = hourglass;

  @Input() queue!: VideoQueue;

  constructor() {
    this.dialog.canDismiss = async (_data, role) => {
      if (role !== 'backdrop') return true;
      void this.askToLeave();
      return false;
    };
  }

  ngOnInit(): void {
    this.queue.whenOver(() => void this.dialog.dismiss(true));
  }

  private async askToLeave(): Promise<void> {
    const message = '确定要退出排队吗？再次就诊需要重新排队。';
    const isSure = await this.alertUtils.confirm({ message, cancelText: '继续排队', okText: '退出排队' });
    if (isSure) await this.dialog.dismiss(false);
  }
}
