import { Component, Input, forwardRef, inject } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { ModalUtils } from '@core/overlays/modal-utils';
import { FamilyTreeComponent } from './family-tree.component';
import { FAMILY_TREE, type RelationNode, TRANSPLANTATION, familyTreeList, transplantationList } from './relation-trees';

/** A form field for a kinship relation; its value is the relation's name. */
@Component({
  selector: 'family-relation-picker-component',
  templateUrl: './family-relation-picker.component.html',
  styleUrl: './family-relation-picker.component.css',
  providers: [
    { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => FamilyRelationPickerComponent), multi: true },
  ],
})
export class FamilyRelationPickerComponent implements ControlValueAccessor {
  private readonly modalUtils = inject(ModalUtils);

  /** What is asked for. A tap on it opens the choice, too. */
  @Input() label = '';
  /** `TRANSPLANTATION` offers donors and recipients; anything else the whole family. */
  @Input() relationType: string = FAMILY_TREE;

  value = '';

  private onChange: (value: string) => void = () => undefined;

  writeValue(value: string | null): void {
    this.value = value ?? '';
  }

  registerOnChange(callback: (value: string) => void): void {
    this.onChange = callback;
  }

  /** The field never reports a touch. */
  registerOnTouched(): void {}

  async showModal(): Promise<void> {
    const nodes = this.relationType === TRANSPLANTATION ? transplantationList : familyTreeList;
    const relation = await this.modalUtils.openDialog<RelationNode>(FamilyTreeComponent, { nodes });
    if (!relation || relation.name === this.value) return;
    this.value = relation.name;
    this.onChange(this.value);
  }
}
