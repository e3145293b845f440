/*
 * Collects a title, a text, pictures, a type and the circles to publish in, checks that the needed
 * parts are there and sends them as one post. The circles load on each entry, while what has been
 * written and ticked stays in the page's fields. Only a post that went through closes the page.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { PicturesToSendComponent } from '@shared/pictures/pictures-to-send.component';
import { SocialFooterTabsComponent } from '../../components/social-footer-tabs.component';
import { SocialServer } from '../../social.server';
import { SocialUser } from '../../social-user';
import { TopicType } from '../../topic';

/** Writes a post into one or several of the circles that the user follows. */
@Component({
  selector: 'social-write-post-page',
  imports: [AppSharedModule, PicturesToSendComponent, SocialFooterTabsComponent],
  templateUrl: './social-write-post.page.html',
})
export class SocialWritePostPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly formChecks = inject(FormChecks);
  private readonly server = inject(SocialServer);
  private readonly underLoading = underLoading();

  title = '';
  content = '';
  imageUrls: string[] = [];
  topicType = TopicType.Post;
  /** The ticked circles, by their ids as texts. */
  readonly circleSelection = new Set<string>();

  /**
   * Asks for up to 9999 circles at once, so that all can be offered for ticking without paging.
   */
  readonly circleList = loaded(() => this.server.myCircle({ pageNum: 1, pageSize: 9999 }));
  readonly showTopicType = inject(SocialUser).roleType === 'doctor';
  readonly topicData = [
    { title: '文章', type: TopicType.Article },
    { title: '公告', type: TopicType.Notice },
  ];

  constructor() {
    // Given as a function, so that the fields can be read as they are at the time. Ticked circles
    // and the type are not among what is watched.
    askBeforeLeaving(() => [this.title, this.content, this.imageUrls]);
  }

  ionViewWillEnter(): void {
    void this.circleList.refresh();
  }

  /**
   * A second tap on the chosen type takes it back to a plain post: Article, then Article again,
   * gives Post.
   */
  toggleType(type: TopicType): void {
    this.topicType = this.topicType === type ? TopicType.Post : type;
  }

  isTicked(circleId: Id): boolean {
    // Ids may be numbers or texts, and a Set holds 5 and '5' as two entries; turning each into
    // text, here and when ticking, keeps them one.
    return this.circleSelection.has(String(circleId));
  }

  toggleCircle(circleId: Id): void {
    const id = String(circleId);
    // `delete` gives back true if the id was there, which is then all that is needed; only an id
    // that was not ticked is added.
    if (!this.circleSelection.delete(id)) this.circleSelection.add(id);
  }

  async publish(): Promise<void> {
    const { title, content, topicType } = this;
    // Sorts by number, since the ids are texts: '9' comes before '10', where a plain sort would
    // put '10' first. Spreading the Set leaves the ticks themselves alone.
    const circleIds = [...this.circleSelection].sort((one, other) => Number(one) - Number(other));
    // Each pair is a value that must not be empty and the message for when it is; with no circle
    // ticked, the length 0 counts as empty. Pictures are not required.
    const isComplete = this.formChecks.pass([
      [circleIds.length, '请选择发布的交流圈'],
      [title, '帖子标题不能为空'],
      [content, '内容不能为空'],
    ]);
    if (!isComplete) return;
    // The pictures go out as one text with commas between: two addresses a and b become 'a,b'.
    const topic = { circleIds, title, content, topicType, imgUrl: this.imageUrls.join() };
    const texts = { message: '发布中...', success: '发布成功', failure: '提交失败' };
    // When sending fails the page stays open with everything still filled in, so the user can try
    // again.
    if (await this.underLoading(() => this.server.createSocialTopic(topic), texts)) this.appNavCtrl.pop();
  }
}
