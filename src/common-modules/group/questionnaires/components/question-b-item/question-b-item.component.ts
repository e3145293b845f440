import { Component, Input } from '@angular/core';
import { type QuestionnaireTemplate, TemplateType } from '../../questionnaire';

/** A template at a glance: its name, where it comes from, and its first tags. For rows and cards of every kind. */
@Component({
  selector: 'question-b-item-component',
  template: `
    @if (item; as template) {
      <h3>{{ template.name }}</h3>
      <p>
        @if (+template.templateType === TemplateType.Cloud) {
          <span class="badge hue-blue">云库</span>
        } @else {
          <span class="badge hue-amber">私有</span>
        }
        @for (tag of template.tagList?.slice(0, 2); track $index) {
          <span>{{ tag.tagName }}</span>
        }
      </p>
    }
  `,
  styles: `
    :host {
      display: block;
      min-width: 0;
    }
    h3 {
      display: -webkit-box;
      overflow: hidden;
      margin: 0;
      font-size: 1rem;
      font-weight: 500;
      line-height: 1.45;
      overflow-wrap: anywhere;
      -webkit-box-orient: vertical;
      -webkit-line-clamp: 2;
    }
    p {
      display: flex;
      flex-wrap: wrap;
      gap: 4px 10px;
      align-items: center;
      margin: 6px 0 0;
      color: var(--text-muted);
      font-size: var(--text-small);
    }
    p > span {
      min-width: 0;
      overflow-wrap: anywhere;
    }
  `,
})
export class QuestionBItemComponent {
  @Input() item?: Pick<QuestionnaireTemplate, 'name' | 'tagList' | 'templateType'>;

  readonly TemplateType = TemplateType;
}
