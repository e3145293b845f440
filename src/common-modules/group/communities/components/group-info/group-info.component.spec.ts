/*
 * Renders the card once for each row of a table and compares its text with what has to be there
 * and what must not be. The rows vary the viewer, the organisation and the yearly fee, which
 * together decide about the introduction, the fee notes and the choice of the main doctor.
 */
import { TestBed } from '@angular/core/testing';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import { MembershipServer } from '../../membership.server';
import { GroupInfoComponent } from './group-info.component';

describe('the card of a community', () => {
  const notForSale = '该社区为付费社区，暂不能加入。';
  const noRefund = '原则上不予退款';

  it.each<[string, OrgId, Partial<GroupInfoComponent>, fee: number, shown: string[], missing: string[]]>([
    ['for a patient', OrgId.Civoran, { isRole: true }, 9, ['本智慧社区9元/年', noRefund], [notForSale, '设为主治']],
    ['for its owner', OrgId.Civoran, {}, 9, ['本智慧社区9元/年'], [noRefund]],
    ['for a member', OrgId.Civoran, { hiddenIntroduce: true }, 9, ['设为主治'], ['社区详情', '付费说明']],
    ['where nobody pays', OrgId.Dorvitsa, { isRole: true }, 9, ['社区详情', notForSale], ['付费说明', noRefund]],
    ['where nobody has to pay', OrgId.Dorvitsa, { isRole: true }, 0, ['社区详情'], ['付费说明', notForSale]],
    ['for a member where nobody pays', OrgId.Dorvitsa, { hiddenIntroduce: true }, 0, ['肾友之家'], ['设为主治']],
  ])('%s', (_title, orgId, inputs, feePerYear, shown, missing) => {
    TestBed.configureTestingModule({
      providers: [
        { provide: MembershipServer, useValue: {} },
        { provide: AppNavController, useValue: {} },
      ],
    });
    // Set before the component is created, so that its first rendering already knows the
    // organisation.
    TestBed.inject(StateService).updateState(orgInfoState.stateName, { orgId });
    const fixture = TestBed.createComponent(GroupInfoComponent);
    const circle = { expertCircleId: 501, name: '肾友之家', faceUrl: '', userId: 1, userName: '', introduce: '欢迎' };
    // The inputs are written straight to the instance, before the first change detection.
    Object.assign(fixture.componentInstance, inputs, { groupInfo: { ...circle, feePerYear } });
    fixture.detectChanges();
    // Without any whitespace, line breaks in the template can't split a phrase; the expected texts
    // must therefore hold none either.
    const text = fixture.nativeElement.textContent.replace(/\s+/g, '');
    // Comparing lists instead of booleans makes a failure name the very phrases that are absent.
    expect(shown.filter((part) => !text.includes(part))).toEqual([]);
    expect(missing.filter((part) => text.includes(part))).toEqual([]);
  });
});
