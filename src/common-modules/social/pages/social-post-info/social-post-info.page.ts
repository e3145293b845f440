/*
 * Shows a post and its answers, loaded by two separate requests on each entry. The record that the
 * opening list handed over is kept, and likes and counts are written into it whenever they change
 * here. Sending an answer raises the count on the loaded post, fetches the answers again and
 * scrolls to the last one. Deleting the post leaves the page.
 */
import { SlicePipe } from '@angular/common';
import { Component, ViewChild, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { afterFrame } from '@core/timing/after-frame';
import chatbubbleOutline from '@icons/chatbubble-outline.svg';
import eyeOutline from '@icons/eye-outline.svg';
import heartOutline from '@icons/heart-outline.svg';
import heart from '@icons/heart.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import { confirmDelete } from '@shared/dialogs/confirm-delete';
import { drawnRows } from '@shared/lists/drawn-rows';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
import { ReplyBarComponent } from '../../components/reply-bar.component';
import { likeTopic } from '../../like-topic';
import { SocialServer } from '../../social.server';
import type { SocialTopicDetail, TopicContent, TopicReplyGroup } from '../../topic';
import { topicTaps } from '../../topic-taps';

/** A post with all that was answered to it. */
@Component({
  selector: 'social-post-info-page',
  imports: [AppSharedModule, ReplyBarComponent, SlicePipe],
  templateUrl: './social-post-info.page.html',
  styleUrl: './social-post-info.page.css',
})
export class SocialPostInfoPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly confirmDelete = confirmDelete();
  private readonly likeTopic = likeTopic();
  private readonly open = topicTaps();

  /** The record of the list that has opened the page, or nothing but the post's id. */
  private readonly item = this.appNavCtrl.getParams<'social/social-post-info'>()!.item;
  /**
   * Records come in two shapes: one with `id`, one with only `socialTopicId`. { socialTopicId: 12
   * } gives 12; if both are there, `id` wins.
   */
  readonly topicId = this.item.id ?? this.item.socialTopicId!;

  /**
   * Each loaded post brings the opener's record up to date as well; a reply without a post leaves
   * that record as it was.
   */
  readonly topic = loaded(() =>
    this.server.findTopicContentDetail(this.topicId).pipe(tap((topic) => topic && this.tellList(topic))),
  );
  /**
   * Asks for up to 1000 groups of answers in one page and tells `drawn` how many came. `drawn` is
   * set further down, which works because this function runs only on a refresh, after all fields
   * are set.
   */
  readonly replyInfo = loaded(() =>
    this.server
      .findTopicReplyDetail({ topicId: this.topicId, pageNum: 1, pageSize: 1000 })
      .pipe(tap(({ length }) => this.drawn.of(length))),
  );
  readonly drawn = drawnRows();
  readonly icons = { chatbubbleOutline, eyeOutline, heart, heartOutline };

  @ViewChild(IonContent) private readonly content!: IonContent;

  ionViewWillEnter(): void {
    void this.topic.refresh();
    void this.replyInfo.refresh();
  }

  /**
   * Tells the list twice: first with what `likeTopic` has changed on the post by the time it
   * returns its promise, so the list need not wait, then with what stands once the request is
   * over.
   */
  async like(topic: TopicContent): Promise<void> {
    const liking = this.likeTopic(this.topicId, topic);
    this.tellList(topic);
    await liking;
    this.tellList(topic);
  }

  /**
   * The star turns only after the server has agreed, unlike a like, which is passed on at once.
   * The wanted state is fixed before the request and picks both the call and the texts.
   */
  async updateCollection(topic: TopicContent): Promise<void> {
    const collectFlag = !topic.collectFlag;
    const request = () =>
      collectFlag ? this.server.addTopicCollection(this.topicId) : this.server.delTopicCollection(this.topicId);
    const texts = collectFlag ? { success: '已收藏', failure: '收藏失败' } : { success: '已取消', failure: '取消失败' };
    const isDone = await this.underLoading(request, { ...texts, onlySets: true, isMinor: true });
    if (isDone) topic.collectFlag = collectFlag;
  }

  async deletePost(): Promise<void> {
    let told = '已删除';
    // Keeps the server's own message, if it sends one, for the toast below; otherwise the default
    // text stays. It is filled in while the request runs, so `told` may be read only after
    // `confirmDelete` has finished.
    const remove = () => this.server.delSocialTopic(this.topicId).pipe(tap(({ msg }) => (told = msg || told)));
    const texts = { header: '提示?', question: '您确定要删除这篇帖子吗？', okText: '删除' };
    if (!(await this.confirmDelete(remove, texts))) return;
    void this.toastUtils.showToast(told);
    this.appNavCtrl.pop();
  }

  /**
   * The post may be missing while the answers are there; then only the answers load again. A
   * missing count is taken as 0, so the first answer makes it 1, and 4 becomes 5.
   */
  async replySent(topic?: TopicContent): Promise<void> {
    if (topic) {
      topic.replyNum = (topic.replyNum ?? 0) + 1;
      this.tellList(topic);
    }
    await this.showReplies();
  }

  /**
   * An arrow function in a field, so it keeps `this` when handed on as a value. The order matters:
   * all rows must be drawn and a frame must pass before the bottom of the page is where the last
   * answer is. If the refresh fails, it gives back false and does not scroll.
   */
  readonly showReplies = async (): Promise<boolean> => {
    if (!(await this.replyInfo.refresh())) return false;
    this.drawn.drawAll();
    await afterFrame();
    await this.content.scrollToBottom(300);
    return true;
  };

  /**
   * Makes the same kind of tap that a post in a list sends, so both open a person in the same way.
   */
  routerInfo({ createBy: userId, topicType }: SocialTopicDetail): void {
    this.open({ handleName: 'Info', params: { userId, topicType } });
  }

  routerCircle(params: { id: Id; name: string }): void {
    this.open({ handleName: 'Circle', params });
  }

  /** All that was answered to an answer. */
  more({ topicReplyDetail }: TopicReplyGroup) {
    // Looks for the answer that heads the group: one whose `parentId` is 0, '0', null or missing,
    // while 7 is passed over. Without such an answer no page opens.
    const item = topicReplyDetail?.find(({ parentId }) => !Number(parentId));
    return item && this.appNavCtrl.push('social/social-reply-info', { item, socialTopicId: this.topicId });
  }

  /** The list below shows at once what it will hear from the server on the way back. */
  private tellList({ goodByCurrent, goodNum, replyNum, readNum }: TopicContent): void {
    // Writes into the record itself instead of replacing it, since whoever else holds that object
    // sees the change only this way. Its other fields stay untouched.
    Object.assign(this.item, { goodByCurrent, goodNum, replyNum, readNum });
  }
}
