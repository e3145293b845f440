import { Component, Input } from '@angular/core';
import gift from '@icons/gift-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { BenefitType, type UserMemberBenefit } from '../vouchers';

/** A card of the user: a voucher with its sum, or what is exchanged by its code. What stands inside stands at its end. */
@Component({
  selector: 'member-card',
  imports: [AppSharedModule],
  templateUrl: './member-card.component.html',
  styleUrl: './member-card.component.css',
  host: { '[class.grey]': 'isOver || isUnusable' },
})
export class MemberCardComponent {
  readonly icon = gift;

  @Input({ required: true }) card!: UserMemberBenefit;
  /** Not for the order in question. */
  @Input() isUnusable = false;

  get isVoucher(): boolean {
    return Number(this.card.type) === BenefitType.Voucher;
  }

  get isOver(): boolean {
    return Number(this.card.state) === 2;
  }
}
