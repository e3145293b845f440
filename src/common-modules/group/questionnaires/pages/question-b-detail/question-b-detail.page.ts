/*
 * Shows the questions of one template, handed over as a page parameter, and can save a copy of it
 * under another name. The parameters are read once while the fields are set up, and the flags and
 * the loader build on them. ngOnInit then loads the questions, or leaves with a toast when there
 * is no template. A copy that succeeds is published as `templatesChanged`, on which every
 * templateSearch starts over, and then the page closes.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import { QuestionBViewerComponent } from '../../components/question-b-viewer/question-b-viewer.component';
import { type QuestionnaireTemplate, isOfCloud } from '../../questionnaire';
import { GroupQuestionnaireServer } from '../../questionnaire.server';
import { templatesChanged } from '../../template-search';

export interface QuestionBDetailParams {
  params?: QuestionnaireTemplate;
  /** Only to be read. */
  hideEdit?: boolean;
  /** The template is being chosen, and its time comes next. */
  hasOption?: boolean;
}

/** A template as patients will see it. */
@Component({
  selector: 'question-b-detail-page',
  imports: [AppSharedModule, QuestionBViewerComponent],
  templateUrl: './question-b-detail.page.html',
})
export class QuestionBDetailPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupQuestionnaireServer);
  readonly toastUtils = inject(ToastUtils);
  readonly events = inject(AppEvents);
  private readonly alertUtils = inject(AlertUtils);
  private readonly underLoading = underLoading();

  /**
   * Has to stand above the fields that follow, which read it as they are initialised. It may be
   * empty, hence the `?.`.
   */
  private readonly opened = this.appNavCtrl.getParams<'group/question-b-detail'>();
  readonly params = this.opened?.params;
  readonly hideEdit = !!this.opened?.hideEdit;
  readonly hasOption = !!this.opened?.hasOption;
  readonly isOfCloud = !!this.params && isOfCloud(this.params);

  /**
   * Needs a template: `params!.id` would throw without one, so ngOnInit asks for `params` before
   * it refreshes.
   */
  readonly questions = loaded(() =>
    this.server.findQuestionnaireByTemplateId(this.params!.id).pipe(map(({ data }) => data?.questionnaireList)),
  );

  ngOnInit(): void {
    if (this.params) {
      void this.questions.refresh();
    } else {
      void this.toastUtils.showToast('未找到对应的问卷');
      this.appNavCtrl.pop();
    }
  }

  create(): void {
    void this.appNavCtrl.push('group/question-b-create');
  }

  nextStep(): void {
    void this.appNavCtrl.push('group/question-b-setting');
  }

  /**
   * The handler drops the promise of saveAs, so the outcome of the copy does not come back through
   * the promise returned here.
   */
  save(): Promise<void> {
    return this.alertUtils.showAlert({
      header: '请填写另存为的问卷名字',
      inputs: [{ name: 'name', placeholder: '请输入另存为的名字' }],
      buttons: [
        { text: '取消', role: 'cancel' },
        { text: '另存为', handler: ({ name }: { name: string }) => void this.saveAs(name) },
      ],
    });
  }

  private async saveAs(templateName: string): Promise<void> {
    if (!templateName) {
      void this.toastUtils.showToast('请输入另存为的名字');
      return;
    }
    const copy = { templateName, templateId: this.params!.id };
    const saved = () => this.events.publish(templatesChanged);
    // Publishes as the reply arrives, before the page closes. A request that fails emits no value,
    // so the lists are then left as they are.
    const save = () => this.server.updateQuestionnaireByCloud(copy).pipe(tap(saved));
    // Without a truthy result the page stays open, and the doctor can try again.
    if (await this.underLoading(save, { success: '保存成功' })) this.appNavCtrl.pop();
  }
}
