/*
 * Edits one phrase in a single field, filled from the navigation parameters, and returns to the
 * previous page after a successful save. The id decides between changing and creating.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { askBeforeLeaving } from '@shared/forms/ask-before-leaving';
import { FormChecks } from '@shared/forms/form-checks';
import { CommonLanguageServer } from '../../common-language.server';

/** Writes a phrase, or changes the one that it is opened with. */
@Component({
  selector: 'common-phrase-update-page',
  imports: [AppSharedModule],
  templateUrl: './common-phrase-update.page.html',
})
export class CommonPhraseUpdatePage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(CommonLanguageServer);
  private readonly formChecks = inject(FormChecks);
  private readonly underLoading = underLoading();

  /**
   * Must stay above the two fields that read it, and below appNavCtrl.
   */
  private readonly params = this.appNavCtrl.getParams<'my-info/common-phrase-management/common-phrase-update'>();
  readonly commonLanguageId = this.params?.id;
  content = this.params?.content ?? '';

  constructor() {
    // Passed as a function, so that the current text can be read at the time of asking.
    askBeforeLeaving(() => this.content);
  }

  async submit(): Promise<void> {
    // Trimming serves the check alone: three spaces are refused, but " a " is saved with its
    // spaces.
    if (!this.formChecks.pass([[this.content.trim(), '请输入常用语内容']])) return;
    const { commonLanguageId, content } = this;
    const save = () => this.serverApis.saveOrUpdateCommonLanguage({ commonLanguageId, content });
    const options = { failure: '服务器出错啦~~', onlySets: !!commonLanguageId };
    // After a failure the page stays open with the text still in it.
    if (await this.underLoading(save, options)) this.appNavCtrl.pop();
  }
}
