import { Component, Input, forwardRef, inject } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { ModalController } from '@core/overlays/modal-controller';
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
  private readonly modalController = inject(ModalController);

  /** `TRANSPLANTATION` offers donors and recipients; anything else the whole family. */
  @Input() relationType: string = FAMILY_TREE;

  value = '';

  private onChange: (value: string) => void = () => undefined;
  private isOpen = false;

  writeValue(value: string | null): void {
    this.value = value ?? '';
  }

  registerOnChange(callback: (value: string) => void): void {
    this.onChange = callback;
  }

  /** The field never reports a touch. */
  registerOnTouched(): void {}

  async showModal(): Promise<void> {
    if (this.isOpen) return;
    this.isOpen = true;
    const nodes = this.relationType === TRANSPLANTATION ? transplantationList : familyTreeList;
    const modal = await this.modalController.create({ component: FamilyTreeComponent, componentProps: { nodes } });
    await modal.present();
    const { data } = await modal.onDidDismiss<RelationNode>();
    this.isOpen = false;
    if (!data || data.name === this.value) return;
    this.value = data.name;
    this.onChange(this.value);
  }
}
