import { Component, Input } from '@angular/core';
import bulb from '@icons/bulb-outline.svg';
import compass from '@icons/compass-outline.svg';
import pulse from '@icons/pulse-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** Which of its two buttons has closed the dialog. */
export enum VtqConfirmation {
  /** 放弃, 查看报告, or an interpretation without the questionnaire. */
  Done = 1,
  /** 取消, 返回首页, or first the questionnaire. */
  Dismissed = 2,
}

/**
 * Asks whether to leave the queue (`quitQueue`), what to do after an examination (`isEnd`), or else whether to fill in the
 * health assessment before an interpretation. The last two want an answer:
 *
 *     const choice = await this.modalUtils.openDialog<VtqConfirmation>(ModalConfirmComponent, {}, { backdropDismiss: false });
 */
@Component({
  selector: 'modal-confirm-component',
  imports: [AppSharedModule, DialogCardComponent],
  templateUrl: './modal-confirm.component.html',
  styleUrls: ['../queue-dialog.css', './modal-confirm.component.css'],
})
export class ModalConfirmComponent {
  readonly answers = VtqConfirmation;
  readonly benefits = [
    { icon: pulse, name: '异常解析' },
    { icon: bulb, name: '疾病预警' },
    { icon: compass, name: '健康指导' },
  ];

  @Input() quitQueue?: boolean;
  @Input() isEnd?: boolean;
}
