import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import type { RequestDescription } from '@core/http/server-reply';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { leavePage } from '@core/navigation/testing/page-life';
import { ModalUtils } from '@core/overlays/modal-utils';
import { StateService } from '@core/state/state.service';
import { ownRecordState } from '@shared/health-record/health-record-page-state';
import { Subject } from 'rxjs';
import { HealthRecordOverviewPage } from './health-record-overview.page';

describe('the overview of a record', () => {
  let requests: (RequestDescription & { reply: (data: object) => void })[];
  let answerOfOpenedPage: unknown;
  let fixture: ComponentFixture<HealthRecordOverviewPage>;
  const appNavCtrl = {
    getParams: () => ({ healthRecordPageState: ownRecordState(1001) }),
    push: async () => ({ result: Promise.resolve(answerOfOpenedPage) }),
    startModule: async () => ({ result: Promise.resolve(undefined) }),
    pop: vi.fn(),
  };
  const modalUtils = { openDialog: vi.fn() };
  const httpClientZelkorin = {
    request: (request: RequestDescription) => {
      const replies = new Subject<object>();
      const reply = (data: object) => {
        replies.next({ httpCode: 200, data });
        replies.complete();
      };
      requests.push({ ...request, reply });
      return replies;
    },
  };

  function openPage() {
    requests = [];
    appNavCtrl.pop.mockReset();
    modalUtils.openDialog.mockReset();
    TestBed.configureTestingModule({
      providers: [
        { provide: AppNavController, useValue: appNavCtrl },
        { provide: ModalUtils, useValue: modalUtils },
        { provide: HttpClientZelkorin, useValue: httpClientZelkorin },
      ],
    });
    TestBed.overrideComponent(HealthRecordOverviewPage, { set: { template: '', imports: [] } });
    fixture = TestBed.createComponent(HealthRecordOverviewPage);
    return fixture.componentInstance;
  }
  const latest = (url: string) => requests.filter((request) => request.url.endsWith(url)).at(-1)!;

  it('asks for the chosen concern on every entry, until it shows another person', async () => {
    const page = openPage();
    const askedFor = () => {
      page.ionViewDidEnter();
      return latest('concernTypeModuleElementPage').params;
    };
    expect(askedFor()).toEqual({ healthRecordUserId: 1001, concernTypeModuleId: undefined });

    answerOfOpenedPage = { id: 3 };
    await page.navToDisplayModuleList();
    expect(askedFor()).toEqual({ healthRecordUserId: 1001, concernTypeModuleId: 3 });
    answerOfOpenedPage = undefined;
    await page.navToDisplayModuleList();
    expect(askedFor()).toEqual({ healthRecordUserId: 1001, concernTypeModuleId: 3 });

    const loaded = page.person.refresh();
    latest('getUserInfo').reply({ recMain: { name: '周建国' } });
    await loaded;
    TestBed.inject(StateService).updateState(userDetailInfoState.stateName, { userId: 1002 });
    await page.switchAccount();
    expect(page.person.value).toBeUndefined();
    expect(askedFor()).toEqual({ healthRecordUserId: 1002, concernTypeModuleId: undefined });
    expect(page.healthRecordPageState).toEqual(ownRecordState(1002));
  });

  it.each([
    { title: 'is on file', onFile: true, asks: false, closes: false },
    { title: 'is given', closedWith: { hasVerification: true }, asks: true, closes: false },
    { title: 'is not given', asks: true, closes: true },
    { title: 'is asked for too late', leftBeforeReply: true, asks: false, closes: false },
    { title: 'is not given, but the page is gone', leftBeforeAnswer: true, asks: true, closes: false },
  ])('when the identity $title', async ({ onFile, closedWith, leftBeforeReply, leftBeforeAnswer, asks, closes }) => {
    const page = openPage();
    modalUtils.openDialog.mockImplementation(async () => {
      await Promise.resolve();
      if (leftBeforeAnswer) await leavePage(fixture);
      return closedWith;
    });

    const check = page.completeBasicInformation();
    if (leftBeforeReply) await leavePage(fixture);
    latest('userInfoVerification').reply({ result: onFile });
    await check;
    expect(modalUtils.openDialog).toHaveBeenCalledTimes(asks ? 1 : 0);
    expect(appNavCtrl.pop).toHaveBeenCalledTimes(closes ? 1 : 0);
  });
});
