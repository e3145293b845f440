/*
 * Lets the user edit a prepared reply in a dialog and hands the text back through the card that
 * closes it. The opener may fill in `content` beforehand.
 */
import { Component, Input, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** A suggested reply to be changed and sent. A dialog that closes with `{ content }`, or with nothing. */
@Component({
  selector: 'auto-answer-component',
  imports: [AppSharedModule, DialogCardComponent],
  template: `
    <dialog-card #card header="快捷回复">
      <ion-textarea aria-label="回复内容" [rows]="6" [(ngModel)]="content" />
      <ion-button (click)="submit(card)">确认发送</ion-button>
    </dialog-card>
  `,
})
export class AutoAnswerComponent {
  private readonly toastUtils = inject(ToastUtils);

  @Input() content = '';

  submit(card: DialogCardComponent): void {
    // An empty text keeps the card open and shows a toast, so the opener doesn't receive an empty
    // `content` from here.
    if (this.content) card.close({ content: this.content });
    else void this.toastUtils.showToast('请输入快捷回复内容');
  }
}
