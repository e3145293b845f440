/*
 * Edits one draft, `item`, which starts empty or as a copy of the article passed in by the opener.
 * The page holds either a text or a link at a time, and `isContent` decides which of the two is
 * checked and sent. `done` runs the checks, asks about a missing group, then hands the built
 * `body` to `publish` or `update`, depending on whether an article was passed in. Both close the
 * page only after a successful reply, so a failed save leaves the draft open.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import checkmarkCircle from '@icons/checkmark-circle.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import type { Draft } from '../../article';
import { type ArticleBody, ArticleServer, isPublished } from '../../article.server';
import { ArticleEditComponent } from '../../components/article-edit/article-edit.component';

/** Writes a new article, or changes the one that the opener passes. */
@Component({
  selector: 'publish-article-page',
  imports: [AppSharedModule, ArticleEditComponent],
  templateUrl: './publish-article.page.html',
})
export class PublishArticlePage {
  readonly appNavCtrl = inject(AppNavController);
  private readonly articleServer = inject(ArticleServer);
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly underLoading = underLoading();

  /**
   * Undefined when the page is opened without an article; this alone separates publishing from
   * updating.
   */
  private readonly edited = this.appNavCtrl.getParams<'article/publish-article'>()?.item;
  /** It has a text, or else a link. */
  isContent = !this.edited || !!this.edited.content;
  /**
   * The images are copied into a new array, so changes to the draft leave the opener's article
   * untouched. A link is taken over only where the article has no content.
   */
  readonly item: Draft = {
    title: this.edited?.title ?? null,
    content: this.edited?.content || null,
    contentLink: (!this.isContent && this.edited?.contentLink) || null,
    images: [...(this.edited?.images ?? [])],
    expertCircleIdString: this.edited?.expertCircleIdString ?? null,
  };
  readonly checkmarkCircle = checkmarkCircle;

  constructor() {
    // The group is blanked in what the guard gets, so choosing another group makes no difference
    // to it.
    askBeforeLeaving(() => ({ ...this.item, expertCircleIdString: null }));
  }

  toggleTXT(): void {
    this.isContent = !this.isContent;
  }

  async routerGroup(): Promise<void> {
    const { expertCircleIdString } = this.item;
    const { result } = await this.appNavCtrl.push('article/article-group', { expertCircleIdString });
    // The push settles first and the page's answer later, hence two awaits. Without an answer the
    // earlier group stays.
    this.item.expertCircleIdString = (await result) ?? expertCircleIdString;
  }

  async done(): Promise<void> {
    const { item, isContent } = this;
    if (!item.title?.trim()) return this.toastUtils.showToast('您输入的标题为空');
    if (!(isContent ? item.content : item.contentLink)?.trim()) {
      return this.toastUtils.showToast(`您输入的${isContent ? '文章内容' : '超链接'}为空`);
    }
    const message = '您还没有选择要展示的智慧社区，确定默认展示到全部的智慧社区吗？';
    if (!item.expertCircleIdString && !(await this.alertUtils.confirm({ message, okText: '确认' }))) return;

    // Drops the kind that is not shown, but only after the confirmation: whoever declines it can
    // still toggle between both.
    if (isContent) item.contentLink = null;
    else item.content = null;
    await (this.edited ? this.update(this.body) : this.publish(this.body));
  }

  private get body(): ArticleBody {
    const { title, content, contentLink, images, expertCircleIdString } = this.item;
    // Relies on the checks in `done` for its non-null assertions. The `id` is present only for an
    // edited article, and the images become one string: `['a', 'b']` is sent as `a,b`.
    return {
      ...(this.edited && { id: this.edited.id }),
      title: title!.trim(),
      ...(this.isContent ? { content: content!.trim() } : { contentLink: contentLink! }),
      images: images.join(),
      expertCircleIdString,
    };
  }

  private async publish(article: ArticleBody): Promise<void> {
    const reply = await this.underLoading(() => this.articleServer.article(article), { message: saving });
    // A reply alone is not enough here; `isPublished` must also accept it before success is
    // announced.
    if (!reply || !isPublished(reply)) return;
    void this.toastUtils.showToast('发表成功');
    this.appNavCtrl.pop();
  }

  private async update(article: ArticleBody): Promise<void> {
    const texts = { message: saving, success: '编辑成功', failure: '编辑失败', onlySets: true };
    if (await this.underLoading(() => this.articleServer.updateArticle(article), texts)) this.appNavCtrl.pop();
  }
}

const saving = '正在保存中，请稍等...';
