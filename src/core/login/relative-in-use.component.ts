import { Component, ElementRef, inject } from '@angular/core';
import { CalendarUtils } from '@core/calendar/calendar-utils';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { OwnAccount } from './own-account';

const PAGES_CLOSE = '切换账户前会先回到首页，没有提交的内容不会保留。';

/**
 * Says for whom the user acts while that is a relative, or a complaint of one's own is asked, and paid for, in the
 * other's name. It stands above the tabs, in every footer and above the payment; no page has to think of it.
 */
@Component({
  selector: 'relative-in-use',
  template: `
    @if (ownAccount.relative; as name) {
      <button type="button" [disabled]="isInDialog" (click)="choose()">
        <span>
          当前账户：{{ name }}
          @if (calendar.ownCalls; as text) {
            <small>{{ text }}</small>
          }
        </span>
        @if (!isInDialog) {
          <b>切换</b>
        }
      </button>
    }
  `,
  styles: `
    button {
      display: flex;
      gap: var(--gap);
      align-items: center;
      justify-content: center;
      width: 100%;
      min-height: 44px;
      padding: 4px var(--gap);
      border-top: 1px solid var(--line);
      background: var(--accent-soft);
      color: var(--text);
      font-size: var(--text-small);
      overflow-wrap: anywhere;
    }
    small {
      display: block;
      color: var(--text-muted);
      font-size: inherit;
    }
    b {
      flex: none;
      color: var(--accent);
      font-weight: 500;
    }
  `,
})
export class RelativeInUseComponent {
  readonly ownAccount = inject(OwnAccount);
  readonly calendar = inject(CalendarUtils);
  readonly choose = accountChoice();
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** No page opens above a dialog. */
  get isInDialog(): boolean {
    return !!this.element.closest('ion-modal');
  }
}

/**
 * Opens the list in which the user comes back to the own account. What the open pages hold is the relative's, so they go
 * first; those of the health house turn to the next one.
 */
export function accountChoice(): () => Promise<void> {
  const alertUtils = inject(AlertUtils);
  const appNavCtrl = inject(AppNavController);
  const { historyStack } = appNavCtrl;

  return async () => {
    if (historyStack.getCurrentState()?.url?.startsWith('/quarnel-vtq')) {
      return void appNavCtrl.push('quarnel-vtq/relatives-account-list');
    }
    if (historyStack.getStackDepth() > 1) {
      if (!(await alertUtils.confirm({ message: PAGES_CLOSE, okText: '去切换' }))) return;
      appNavCtrl.backPages(Infinity);
    }
    void appNavCtrl.push('multi-account');
  };
}
