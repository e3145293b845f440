/*
 * Collects a star rating and a written comment for one answered inquiry and sends both to the
 * server. The template's choices land in one `submitData` object, which the leave guard watches
 * and `submit` checks, trims and posts. A successful reply first publishes `comments:update`, so
 * that open pages can reload their comments, and then closes this page.
 */
import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import star from '@icons/star.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { FormChecks } from '@shared/forms/form-checks';
import { tap } from 'rxjs';
import { ConsultationServer } from '../../consultation.server';
import type { CommentForm } from '../../inquiry';

/** Where a patient rates the answered inquiry `questionId`. */
@Component({
  selector: 'comment-create-page',
  imports: [AppSharedModule],
  templateUrl: './comment-create.page.html',
  styleUrl: './comment-create.page.css',
})
export class CommentCreatePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);
  readonly events = inject(AppEvents);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  readonly star = star;
  readonly stars = [
    { starNum: 1, text: '非常不满意' },
    { starNum: 2, text: '不满意' },
    { starNum: 3, text: '一般' },
    { starNum: 4, text: '满意' },
    { starNum: 5, text: '非常满意' },
  ];

  /**
   * One object for the page's whole life, changed in place. `questionId` is read while the fields
   * are set up, so `appNavCtrl` has to be declared above it and the page has to be opened with
   * params.
   */
  readonly submitData: CommentForm = {
    content: '',
    questionId: this.appNavCtrl.getParams<'text-image-inquiry/comment-create'>()!.questionId,
    /** 0 until a star is chosen. */
    starNum: 0,
  };

  constructor() {
    // Passed as a function, so the guard can read the form as it stands at the time of asking.
    askBeforeLeaving(() => this.submitData);
  }

  starSelected({ starNum }: { starNum: number }): void {
    this.submitData.starNum = starNum;
  }

  async submit(): Promise<void> {
    const { submitData } = this;
    // A rating of 0 and an empty text are both falsy, which is how an unfilled field shows here.
    const isFilledIn = this.formChecks.pass([
      [submitData.starNum, '请对本次问诊打分'],
      [submitData.content, '请对本次问诊点评'],
    ]);
    if (!isFilledIn) return;
    // Trimmed before the length is measured, so blanks at the ends don't count: twelve spaces are
    // truthy above but have length 0 here.
    submitData.content = submitData.content.trim();
    if (!this.formChecks.pass([[submitData.content.length >= 10, '点评字数必须大于10个呦~']])) return;

    // The doctor's page lies below, or somewhere below that.
    const saved = () => this.events.publish('comments:update');
    const texts = { success: '评价成功', failure: '评价失败' };
    const sent = await this.underLoading(() => this.server.comment(submitData).pipe(tap(saved)), texts);
    // Without a truthy result the page stays open with the text still in it.
    if (sent) this.appNavCtrl.pop();
  }
}
