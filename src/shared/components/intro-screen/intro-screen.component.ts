import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/**
 * Fills a page without a title bar that says what a feature does, and begins it:
 *
 *     <ion-content>
 *       <intro-screen picture="assets/imgs/intro/talk.svg" action="开始测试" (begin)="start()"> … </intro-screen>
 *     </ion-content>
 */
@Component({
  selector: 'intro-screen',
  imports: [AppSharedModule],
  template: `
    <ion-buttons><app-back-button /></ion-buttons>
    <img [src]="picture" alt="" />
    <div><ng-content /></div>
    <ion-button expand="block" class="main-button" (click)="begin.emit()">{{ action }}</ion-button>
  `,
  styles: `
    :host {
      display: flex;
      flex-direction: column;
      min-height: 100%;
      padding: var(--ion-safe-area-top, 0) 0 var(--ion-safe-area-bottom, 0);
      background: linear-gradient(var(--accent-pale), var(--ground) 60%);
    }
    ion-buttons {
      min-height: 44px;
      margin: 4px;
    }
    img {
      flex: 1 1 120px;
      width: 100%;
      min-height: 0;
      max-height: 320px;
      margin-block: auto;
    }
    div {
      padding: 0 var(--gap-large);
      font-size: var(--text-large);
    }
  `,
})
export class IntroScreenComponent {
  @Input({ required: true }) picture!: string;
  /** What the button says. */
  @Input({ required: true }) action!: string;
  @Output() readonly begin = new EventEmitter<void>();
}
