import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { RequestFailure } from '@core/http/server-reply';
import { type Opened, setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { RegistrationHomePage } from './registration-home.page';

const editor = 'internet-hospital/update-medical-card-holder';
const cardholders = strEncode(JSON.stringify([{ id: 7 }, { id: 8 }]), ...settings.signatureKeys);
const fails = () => throwError(() => new RequestFailure());

it.each<[string, unknown, Opened[], string[]]>([
  ['the first cardholder', cardholders, [[editor, { holderId: 7 }]], []],
  ['a new one where there is none', undefined, [[editor]], []],
  ['none where nobody answers: it would be a second one', fails, [], ['服务器出错啦~']],
])('opens %s', async (_case, reply, opened, told) => {
  const stage = setStage(RegistrationHomePage, { replies: { 'recMedicalCardholder/read/list': reply } });
  await stage.tap('就诊信息');
  expect([stage.opened, stage.told]).toEqual([opened, told]);
});
