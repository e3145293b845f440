import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { QuestionnaireTemplateTag } from '../../questionnaire';

/**
 * A template's tag to tap: `<button type="button" question-b-tag [tag]="tag" (click)="…"></button>`. Its colour says where
 * it comes from, and a cross that a tap takes it away.
 */
@Component({
  selector: 'button[question-b-tag]',
  imports: [AppSharedModule],
  template: `
    {{ tag.tagName }}
    @if (tag.active) {
      <ion-icon name="close" aria-hidden="true" />
    }
  `,
  styles: `
    :host {
      background: var(--hue-soft) !important;
      color: var(--hue);
    }
  `,
  host: { class: 'tag', '[class]': 'hue', '[attr.aria-label]': "tag.active ? '删除' + tag.tagName : tag.tagName" },
})
export class QuestionBTagComponent {
  @Input({ required: true }) tag!: QuestionnaireTemplateTag;

  get hue(): string {
    if (Number(this.tag.type) === 1) return 'hue-teal';
    return this.tag.custom ? 'hue-violet' : 'hue-blue';
  }
}
