/*
 * Shows one help template as a card: the heading, a fixed caption, then the blocks in their given
 * order. A string becomes a paragraph and anything else is drawn as a picture, so a block needs no
 * tag for its kind.
 */
import { Component, Input } from '@angular/core';
import { type HelpTemplate, PICTURE_WIDTH } from '../topics/help-template';

/** The answer to one question, in steps and pictures. */
@Component({
  selector: 'help-template-component',
  template: `
    <section class="card">
      <h2 class="section-title">{{ template.heading }}</h2>
      <p class="muted">操作步骤：</p>
      @for (block of template.blocks; track $index) {
        @if (typeof block === 'string') {
          <p>{{ block }}</p>
        } @else {
          <!-- The sizes keep its place until it has loaded. -->
          <img [src]="block.src" [alt]="block.alt" [width]="width" [height]="block.height" />
        }
      }
    </section>
  `,
  styles: `
    /* Where there are several ways, each stands by itself. */
    p {
      white-space: pre-line;
    }
    img {
      display: block;
      width: 100%;
      margin: var(--gap) 0;
      border: 1px solid var(--line);
      border-radius: var(--radius-small);
    }
  `,
})
export class HelpTemplateComponent {
  @Input({ required: true }) template!: HelpTemplate;
  /**
   * An Angular template reaches members of its class but not imported constants, hence this field
   * for the 390.
   */
  readonly width = PICTURE_WIDTH;
}
