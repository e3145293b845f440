/*
 * Shows the phone shell's text for the topic that was clicked, looked up by type in the app's
 * catalogue.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { HelpTemplateComponent } from '../../components/help-template.component';
import { openedTopic } from '../../opened-topic';
import { appTopics } from '../../topics/app-topics';

/** What a topic says in the phone shell. */
@Component({
  selector: 'app-help-introduction-page',
  imports: [AppSharedModule, HelpTemplateComponent],
  templateUrl: '../topic.page.html',
})
export class AppHelpIntroductionPage {
  /**
   * `openedTopic` calls `inject`, so it has to run while the page is being constructed, as here.
   */
  readonly topic = openedTopic(appTopics);
}
