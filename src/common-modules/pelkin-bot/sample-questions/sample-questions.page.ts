import { Directive, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';

interface SampleQuestion {
  title: string;
  /** What is asked, where it is not the title. */
  qs?: string;
}

/** Shows how the bot can be asked about one subject; a tap on a question has the chat answer it. */
@Directive()
export abstract class SampleQuestionsPage {
  private readonly appNavCtrl = inject(AppNavController);

  abstract readonly title: string;
  abstract readonly heading: string;
  abstract readonly introduction: string;
  abstract readonly questions: readonly SampleQuestion[];
  /** The kind of answer wanted. */
  protected readonly answerType?: string;

  ask({ title, qs = title }: SampleQuestion): void {
    void this.appNavCtrl.push('pelkin-bot/pelkin-bot-home', { defaultInput: qs, defaultType: this.answerType });
  }

  openChat(): void {
    void this.appNavCtrl.push('pelkin-bot/pelkin-bot-home');
  }
}
