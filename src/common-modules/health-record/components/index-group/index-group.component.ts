/*
 * Puts projected content under a heading that is a button and reports the whole group when tapped.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import type { ExamTemplate } from '@shared/health-record/server/health-record.server';

/** The frame around one report template's indexes; nothing where there are none. */
@Component({
  selector: 'index-group-component',
  imports: [IonIcon],
  template: `
    @if (indexGroup?.indexList?.length) {
      <section class="card">
        <h3>
          <button type="button" (click)="groupSelect.emit(indexGroup)">
            {{ indexGroup!.examTemplateName }}
            <ion-icon name="chevron-forward" aria-hidden="true" />
          </button>
        </h3>
        <ng-content />
      </section>
    }
  `,
  styleUrl: './index-group.component.css',
})
export class IndexGroupComponent {
  /**
   * Where this is missing or its list is empty, heading and frame both disappear. The parent still
   * creates the projected content then; it is just not displayed.
   */
  @Input() indexGroup?: ExamTemplate;
  @Output() readonly groupSelect = new EventEmitter<ExamTemplate>();
}
