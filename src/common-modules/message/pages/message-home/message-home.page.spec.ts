/*
 * Runs the message page against a server that refuses to mark anything as read, and checks that a
 * tap still leads on while the messages stay unread.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { MessageHomePage } from './message-home.page';

const message = (messageReminderId: number, questionType: number, more: object) => {
  return { messageReminderId, questionType, read: 2, createTime: '2026-12-01 08:00:00', ...more };
};
/**
 * Type 17 leads straight to a community, whereas 15 first asks the server. The bare `<` has to
 * survive as text, since the tap looks for the whole content.
 */
const resultList = [
  message(1, 17, { content: '血压<SBP 90则停药', circleId: 501 }),
  message(2, 15, { content: '申请', applyCircleId: 601 }),
];
const UPDATE = 'messageReminder/updateMessageRead';

it('opens a message that cannot be marked as read, and keeps it unread', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const replies = {
    'messageReminder/getMessageReminder': { resultList },
    [UPDATE]: throwError(() => new RequestFailure({ httpCode: 500, msg: '不行' })),
  };
  const stage = setStage(MessageHomePage, { replies });
  await stage.enter();
  const unread = () => stage.element.querySelectorAll('[aria-label="未读"]').length;
  await stage.tap('血压<SBP 90则停药');
  expect([stage.opened, stage.sent(UPDATE), unread()]).toEqual([[['group/group-viewer/501/patient']], [{ id: 1 }], 2]);
  // An application that the server knows no more leads nowhere.
  await stage.tap('申请');
  // One told text for two taps: the refused marking itself is not reported.
  expect([stage.opened.length, stage.told]).toEqual([1, ['获取详情失败']]);
});
