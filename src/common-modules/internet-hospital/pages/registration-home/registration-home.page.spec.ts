import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { RequestFailure } from '@core/http/server-reply';
import { LoginState, loginState } from '@core/login/login-state';
import { StateService } from '@core/state/state.service';
import { type Opened, setStage } from '@core/testing/stage';
import { TestBed } from '@angular/core/testing';
import { throwError } from 'rxjs';
import { RegistrationHomePage } from './registration-home.page';

const editor = 'internet-hospital/update-medical-card-holder';
const cardholders = strEncode(JSON.stringify([{ id: 7 }, { id: 8 }]), ...settings.signatureKeys);
const fails = () => throwError(() => new RequestFailure());

it.each<[string, unknown, LoginState, Opened[]]>([
  ['the first cardholder', cardholders, LoginState.LoggedIn, [[editor, { holderId: 7 }]]],
  ['a new one where nobody answers', fails, LoginState.LoggedIn, [[editor]]],
  ['none where the session was lost', fails, LoginState.NotLoggedIn, []],
])('opens %s', async (_case, reply, state, opened) => {
  const stage = setStage(RegistrationHomePage, { replies: { 'recMedicalCardholder/read/list': reply } });
  TestBed.inject(StateService).updateState(loginState.stateName, { state });
  await stage.tap('就诊信息');
  expect([stage.opened, stage.told]).toEqual([opened, []]);
});
