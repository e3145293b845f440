import { Component, Input } from '@angular/core';
import gift from '@icons/gift-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { BenefitType, type UserMemberBenefit } from '../vouchers';

/**
 * A card of the user: a voucher with its sum, or what is exchanged by its code; in the class `grey` where it cannot be used.
 * What stands inside stands at its end.
 */
@Component({
  selector: 'member-card',
  imports: [AppSharedModule],
  templateUrl: './member-card.component.html',
  styleUrl: './member-card.component.css',
})
export class MemberCardComponent {
  readonly icon = gift;

  @Input({ required: true }) card!: UserMemberBenefit;
  /** For an order, which takes nothing but vouchers. */
  @Input() isOffered = false;

  get isVoucher(): boolean {
    return this.isOffered || Number(this.card.type) === BenefitType.Voucher;
  }
}
