/*
 * Shows one template as an icon, a name and badges. `isOfCloud` is asked once and its answer sets
 * the icon, its colour and its spoken label together, so the three cannot disagree.
 */
import { Component, Input } from '@angular/core';
import cloud from '@icons/cloud-outline.svg';
import document from '@icons/document-text-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { type QuestionnaireTemplate, isOfCloud } from '../../questionnaire';

/** A template at a glance: where it comes from, its name and its first two tags. */
@Component({
  selector: 'question-b-item-component',
  imports: [AppSharedModule],
  template: `
    @if (item) {
      @let ofCloud = isOfCloud(item);
      <ion-icon
        [class]="ofCloud ? 'hue-blue' : 'hue-teal'"
        [icon]="ofCloud ? cloud : document"
        role="img"
        [attr.aria-label]="ofCloud ? '云库' : '私有'"
      />
      <div>
        <strong>{{ item.name }}</strong>
        @for (tag of item.tagList?.slice(0, 2); track $index) {
          <span class="badge">{{ tag.tagName }}</span>
        }
      </div>
    }
  `,
  styleUrl: './question-b-item.component.css',
})
export class QuestionBItemComponent {
  /**
   * Asks for three fields instead of a whole template, so the snapshot that `remindItem` reads
   * from a saved item fits as well.
   */
  @Input() item?: Pick<QuestionnaireTemplate, 'name' | 'tagList' | 'templateType'>;

  readonly cloud = cloud;
  /**
   * In this file `document` is the imported icon, not the browser's global.
   */
  readonly document = document;
  readonly isOfCloud = isOfCloud;
}
