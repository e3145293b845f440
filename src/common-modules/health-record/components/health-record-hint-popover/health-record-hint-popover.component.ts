import { Component, Input } from '@angular/core';

/**
 * A few words of explanation, closed by a tap beside them:
 *
 *     this.popoverUtils.openPopover(HealthRecordHintPopover, {
 *       componentProps: { message },
 *       cssClass: 'health-record-hint-popover',
 *     });
 */
@Component({
  selector: 'health-record-hint-popover',
  template: '{{ message }}',
  styles: `
    :host {
      display: block;
      padding: var(--gap);
    }
  `,
})
export class HealthRecordHintPopover {
  @Input() message = '';
}
