import { Component, Input, type OnInit, inject } from '@angular/core';
import hourglass from '@icons/hourglass-outline.svg';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import type { VideoQueue } from '../../video-queue';

/**
 * A dialog for the time in the queue: how many are ahead, what comes next, and the way out. It closes with false when the
 * patient gives up the place, and with true by itself when the wait is over.
 */
@Component({
  selector: 'video-line-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './video-line.component.html',
  styleUrl: './video-line.component.css',
})
export class VideoLineComponent implements OnInit {
  private readonly dialog = inject(IonModalToken);

  readonly hourglass = hourglass;

  @Input() queue!: VideoQueue;

  ngOnInit(): void {
    this.queue.whenOver(() => void this.dialog.dismiss(true));
  }
}
