/*
 * Draws a row of three numbered steps and marks the current one, both for the eye and, through
 * aria-current, for screen readers. It keeps no progress of its own; the page that shows it says
 * which step it is.
 */
import { Component, Input } from '@angular/core';

/** How far an applicant has come: `<step-bar current="2" />`. */
@Component({
  selector: 'step-bar',
  template: `
    <ol>
      @for (step of ['基础信息', '知情同意书', last]; track step) {
        <li [attr.aria-current]="$index + 1 === +current ? 'step' : null">
          <span>{{ $index + 1 }}</span>
          {{ step }}
        </li>
      }
    </ol>
  `,
  styles: `
    ol {
      display: flex;
      margin: var(--gap) var(--gap) 0;
      padding: 0;
      list-style: none;
    }
    li {
      flex: 1;
      color: var(--text-muted);
      text-align: center;
    }
    span {
      display: block;
      width: 32px;
      margin: 0 auto 4px;
      border-radius: 50%;
      background: var(--line);
      line-height: 32px;
    }
    [aria-current] {
      color: var(--accent);
      font-weight: 600;
    }
    [aria-current] > span {
      background: var(--accent);
      color: #fff;
    }
  `,
})
export class StepBarComponent {
  /**
   * Counts from 1. A plain attribute such as current="2" arrives as a string, so the template
   * turns it into a number before comparing: "2" matches index 1, the consent step.
   */
  @Input({ required: true }) current!: number | string;
  /**
   * Name of the third step, for pages whose way ends differently.
   */
  @Input() last = '健康申明书';
}
