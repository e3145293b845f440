import { Component, EventEmitter, Input, Output } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { QuantityFieldComponent } from '@shared/forms/quantity-field.component';
import type { GoodsFormItem } from '../goods-form-item';

/** Goods that are about to be ordered: what they are, how many, how they come, and what the buyer wants to add. */
@Component({
  selector: 'goods-form-component',
  imports: [AppSharedModule, QuantityFieldComponent],
  templateUrl: './goods-form.component.html',
  styleUrl: './goods-form.component.css',
})
export class GoodsFormComponent {
  @Input({ required: true }) formItem!: GoodsFormItem;
  @Input() quantityEditable = false;
  @Output() readonly changeQuantity = new EventEmitter<void>();

  setQuantity(quantity: number): void {
    this.formItem.quantity = quantity;
    this.changeQuantity.emit();
  }
}
