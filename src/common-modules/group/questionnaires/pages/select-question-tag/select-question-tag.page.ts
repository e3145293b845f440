import { Component, type OnInit, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map, of } from 'rxjs';
import { QuestionBTagComponent } from '../../components/question-b-tag/question-b-tag.component';
import type { QuestionnaireTemplateTag } from '../../questionnaire';
import { GroupQuestionnaireServer } from '../../questionnaire.server';

export interface SelectQuestionTagParams {
  tagList?: QuestionnaireTemplateTag[];
  /** The tags are the template's own: the others to choose from are still to come. */
  tagInit?: boolean;
}

/** The tags of a template. Answers with all tags, chosen or not, once the doctor has saved the choice. */
@Component({
  selector: 'select-question-tag-page',
  imports: [AppSharedModule, QuestionBTagComponent],
  templateUrl: './select-question-tag.page.html',
  styles: `
    /* The field keeps its height when the button comes. */
    ion-input ion-button {
      height: 44px;
      min-height: 0;
      margin-block: 0;
    }
  `,
})
export class SelectQuestionTagPage implements OnInit {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupQuestionnaireServer);
  private readonly params = this.appNavCtrl.getParams<'group/select-question-tag'>() ?? {};

  /** All tags, in one order whether chosen or not. */
  readonly tagList = loaded(() => {
    const { tagList, tagInit } = this.params;
    return tagList && !tagInit ? of(tagList.map((tag) => ({ ...tag }))) : this.allTags(tagList);
  });
  tagDetail = '';
  /** The field has had the focus since the last tag was added. */
  isTagInput = false;

  get chosen(): QuestionnaireTemplateTag[] {
    return this.tagList.value!.filter(({ active }) => active);
  }

  get others(): QuestionnaireTemplateTag[] {
    return this.tagList.value!.filter(({ active }) => !active);
  }

  ngOnInit(): void {
    void this.tagList.refresh();
  }

  private allTags(given?: QuestionnaireTemplateTag[]) {
    const chosen = new Set(given?.filter(({ active }) => active).map(({ id }) => String(id)));
    const marked = (tag: QuestionnaireTemplateTag) => ({ ...tag, active: chosen.has(String(tag.id)) });
    return this.server
      .findQuestionnaireTemplateTagList()
      .pipe(map(({ data }) => (given ? data?.map(marked) : data) ?? []));
  }

  saveTag(): void {
    if (this.tagDetail) this.tagList.value!.push({ tagName: this.tagDetail, type: '2', custom: true, active: true });
    this.tagDetail = '';
    this.isTagInput = false;
  }

  save(): void {
    this.appNavCtrl.pop(this.tagList.value);
  }
}
