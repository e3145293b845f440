/*
 * Introduces the diagnosis from lab values and, on the intro screen's begin event, opens the page
 * that makes it. It loads nothing itself and passes no parameters on.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import arrowDown from '@icons/arrow-down.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { IntroScreenComponent } from '@shared/components/intro-screen/intro-screen.component';

/** What the diagnosis from lab values rests on, and its beginning. */
@Component({
  selector: 'self-diagnosis-home-page',
  imports: [AppSharedModule, IntroScreenComponent],
  template: `
    <ion-content>
      <intro-screen picture="assets/imgs/intro/lab-values.svg" action="智慧管理" (begin)="start()">
        <p>依托移植领域专家临床诊疗逻辑思维、融合实践临床医学知识，进行实时精确诊断。</p>
        <p>依据您的个人智能健康档案，我们将快速为您进行自诊自测。</p>
        <ion-icon [icon]="icon" aria-hidden="true" />
      </intro-screen>
    </ion-content>
  `,
  styles: `
    ion-icon {
      display: block;
      margin: 0 auto;
      color: var(--accent);
      font-size: 28px;
    }
  `,
})
export class SelfDiagnosisHomePage {
  private readonly appNavCtrl = inject(AppNavController);
  /**
   * The template can read only members of the class, so the imported icon has to be a field.
   */
  readonly icon = arrowDown;

  /**
   * Nothing waits for the navigation, hence the void before the promise.
   */
  start(): void {
    void this.appNavCtrl.push('self-diagnosis/self-diagnosis-info');
  }
}
