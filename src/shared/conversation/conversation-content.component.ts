import { Component, Input } from '@angular/core';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { TypedToHtmlPipe } from '@shared/text/typed-to-html.pipe';
import type { ConversationEntry } from './conversation';

/** The text and the pictures of an entry. Whoever may not see the pictures is told that there are some. */
@Component({
  selector: 'conversation-content-component',
  imports: [PictureViewerComponent, TypedToHtmlPipe],
  template: `
    @if (item) {
      @if (item.content) {
        <div [innerHTML]="item.content | typedToHtml"></div>
      }
      @if (item.imageList?.length) {
        @if (showContent) {
          <picture-viewer-component [srcList]="item.imageList" [style.grid-template-columns]="columns" />
        } @else {
          <small class="muted">
            由于涉及患者隐私，{{ item.type === 'question' ? '患者提问图片' : '医生图片回复' }}屏蔽
          </small>
        }
      }
    }
  `,
  styles: `
    div + * {
      margin-top: 8px;
    }
    small {
      display: block;
      font-size: var(--text-small);
    }
  `,
})
export class ConversationContentComponent {
  @Input() item?: ConversationEntry;
  @Input() showContent = false;
  @Input() roleType = 0;

  /** Its bubble is no wider than the pictures. */
  get columns(): string {
    return `repeat(${Math.min(3, this.item?.imageList?.length ?? 0)}, var(--side))`;
  }
}
