import { Component } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/** Asks for height and weight once more. Closes with true where the user would rather do without. */
@Component({
  selector: 'base-info-tips-modal',
  imports: [DialogCardComponent, IonButton],
  template: `
    <dialog-card #card header="温馨提示">
      <p>
        身高和体重信息是筛查您潜在的健康风险，定制符合您实际需要的专属体检方案，最大限度地避免遗漏检查的重要依据，强烈建议您完善该信息！
      </p>
      <ion-button fill="outline" (click)="card.close(true)">忽略信息</ion-button>
      <ion-button (click)="card.close()">完善信息</ion-button>
    </dialog-card>
  `,
})
export class BaseInfoTipsModal {}
