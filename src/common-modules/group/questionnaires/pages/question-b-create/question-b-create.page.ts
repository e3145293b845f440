/*
 * Loads or starts a template, lets the doctor change it in place, and sends it back. `content`
 * holds the working state that the editor, the tag page and `save` share, and `untouched` keeps a
 * copy to tell whether something was changed. Saving runs through `checkAndSend`, which checks,
 * waits, sends, and may then send a second request for the cloud. After a save or a deletion
 * `templatesChanged` is published.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { type Id, required } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { loaded } from '@shared/loading/loaded';
import { firstValueFrom, map, of, tap } from 'rxjs';
import { type QuestionBEdit, QuestionBEditComponent } from '../../components/question-b-edit/question-b-edit.component';
import { QuestionBTagComponent } from '../../components/question-b-tag/question-b-tag.component';
import type { QuestionnaireQuestion, QuestionnaireTemplateForm, QuestionnaireTemplateTag } from '../../questionnaire';
import { GroupQuestionnaireServer } from '../../questionnaire.server';
import { whatIsMissing } from '../../template-checks';
import { templatesChanged } from '../../template-search';

/** What the doctor changes. */
interface TemplateContent {
  items: QuestionnaireQuestion[];
  tagList?: QuestionnaireTemplateTag[];
}

/** As long as the doctor needs to read what is missing. */
const readingTime = 2000;
const notFound = '未获取到对应的问卷';

