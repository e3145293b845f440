/*
 * Shows the web builds' text for the topic that was clicked; a type that the web catalogue holds
 * twice yields two templates, one below the other.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { HelpTemplateComponent } from '../../components/help-template.component';
import { openedTopic } from '../../opened-topic';
import { wechatTopics } from '../../topics/wechat-topics';

/** What a topic says in the web builds. */
@Component({
  selector: 'wechat-help-introduction-page',
  imports: [AppSharedModule, HelpTemplateComponent],
  templateUrl: '../topic.page.html',
})
export class WechatHelpIntroductionPage {
  /**
   * Has to run during construction, since `openedTopic` calls `inject`.
   */
  readonly topic = openedTopic(wechatTopics);
}
