/*
 * Takes in the feedback users write to customer service and answers it with a fixed reply for its
 * type. The records lie in one list per world, seeded with feedback that has been answered. A new
 * record goes in untreated, and a timer later turns that same object into a treated one. The list
 * and the detail both read through `own`, so callers reach their own feedback and nobody else's.
 */
import {
  type FeedbackDetail,
  type FeedbackRecord,
  FeedbackState,
} from '../../src/common-modules/my-info/modules/support/feedback-record';
import type { FeedbackRecordServer } from '../../src/common-modules/my-info/modules/support/feedback-record.server';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { daysAgo, now } from '../framework/days';
import { type Call, Refusal, answersFor, findOrRefuse, operation, pageOf } from '../framework/operation';
import { worldPart } from '../framework/world';

const answer = answersFor<FeedbackRecordServer>();

type KeptFeedback = FeedbackRecord & FeedbackDetail & { userId: number };

/** How long customer service takes. */
const ANSWERED_AFTER = 4000;

/** What users write about, each with what customer service answers. */
const answers: Record<string, string> = {
  功能异常:
    '您好，问题已转交技术人员核实。请先将应用更新到最新版本再试，如仍有异常，我们会按您留下的联系方式与您联系。',
  健康档案: '您好，化验单识别有误时，可以在健康档案中打开该报告，点“编辑”修改。我们也已记录您反馈的情况。',
  支付与退款: '您好，退款会在1~3个工作日内原路退回。如逾期未到账，请再次联系我们并附上订单截图。',
  账号与登录: '您好，请在登录页用短信验证码登录，登录后可以在“设置”中重新设置密码。',
  产品建议: '感谢您的建议，我们已转交产品部门，会在后续版本中认真考虑。',
  其他: '您好，您反馈的问题我们已经收到并处理，感谢您的支持。',
};

/** The latest first. */
const feedback = worldPart((): KeptFeedback[] => [
  {
    id: 3,
    userId: 2001,
    type: '功能异常',
    feedbackContent: '社区里发送的群消息，有两位患者说没有收到提醒。',
    updateTime: `${daysAgo(5)} 09:18:00`,
    state: FeedbackState.Treated,
    reply: answers['功能异常'],
  },
  {
    id: 2,
    userId: 1001,
    type: '健康档案',
    feedbackContent: '上传的肾功能化验单，肌酐的单位识别成了mg/dL，应该是μmol/L，请问怎么修改？',
    picUrl_: ['/api/i/health-record/lab-sheet.svg'],
    updateTime: `${daysAgo(12)} 10:42:00`,
    state: FeedbackState.Treated,
    reply: answers['健康档案'],
  },
  {
    id: 1,
    userId: 1001,
    type: '产品建议',
    feedbackContent: '希望用药提醒的字体可以再大一些。',
    updateTime: `${daysAgo(47)} 16:05:00`,
    state: FeedbackState.Treated,
    reply: answers['产品建议'],
  },
]);

/**
 * Filtering keeps the order of the list, latest first. The detail searches this result too, so the
 * id of another user's feedback is refused just like an id that does not exist.
 */
const own = ({ world, account }: Call) => feedback(world).filter(({ userId }) => userId === account.userId);

export const customerServiceOperations = [
  operation('PUT', 'm', 'feedbackRecord/read/findFeedbackTypeList', () => ({
    type: Object.keys(answers).map((title) => ({ title })),
  })),

  answer('feedbackRecord', 'POST', 'm', 'feedbackRecord', (form, { world, account }) => {
    const { type, feedbackContent, picUrl } = form;
    // A type without an entry in `answers` is refused here, because the timer below would have no
    // reply to give for it.
    if (!answers[type] || !feedbackContent) throw new Refusal('请填写完整的反馈内容');
    // `picUrl` is one text with commas: "a.svg,b.svg" becomes two pictures. The check for an empty
    // text matters, since splitting "" would give one empty picture instead of none.
    const record: KeptFeedback = {
      id: world.newId(),
      userId: account.userId,
      type,
      feedbackContent,
      picUrl_: picUrl ? picUrl.split(',') : [],
      updateTime: now(),
      state: FeedbackState.Untreated,
    };
    // Added at the front, because the pages are cut from the list as it stands, without sorting.
    feedback(world).unshift(record);
    // Changes the stored object in place, so the reply shows at the next look at the list or the
    // detail. The time becomes that of the answer.
    const reply = () =>
      Object.assign(record, { state: FeedbackState.Treated, reply: answers[type], updateTime: now() });
    // With `unref` a waiting answer does not keep the Node process running; if the process ends
    // first, the reply is never given.
    setTimeout(reply, ANSWERED_AFTER).unref();
  }),

  operation<PageRequest>('PUT', 'm', 'feedbackRecord/read/list', (page, call) => ({
    records: pageOf(own(call), page),
  })),

  answer('feedbackRecordDetail', 'PUT', 'm', 'feedbackRecord/read/detail', ({ id }, call) =>
    findOrRefuse(own(call), { id }, '该反馈不存在'),
  ),
];
