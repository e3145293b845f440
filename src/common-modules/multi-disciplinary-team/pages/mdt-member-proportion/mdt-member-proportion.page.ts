/*
 * Lets the user step each doctor's weight by a tenth and saves all weights in one request. The
 * steps change local copies, save() checks those and sends them, and the page closes only when the
 * server has accepted them.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import remove from '@icons/remove.svg';
import { MdtDoctorRowComponent } from '../../components/mdt-doctor-row/mdt-doctor-row.component';
import type { MdtGroupDoctor } from '../../mdt-team';
import { MdtServerApis } from '../../mdt.server';

/** The weights by which the doctors of a team share its fees. */
@Component({
  selector: 'mdt-member-proportion.page',
  imports: [AppSharedModule, MdtDoctorRowComponent],
  templateUrl: './mdt-member-proportion.page.html',
  styleUrl: './mdt-member-proportion.page.css',
})
export class MdtMemberProportionPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly formChecks = inject(FormChecks);
  private readonly mdtServerApis = inject(MdtServerApis);
  private readonly underLoading = underLoading();
  readonly remove = remove;

  /** Copies: the team's page knows nothing of weights that were not saved. */
  readonly items = this.appNavCtrl
    .getParams<'multi-disciplinary-team/mdt-member-proportion'>()!
    .items.map((item) => ({ ...item }));

  /**
   * A weight of 0.2 becomes (10 * 0.2 + 1) / 10 = 0.3. Text is converted first, and a missing
   * weight counts as 0, so its first step gives 0.1.
   */
  addProportion(member: MdtGroupDoctor): void {
    member.proportion = stepped(member, 1);
  }

  minusProportion(member: MdtGroupDoctor): void {
    member.proportion = Math.max(0, stepped(member, -1));
  }

  async save(): Promise<void> {
    // These numbers serve the checks only. A missing weight passes as 0, and text that is no
    // number fails the first check, because NaN >= 0 is false. For 1.33, rounding gives 13 / 10 =
    // 1.3, which differs, so the second check fails.
    const weights = this.items.map(({ proportion }) => Number(proportion ?? 0));
    const isRight = this.formChecks.pass([
      [weights.every((weight) => weight >= 0), '比例值不能小于0'],
      [weights.every((weight) => Math.round(weight * 10) / 10 === weight), '比例值最多为小数点后一位'],
    ]);
    if (!isRight) return;
    // One object for each doctor, keyed by his user id. The weight goes out as it is held, and a
    // missing one as null, not as 0.
    const doctorList = this.items.map(({ userId, proportion }) => ({ [userId]: proportion ?? null }));
    // The first doctor's team stands for all, so the page needs at least one doctor.
    const shares = { doctorList, mdtGroupId: this.items[0]!.mdtGroupId };
    const saved = await this.underLoading(() => this.mdtServerApis.updateProportion(shares), {
      success: '保存成功',
      failure: '服务器出错啦~~~',
      onlySets: true,
    });
    if (saved) this.appNavCtrl.pop();
  }
}

/** Counted in tenths, since 0.2 and 0.1 make 0.30000000000000004. */
const stepped = ({ proportion }: MdtGroupDoctor, tenths: number) => (10 * Number(proportion ?? 0) + tenths) / 10;
