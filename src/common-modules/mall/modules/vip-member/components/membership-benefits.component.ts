import { Component, Input } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { BenefitType } from '../../../vouchers';
import type { MembershipBenefit } from '../vip-member.server';

/** What a membership brings: services, and vouchers for examinations. */
@Component({
  selector: 'membership-benefits',
  imports: [AppSharedModule],
  templateUrl: './membership-benefits.component.html',
  styleUrl: './membership-benefits.component.css',
})
export class MembershipBenefitsComponent {
  @Input({ required: true }) heading!: string;
  /** How many times a service can be used stands before its name. */
  @Input() countsFirst = false;

  /** Those of a type that is unknown here are left out. */
  @Input() set benefits(benefits: readonly MembershipBenefit[] | null | undefined) {
    this.shown = (benefits ?? []).filter(({ type }) => Number(type) in BenefitType);
  }

  shown: MembershipBenefit[] = [];

  isVoucher({ type }: MembershipBenefit): boolean {
    return Number(type) === BenefitType.Voucher;
  }

  isCounted({ type }: MembershipBenefit): boolean {
    return Number(type) === BenefitType.Counted;
  }
}
