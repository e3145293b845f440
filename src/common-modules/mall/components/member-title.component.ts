/*
 * Draws a fixed heading and below it each given text in a rounded frame; without texts the heading
 * stands alone.
 */
import { Component, Input } from '@angular/core';

/** How pages about memberships begin, with a few words that sell them. */
@Component({
  selector: 'member-title',
  template: `
    <h1>尊享会员</h1>
    @for (text of texts; track $index) {
      <p>{{ text }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
      padding: 20px var(--gap) 4px;
      color: var(--hue-amber);
      text-align: center;
    }
    h1 {
      margin: 0 0 10px;
      font-size: 1.75rem;
      font-weight: 700;
      letter-spacing: 0.2em;
    }
    p {
      display: inline-block;
      margin: 0 4px 8px;
      padding: 4px 14px;
      border: 1px solid currentColor;
      border-radius: 16px;
      font-size: var(--text-small);
    }
  `,
})
export class MemberTitleComponent {
  @Input() texts?: readonly string[] | null;
}