/** Writes a template, or changes one of the doctor’s own. */
@Component({
  selector: 'question-b-create-page',
  imports: [AppSharedModule, QuestionBEditComponent, QuestionBTagComponent],
  templateUrl: './question-b-create.page.html',
})
export class QuestionBCreatePage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly toastUtils = inject(ToastUtils);
  readonly server = inject(GroupQuestionnaireServer);
  readonly stateService = inject(StateService);
  readonly events = inject(AppEvents);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();

  /**
   * The template sits in a field that is itself called `params`. It is missing when a new one is
   * to be written.
   */
  private readonly template = this.appNavCtrl.getParams<'group/question-b-create'>()?.params;
  templateTitle = this.template?.name ?? '';
  /** Missing until a new template has been saved. */
  templateId?: Id = this.template?.id;
  saveToYunku = false;
  /** The tags are as they were loaded: the tag page has to bring the others. */
  private tagInit = true;

  /** Nothing can be written, nor saved over what the server has, before that is here. */
  readonly content = loaded(() =>
    (this.templateId ? this.storedContent(this.templateId) : of(this.newContent())).pipe(
      tap((content) => (this.untouched = structuredClone(content))),
    ),
  );
  /**
   * A deep copy, because questions and options are changed in place; a plain reference would
   * change along with them and hide every edit.
   */
  private untouched?: TemplateContent | null;

  constructor() {
    // Functions instead of values, as both sides are filled in later by loading and editing.
    askBeforeLeaving(
      () => [this.templateTitle, this.content.value],
      () => [this.template?.name, this.untouched],
    );
  }

  ngOnInit(): void {
    // A template that came without an id cannot be loaded. `newContent` then gives no questions,
    // so `save` refuses it with the same message.
    if (this.template && !this.templateId) void this.toastUtils.showToast(notFound);
    void this.content.refresh();
  }

  private storedContent(templateId: Id) {
    return this.server.findQuestionnaireByTemplateId(templateId).pipe(
      map(({ data }): TemplateContent | null => {
        // `null` marks content that is not there, which keeps `save` from overwriting the stored
        // template with an empty one.
        if (!data?.questionnaireList) return null;
        // Stored tags count as chosen. Without `active` the filter in `checkAndSend` would drop
        // them at the next save.
        const tagList = data.tagList?.map((tag) => ({ ...tag, active: true }));
        return { items: data.questionnaireList, tagList };
      }),
    );
  }

  private newContent(): TemplateContent {
    return { items: this.template ? [] : [{ questionContent: '' }] };
  }

  addQuestion(): void {
    this.content.value!.items.push({ questionContent: '' });
  }

  edited(event: QuestionBEdit): void {
    const content = this.content.value!;
    // A changed list arrives whole; the other events are requests to move something and carry a
    // `handleName`.
    if ('items' in event) {
      content.items = event.items;
      return;
    }
    const { handleName, params } = event;
    const by = handleName === 'up' || handleName === 'upOption' ? -1 : 1;
    // A bare number is the place of a question. Otherwise `params` brings the options of one
    // question along with the place among them.
    if (typeof params === 'number') move(content.items, params, by);
    else move(params.data, params.index, by);
  }

  async selectTags(): Promise<void> {
    const params = { tagList: this.content.value!.tagList, tagInit: this.tagInit };
    const { result } = await this.appNavCtrl.push('group/select-question-tag', params);
    // Two waits: one for the push, one for what the tag page hands back.
    const tags = await result;
    // Without a result the tags and `tagInit` stay as they were. An empty list is a result and
    // replaces the tags.
    if (!tags) return;
    this.content.value!.tagList = tags;
    this.tagInit = false;
  }

  async save(): Promise<void> {
    const content = this.content.value;
    if (!content?.items.length) {
      void this.toastUtils.showToast(notFound);
      return;
    }
    const saved = await this.underLoading(() => this.checkAndSend(content), {
      success: '保存成功',
      failure: '服务器出错',
      // A new one that was sent twice would be there twice.
      onlySets: !!this.templateId,
    });
    if (saved) this.appNavCtrl.pop();
  }

  /**
   * Needs a template that has an id. The event is published when the server has replied, so a
   * failed request announces nothing.
   */
  async delete(): Promise<void> {
    const question = { header: '提示', message: '是否要删除该问卷?', okText: '删除' };
    if (!(await this.alertUtils.confirm(question))) return;
    const remove = () =>
      this.server.deleteQuestionnaireTemplate(this.templateId!).pipe(tap(() => this.events.publish(templatesChanged)));
    if (await this.underLoading(remove, { success: '删除成功', onlySets: true })) this.appNavCtrl.pop();
  }

  /** Gives nothing where the doctor has to complete something first. */
  private async checkAndSend({ items, tagList }: TemplateContent): Promise<true | undefined> {
    // Numbered from 1, as the messages count: the question at index 1 is "第2题".
    const missing = items.map((question, index) => whatIsMissing(question, index + 1));
    // Runs over all questions, so a mark from an earlier try goes away once its question is
    // complete. `undefined` in place of `false` leaves the field out of the JSON.
    items.forEach((question, index) => (question.errors = !!missing[index] || undefined));
    for (const text of missing) if (text) void this.toastUtils.showToast(text);
    // The wait comes before the result is looked at, so a complete template too is sent only after
    // 2000 ms.
    await new Promise((resolve) => setTimeout(resolve, readingTime));
    if (missing.some(Boolean)) return undefined;

    // Without tags the spread adds nothing and the form has no `tagList`. If there are tags but
    // none is active, an empty list is sent.
    const form: QuestionnaireTemplateForm = {
      questionnaireContentList: items,
      userId: this.stateService.getState(userDetailInfoState.stateName).userId,
      templateName: this.templateTitle,
      templateId: this.templateId,
      ...(tagList?.length && { tagList: tagList.filter(({ active }) => active) }),
    };
    const { templateId } = required((await firstValueFrom(this.server.updateQuestionnaire(form))).data);
    // Should the next step fail, another try changes this template and makes no second one.
    this.templateId = templateId;
    // By now the first request has changed the template on the server, so the event must go out
    // even if the second one fails. `finally` does not swallow that failure: it still reaches
    // `underLoading`.
    try {
      if (this.saveToYunku) await firstValueFrom(this.server.updateQuestionnaireByPersonal(templateId));
    } finally {
      this.events.publish(templatesChanged);
    }
    return true;
  }
}

/**
 * Swaps an entry with its neighbour in the list itself: [a, b, c] with index 2 and by -1 becomes
 * [a, c, b]. Both `index` and `index + by` have to lie within the list.
 */
function move<T>(list: T[], index: number, by: number): void {
  [list[index], list[index + by]] = [list[index + by]!, list[index]!];
}
