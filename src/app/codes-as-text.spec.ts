/*
 * Checks that pages find the right words for codes in server replies, whether these come as text
 * or as numbers. Each row gives a title, a page, the path it asks, the reply and what must then be
 * shown. One test body serves all rows: it stages the page with that reply, enters it and searches
 * the result.
 */
import type { Type } from '@angular/core';
import { ScheduleListPage } from '@common-modules/health-assistant/schedule/schedule.pages';
import { HealthRecordLiteHomePage } from '@common-modules/health-record/modules/health-record-lite/pages/health-record-lite-home/health-record-lite-home.page';
import { ImmunizationProgramListPage } from '@common-modules/health-record/modules/treatment/pages/immunization-program-list/immunization-program-list.page';
import { MessageHomePage } from '@common-modules/message/pages/message-home/message-home.page';
import { ProgressListPage } from '@common-modules/my-info/modules/support/pages/progress-list/progress-list.page';
import { RelativesAccountListPage } from '@common-modules/quarnel-vtq/pages/relatives-account-list/relatives-account-list.page';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { setStage } from '@core/testing/stage';

const schedule = { id: 1, type: 3, reminderContent: '复查', reminderSwitch: '1', detailList: [] };
/**
 * Code '4' must come out as 停用 at the end of the expected text.
 */
const stage = {
  id: 1,
  startTimeStr: '2026-12-01',
  variationType: '4',
  valueList: [{ drugName: '他克莫司', variationType: '4' }],
};
/**
 * As text '0' is truthy, unlike the number 0, so a plain truth test would misread it.
 */
const account = { userId: 1, name: '赵敏', accountType: '0', selected: true };
/**
 * Here '2' must be shown as unread.
 */
const message = { messageReminderId: 1, questionType: '15', read: '2', createTime: '2026-12-01 08:00:00' };

it.each<[string, Type<unknown>, string, unknown, string]>([
  [
    'a schedule that rings',
    ScheduleListPage,
    'treatmentRemind/read/otherRemindDetail',
    { remindSwitch: '1', remindList: [schedule] },
    '置为无效',
  ],
  [
    'a medicine that was stopped',
    ImmunizationProgramListPage,
    'healthRecords/getRecTreatmentList',
    [{ treatmentMainId: 7, isUnderway: '1', treatmentStage: '调整', treatmentList: [stage] }],
    '进行中2026-12-01他克莫司停用',
  ],
  [
    'what customer service has yet to do',
    ProgressListPage,
    'feedbackRecord/read/list',
    { records: [{ id: 1, type: '其他', state: '1' }] },
    '未处理',
  ],
  ['the main account', RelativesAccountListPage, 'subAccount/list', { code: 0, list: [account] }, '赵敏(主账号)'],
  [
    'an unread message',
    MessageHomePage,
    'messageReminder/getMessageReminder',
    { resultList: [message] },
    'aria-label="未读"',
  ],
  [
    'a treatment',
    HealthRecordLiteHomePage,
    'healthAppForPatient/recentUpdates',
    { list: [{ time: '2026-12-01', type: 5, detail: { id: 1, type: 2 } }] },
    '普通治疗',
  ],
])('knows %s by codes of the other kind', async (_title, page, path, reply, shown) => {
  const providers = [{ provide: PopoverUtils, useValue: {} }];
  // Hides the sample `stage` above, which the rows have already taken in.
  const stage = setStage(page, { replies: { [path]: reply }, providers });
  await stage.enter();
  // Searches both forms: the stopped medicine's words may run across several elements and join up
  // only in the text, while an `aria-label` is found only in the markup.
  expect(stage.text + stage.element.innerHTML).toContain(shown);
});
