/*
 * Enters the admin page with a canned community record and checks which action buttons appear and
 * whether the settings button is there. The cases vary the user's identity, the kind of community
 * and the organisation, since all three decide what is offered.
 */
import { ActivatedRoute } from '@angular/router';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { OrgId } from '@core/state/org-info';
import { readText, setStage } from '@core/testing/stage';
import { CircleType } from '@shared/conversation/conversation';
import { CircleIdentity } from '../../community';
import { GroupAdminViewerPage } from './group-admin-viewer.page';

const ownerActions = ['邀请患者加入', '问答分配模式设置', '邀请嘉宾医生', '嘉宾管理'];

// Each row gives the title, the fields laid over the base record, the organisation, whether
// settings can be opened, and the exact button texts. A room's owner, and an owner in the
// organisation without fees, have no actions but keep the settings.
it.each<[string, object, OrgId, boolean, string[]]>([
  ['the owner', { identity: CircleIdentity.Owner }, OrgId.Civoran, true, ownerActions],
  ['a guest', { identity: CircleIdentity.Guest }, OrgId.Civoran, false, ['邀请患者加入']],
  ['a room’s owner', { identity: 1, circleType: CircleType.InquiryRoom }, OrgId.Civoran, true, []],
  ['an owner in the organisation without fees', { identity: 1 }, OrgId.Dorvitsa, true, []],
])('%s sees what there is to do in the community', async (_title, circle, orgId, setsUp, actions) => {
  localStorage.setItem('zelkorin_client-org-info', JSON.stringify({ value: { orgId } }));
  const stage = setStage(GroupAdminViewerPage, {
    replies: { 'circle/getCircleDetail': { expertCircleId: 501, name: '肾友之家', ...circle } },
    providers: [
      { provide: ActivatedRoute, useValue: { snapshot: { params: { expertCircleId: '501' } } } },
      { provide: PopoverUtils, useValue: {} },
    ],
  });
  await stage.enter();
  // Cleared before the expectations, so a failing one leaves no organisation behind for the next
  // case.
  localStorage.clear();
  // The whole list is compared in order, so an additional or moved button fails the case too.
  expect([...stage.element.querySelectorAll('.actions > button')].map(readText)).toEqual(actions);
  expect(!!stage.element.querySelector('[aria-label=社区设置]')).toBe(setsUp);
});
