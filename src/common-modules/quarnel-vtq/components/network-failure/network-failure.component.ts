import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { EmptyStateComponent } from '@shared/components/empty-state/empty-state.component';
import { LoadStateComponent } from '@shared/loading/load-state.component';

/** The `load-state` of the pages about accounts. */
@Component({
  selector: 'network-failure',
  imports: [EmptyStateComponent, IonButton, LoadStateComponent],
  template: `
    @if (of.failed) {
      <empty-state text="网络故障, 请稍候">
        @if (of.reason) {
          <p class="muted">{{ of.reason }}</p>
        }
        <p class="again"><ion-button fill="clear" size="small" (click)="tryAgain()">刷新</ion-button>尝试</p>
      </empty-state>
    } @else {
      <load-state [of]="of" [shape]="shape" />
    }
  `,
  styles: `
    p {
      margin: 0;
    }
    .again {
      display: flex;
      align-items: center;
      justify-content: center;
    }
    ion-button {
      min-height: 44px;
      font-size: 1rem;
    }
  `,
})
export class NetworkFailureComponent extends LoadStateComponent {}
