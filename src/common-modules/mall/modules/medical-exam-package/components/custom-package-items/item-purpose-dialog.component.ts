import { Component, Input } from '@angular/core';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';
import { TextToHtmlPipe } from '@shared/text/text-to-html.pipe';

/** What an examination is good for. The text may hold markup, which an alert would show as it is written. */
@Component({
  selector: 'item-purpose-dialog',
  imports: [DialogCardComponent, TextToHtmlPipe],
  template: ` <dialog-card header="检查意义"><p [innerHTML]="description ?? '' | textToHtml"></p></dialog-card> `,
})
export class ItemPurposeDialogComponent {
  @Input() description?: string | null;
}
