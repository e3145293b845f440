/*
 * Holds the text field and the send button of a letter, while the parent owns the text. Typing
 * goes out through `chatContentChange` and comes back through `chatContent`. Enter and the button
 * both lead to `send()`, which hands the text to the parent or complains that it is empty.
 */
import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import paperPlane from '@icons/paper-plane.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { EnterSendsDirective } from '@shared/forms/enter-sends.directive';

/** Where one writes a letter. The text stays until the page takes it away. */
@Component({
  selector: 'chat-input-component',
  imports: [AppSharedModule, EnterSendsDirective],
  template: `
    <ion-footer>
      <ion-toolbar>
        <div class="message-bar">
          <ion-textarea
            autoGrow
            rows="1"
            aria-label="私信"
            placeholder="请输入内容"
            [ngModel]="chatContent"
            (ngModelChange)="chatContentChange.emit($event)"
            (enterSends)="send()"
          />
          <ion-button aria-label="发送" (click)="send()">
            @if (isSending) {
              <ion-spinner />
            } @else {
              <ion-icon slot="icon-only" [icon]="paperPlane" aria-hidden="true" />
            }
          </ion-button>
        </div>
      </ion-toolbar>
    </ion-footer>
  `,
  styles: `
    ion-button {
      min-width: 52px;
    }
  `,
})
export class ChatInputComponent {
  private readonly toastUtils = inject(ToastUtils);

  readonly paperPlane = paperPlane;

  /**
   * Together with `chatContentChange` this allows the two-way form `[(chatContent)]`; the name
   * with `Change` at its end is what Angular looks for.
   */
  @Input() chatContent = '';
  @Output() readonly chatContentChange = new EventEmitter<string>();
  /** The letter before is still on its way. */
  @Input() isSending = false;
  /** The text to send, as it was typed. */
  @Output() readonly updateContent = new EventEmitter<string>();

  constructor() {
    // Passed as a function because inputs are not yet set when the constructor runs; the text is
    // read when it is asked for.
    askBeforeLeaving(() => this.chatContent);
  }

  send(): void {
    // The button stays tappable behind its spinner and Enter still works, so this line is what
    // stops a second letter meanwhile.
    if (this.isSending) return;
    // Trimming only decides whether there is anything to send: three spaces bring the toast, while
    // " hi " goes out with its spaces.
    if (this.chatContent.trim()) this.updateContent.emit(this.chatContent);
    else void this.toastUtils.showToast('内容不能为空');
  }
}
