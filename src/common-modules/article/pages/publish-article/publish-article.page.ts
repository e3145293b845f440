import { Component, type OnDestroy, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { closePage } from '@core/navigation/close-page';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import checkmarkCircle from '@icons/checkmark-circle.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { tap } from 'rxjs';
import type { Article, Draft } from '../../article';
import { type ArticleBody, ArticleServer, isPublished } from '../../article.server';
import { ArticleEditComponent } from '../../components/article-edit/article-edit.component';
import { type CommunityChoice, communitiesChosen } from '../article-group/community-choice';

/** Writes a new article, or changes the one that the opener passes. */
@Component({
  selector: 'publish-article-page',
  imports: [AppSharedModule, ArticleEditComponent],
  templateUrl: './publish-article.page.html',
})
export class PublishArticlePage implements OnDestroy {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly articleServer = inject(ArticleServer);
  private readonly events = inject(AppEvents);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();
  private readonly closePage = closePage();

  private readonly edited = this.appNavCtrl.getParams<{ item?: Article }>()?.item;
  /** It has a text, or else a link. */
  isContent = !this.edited || !!this.edited.content;
  readonly item: Draft = {
    title: this.edited?.title ?? null,
    content: this.edited?.content || null,
    contentLink: (!this.isContent && this.edited?.contentLink) || null,
    images: [...(this.edited?.images ?? [])],
    expertCircleIdString: this.edited?.expertCircleIdString ?? null,
  };
  readonly checkmarkCircle = checkmarkCircle;

  private stopListening?: () => void;

  ngOnDestroy(): void {
    this.stopListening?.();
  }

  pop(): void {
    this.appNavCtrl.pop();
  }

  toggleTXT(): void {
    this.isContent = !this.isContent;
  }

  routerGroup() {
    this.stopListening?.();
    this.stopListening = this.events.subscribe<CommunityChoice>(communitiesChosen, ({ expertCircleIdString }) => {
      this.item.expertCircleIdString = expertCircleIdString;
      this.stopListening?.();
    });
    return this.appNavCtrl.push('article/article-group', { expertCircleIdString: this.item.expertCircleIdString });
  }

  async done(): Promise<void> {
    const { item, isContent } = this;
    if (!item.title?.trim()) return this.toastUtils.showToast('您输入的标题为空');
    if (!(isContent ? item.content : item.contentLink)?.trim()) {
      return this.toastUtils.showToast(`您输入的${isContent ? '文章内容' : '超链接'}为空`);
    }
    const message = '您还没有选择要展示的智慧社区，确定默认展示到全部的智慧社区吗？';
    if (!item.expertCircleIdString && !(await this.alertUtils.confirm({ message, okText: '确认' }))) return;

    if (isContent) item.contentLink = null;
    else item.content = null;
    await (this.edited ? this.update(this.body) : this.publish(this.body));
  }

  private get body(): ArticleBody {
    const { title, content, contentLink, images, expertCircleIdString } = this.item;
    return {
      ...(this.edited && { id: this.edited.id }),
      title: title!.trim(),
      ...(this.isContent ? { content: content!.trim() } : { contentLink: contentLink! }),
      images: images.join(),
      expertCircleIdString,
    };
  }

  private publish(article: ArticleBody) {
    const answered = (reply: { msg?: string }) => isPublished(reply) && this.leave('发表成功');
    return this.underLoading(() => this.articleServer.article(article).pipe(tap(answered)), { message: saving });
  }

  private update(article: ArticleBody) {
    const updated = () => this.leave('编辑成功');
    return this.underLoading(() => this.articleServer.updateArticle(article).pipe(tap(updated)), {
      message: saving,
      failure: '编辑失败',
    });
  }

  private leave(text: string): void {
    void this.toastUtils.showToast(text);
    this.closePage();
  }
}

const saving = '正在保存中，请稍等...';
