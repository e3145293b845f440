import { Component, Input } from '@angular/core';

/** Where the user stands on the way from the photograph to the interpretation: `<upload-steps [current]="2" />`. */
@Component({
  selector: 'upload-steps',
  template: `
    <ol>
      @for (name of names; track name) {
        <li [attr.aria-current]="current === $index + 1 ? 'step' : null">
          <span>{{ $index + 1 }}</span>
          {{ name }}
        </li>
      }
    </ol>
  `,
  styleUrl: './upload-steps.component.css',
})
export class UploadStepsComponent {
  /** A line may end at the blank without width. */
  readonly names = ['上传图片', '化验单识别', '化验单确认\u200b及解读'];

  /** From 1. */
  @Input({ required: true }) current!: number;
}
