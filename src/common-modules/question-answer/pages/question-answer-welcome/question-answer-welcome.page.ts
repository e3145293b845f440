/*
 * Introduces the self-diagnosis and sends the user on to its first question page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { IntroScreenComponent } from '@shared/components/intro-screen/intro-screen.component';

/** What the self-diagnosis does, and its beginning. */
@Component({
  selector: 'question-answer-welcome-page',
  imports: [AppSharedModule, IntroScreenComponent],
  templateUrl: './question-answer-welcome.page.html',
  styles: `
    b {
      margin-inline-end: 6px;
      color: var(--accent);
      font-size: 1.5rem;
      line-height: 1;
    }
  `,
})
export class QuestionAnswerWelcomePage {
  private readonly appNavCtrl = inject(AppNavController);

  start(): void {
    // Naming this page as `backPage` lets the later pages close back to it. The address has no
    // step number; the route redirects it to step 0.
    void this.appNavCtrl.push('question-answer/question-answer-home', { backPage: 'question-answer-welcome' });
  }
}
