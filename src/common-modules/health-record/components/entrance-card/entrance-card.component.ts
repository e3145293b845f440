import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { IonIcon } from '@ionic/angular/ion-icon';
import { HealthRecordHintPopover } from '../health-record-hint-popover/health-record-hint-popover.component';

/** What the photograph of a sheet is good for, and what not yet. */
export const photoHint = '拍照录入功能目前模板覆盖部分主要的三甲医院，识别和覆盖率在不断优化提升。';

/**
 * A large way in, with a few words about it, and a mark for more of them:
 *
 *     <entrance-card icon="camera" header="拍照录入" [hint]="photoHint" (opened)="parseOcr()">可拍照识别</entrance-card>
 */
@Component({
  selector: 'entrance-card',
  imports: [IonIcon],
  template: `
    <button type="button" class="entry" (click)="opened.emit()">
      <span class="tile-icon"><ion-icon [icon]="icon" aria-hidden="true" /></span>
      <span>
        <strong>{{ header }}</strong>
        <span class="muted"><ng-content /></span>
      </span>
    </button>
    @if (hint) {
      <button type="button" class="hint" aria-label="说明" (click)="popover()">
        <ion-icon name="information-circle" />
      </button>
    }
  `,
  styleUrl: './entrance-card.component.css',
  host: { class: 'card' },
})
export class EntranceCardComponent {
  private readonly popoverUtils = inject(PopoverUtils);

  @Input({ required: true }) icon!: string;
  @Input({ required: true }) header!: string;
  @Input() hint?: string;
  @Output() readonly opened = new EventEmitter<void>();

  async popover(): Promise<void> {
    await this.popoverUtils.openPopover(HealthRecordHintPopover, {
      componentProps: { message: this.hint },
      cssClass: 'health-record-hint-popover',
    });
  }
}
