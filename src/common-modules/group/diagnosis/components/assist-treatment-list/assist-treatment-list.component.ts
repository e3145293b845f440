/*
 * Takes one treatment step with its patient and reports taps to the parent through a single
 * output. What was tapped is told by the `name` of the event, and `item` carries what belongs to
 * it.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { IonIcon } from '@ionic/angular/ion-icon';
import medicalOutline from '@icons/medical-outline.svg';
import { NgTemplateOutlet } from '@angular/common';
import { IconButtonComponent } from '@shared/components/icon-button/icon-button.component';
import type { KeywordLinkItem } from '@shared/keyword-links/knowledge-pages';
import type { ConditionTarget, TreatmentMode, TreatmentStep } from '../../treatment-step';
import { ExplainButtonComponent } from '../explain-button/explain-button.component';

/**
 * A union told apart by `name`: once a parent has checked it, TypeScript knows which type `item`
 * has.
 */
export type TreatmentTap =
  | { name: 'selectListSelected'; item: { id: Id; name: string } }
  | { name: 'dataListSelected'; item: TreatmentMode }
  | { name: 'indexSelected'; item: KeywordLinkItem };

/** A step of a treatment plan. */
@Component({
  selector: 'assist-treatment-list-component',
  imports: [ExplainButtonComponent, IonIcon, IconButtonComponent, NgTemplateOutlet],
  templateUrl: './assist-treatment-list.component.html',
  styleUrls: ['./assist-treatment-list.component.css'],
})
export class AssistTreatmentListComponent {
  readonly icons = { medicalOutline };

  @Input() data?: TreatmentStep;
  @Input() patientUserId?: Id;
  @Output() readonly childEvent = new EventEmitter<TreatmentTap>();

  /**
   * Recasts the target as a keyword link: id 7 with the name "LDL" goes out as show_id 7, show_msg
   * "LDL" and type 'index'.
   */
  indexSelected({ conditionTargetId, conditionTargetName }: ConditionTarget): void {
    const item = { show_id: conditionTargetId, show_msg: conditionTargetName, type: 'index' };
    this.childEvent.emit({ name: 'indexSelected', item });
  }
}
