import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { Loading } from '@shared/loading/load-state.component';

/**
 * Shows what the server has answered, also when it is an empty list; offers another try where it has not:
 *
 *     <server-response [of]="diseaseList"> … </server-response>
 */
@Component({
  selector: 'server-response',
  imports: [AppSharedModule],
  template: `
    @if (of.isThere || of.isEmpty) {
      <ng-content />
    } @else if (of.failed) {
      <p>服务器响应异常, 请稍后<ion-button fill="clear" (click)="of.retry()">刷新</ion-button>尝试。</p>
    } @else {
      <load-state [of]="of" />
    }
  `,
  styles: `
    p {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      margin: 25vh var(--gap) 0;
    }
    ion-button {
      min-height: 44px;
      margin: 0;
      font-size: inherit;
    }
  `,
})
export class ServerResponseComponent {
  @Input({ required: true }) of!: Loading;
}
