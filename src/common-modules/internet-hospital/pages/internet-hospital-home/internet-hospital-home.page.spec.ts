import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { type Opened, setStage } from '@core/testing/stage';
import { HealthCardQrcodeComponent } from '../../components/health-card-qrcode/health-card-qrcode.component';
import { InternetHospitalHomePage } from './internet-hospital-home.page';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);

describe('health cards', () => {
  it.each<[string, unknown, Opened[], string[]]>([
    [
      'the first of several',
      encipher([{ id: 8 }, { id: 9 }]),
      [['internet-hospital/health-card-detail', { cardId: 8 }]],
      [],
    ],
    ['none', encipher([]), [['internet-hospital/apply-health-card']], []],
    ['no answer', undefined, [], ['获取电子健康卡信息失败']],
    ['an unreadable answer', 'FFFF', [], ['服务器出错啦']],
  ])('%s', async (_case, reply, opened, told) => {
    const stage = setStage(InternetHospitalHomePage, { replies: { 'healthCard/read/list': () => reply } });
    await stage.tap('电子健康卡');
    expect([stage.opened, stage.told]).toEqual([opened, told]);
  });

  it.each(['iVBORw0K', 'data:image/png;base64,iVBORw0K'])('shows the code that comes as %s', (qrCodeImg) => {
    const { picture } = Object.assign(new HealthCardQrcodeComponent(), { qrCodeImg });
    expect(picture).toBe('data:image/png;base64,iVBORw0K');
  });
});
