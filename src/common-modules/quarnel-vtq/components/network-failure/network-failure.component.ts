import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { LoadStateComponent } from '@shared/loading/load-state.component';

/** The `load-state` of the pages about accounts. */
@Component({
  selector: 'network-failure',
  imports: [IonButton, LoadStateComponent],
  template: `
    @if (of.failed) {
      <div class="failed">
        <img [src]="picture" alt="" />
        <p>网络故障, 请稍候</p>
        @if (of.reason) {
          <p>{{ of.reason }}</p>
        }
        <p class="again"><ion-button fill="clear" size="small" (click)="tryAgain()">刷新</ion-button>尝试</p>
      </div>
    } @else {
      <load-state [of]="of" [shape]="shape" />
    }
  `,
  styleUrl: '../../../../shared/loading/load-state.component.css',
  styles: `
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
