import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { RequestFailure } from '@core/http/server-reply';
import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import { HealthCardDetailPage } from './health-card-detail.page';

const card = { id: 8, name: '周建国', gender: 1, virtualCardNum: 'EHC8' };
const cardReply = strEncode(JSON.stringify(card), ...settings.signatureKeys);
const detail = 'healthCard/read/detail';

describe('health card', () => {
  let dialogs: object[];
  const stageWith = (replies: Record<string, unknown>) => {
    dialogs = [];
    const openDialog = async (_component: unknown, params: object) => void dialogs.push(params);
    const providers = [{ provide: ModalUtils, useValue: { openDialog } }];
    return setStage(HealthCardDetailPage, { params: { cardId: 8 }, replies, providers });
  };

  it('shows after a failure and two impatient tries, the first of which is answered last', async () => {
    const failure = throwError(() => new RequestFailure());
    const tries = [new Subject<string>(), new Subject<string>()];
    const answers = [failure, ...tries];
    const stage = stageWith({ [detail]: () => answers.shift() });
    await stage.enter();
    expect(stage.text).toContain('获取健康卡信息失败');
    await stage.tap('刷新');
    await stage.tap('刷新');
    for (const answer of tries.reverse()) {
      answer.next(cardReply);
      await new Promise((resolve) => setTimeout(resolve));
    }
    expect(stage.text).toContain('周建国');
  });

  it('has not failed where another entry has replaced the first load', async () => {
    const answer = new Subject<string>();
    const stage = stageWith({ [detail]: answer });
    await stage.enter();
    await stage.enter();
    expect(stage.text).not.toContain('获取健康卡信息失败');
    answer.next(cardReply);
    await stage.settle();
    expect(stage.text).toContain('周建国');
  });

  it.each([
    ['a picture', { img: 'iVBORw0K' }, [{ qrCodeImg: 'iVBORw0K', qrCode: 'EHC8' }], []],
    ['no picture', {}, [], ['获取二维码失败']],
  ])('has a code to show only with %s', async (_case, picture, opened, told) => {
    const healthCard = { virtualCardNum: 'EHC8', ...picture };
    const stage = stageWith({
      [detail]: cardReply,
      'internetHospitalInterface/getHealthCardQrCode': { healthCard },
    });
    await stage.enter();
    await stage.tap('二维码');
    expect([dialogs, stage.told]).toEqual([opened, told]);
  });
});
