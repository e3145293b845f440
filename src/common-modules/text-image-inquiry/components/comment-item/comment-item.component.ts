/*
 * Shows one rating of a doctor as a list row: the picture, a fixed anonymous name, five stars, the
 * time and the text. The template draws nothing until `item` is set. A star is lit while its place
 * is not above `starNum`, so 3 lights places 1 to 3, and the unary plus lets the number come as
 * text too. The stars are hidden from screen readers, which get one label for the row of them
 * instead.
 */
import { Component, Input } from '@angular/core';
import star from '@icons/star.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { DoctorComment } from '../../inquiry';

/** What a patient says about a doctor. Who it was stays hidden. */
@Component({
  selector: 'comment-item-component',
  imports: [AppSharedModule],
  template: `
    @if (item) {
      <ion-item>
        <ion-avatar slot="start"><img [src]="item.faceUrl" fallback="assets/imgs/userFace.png" alt="" /></ion-avatar>
        <ion-label>
          <div>
            <h3>匿名用户</h3>
            <span role="img" [attr.aria-label]="item.starNum + '星'">
              @for (place of [1, 2, 3, 4, 5]; track place) {
                <ion-icon [icon]="star" [class.lit]="place <= +item.starNum" aria-hidden="true" />
              }
            </span>
          </div>
          <p>{{ item.time }}</p>
          <span class="content">{{ item.content }}</span>
        </ion-label>
      </ion-item>
    }
  `,
  styles: `
    ion-avatar {
      align-self: flex-start;
    }
    ion-label > div {
      display: flex;
      flex-wrap: wrap;
      gap: 0 var(--gap);
      justify-content: space-between;
    }
    ion-icon {
      color: var(--line);
    }
    ion-icon.lit {
      color: var(--hue-amber);
    }
    ion-label > p {
      margin-bottom: 4px;
    }
    .content {
      white-space: pre-line;
    }
  `,
})
export class CommentItemComponent {
  /**
   * Optional, so the template checks for it before it reads any field.
   */
  @Input() item?: DoctorComment;

  /**
   * The template reaches only members of the class, so the imported icon is held here.
   */
  readonly star = star;
}
