import type { Provider, Type } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import type { RequestDescription } from '@core/http/server-reply';
import { type UserDetailInfo, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { HistoryStack } from '@core/navigation/history-stack';
import { enterPage, leavePage } from '@core/navigation/testing/page-life';
import { WaysBack } from '@core/navigation/way-back';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ModalController } from '@core/overlays/modal-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import { LoadingController } from '@ionic/angular/loading-controller';
import { type Observable, isObservable, map, of } from 'rxjs';

/** An address of the app, or a web address, with the parameters it was opened with. */
export type Opened = [url: string, params?: object];

export interface Scene {
  /** What the page's opener passes. */
  params?: object;
  user?: UserDetailInfo;
  /**
   * What the platform answers, by path: the reply's `data`, or a function that gives it. A stream stands for a reply on
   * its way: a `Subject` holds it back, `throwError(() => new RequestFailure({ … }))` refuses. Any other path answers
   * without data.
   */
  replies?: Record<string, unknown>;
  /** What the pages that this one opens are closed with, by address. */
  answers?: Record<string, unknown>;
  /** How the user answers every question. */
  confirms?: boolean;
  providers?: Provider[];
}

/** Also where a spec has timers of its own. */
const wait = setTimeout;

const TAPPABLE = 'button, a, ion-button, ion-item, ion-item-option, [role=button]';

/**
 * Puts one page on the stage, with nothing behind it but what a spec says, and watches what it does:
 *
 *     const stage = setStage(AddressListPage, { replies: { 'address/list': [{ id: 7, name: '家' }] } });
 *     await stage.enter();
 *     await stage.tap('删除');
 *     expect(stage.sent('address/delete')).toEqual([{ id: 7 }]);
 */
export function setStage<T>(page: Type<T>, scene: Scene = {}): Stage<T> {
  return new Stage(page, scene);
}

export class Stage<T> {
  readonly fixture: ComponentFixture<T>;
  readonly page: T;
  readonly element: HTMLElement;
  readonly requests: RequestDescription[] = [];
  /** The pages that this one has opened. */
  readonly opened: Opened[] = [];
  /** The addresses of the open pages to which this one has returned. */
  readonly returnedTo: string[] = [];
  /** The values that the page was closed with. */
  readonly closedWith: unknown[] = [];
  /** The toasts and alerts that the user has seen. */
  readonly told: string[] = [];

  constructor(
    page: Type<T>,
    { params, user = {}, replies = {}, answers = {}, confirms = true, providers = [] }: Scene,
  ) {
    const request = (description: RequestDescription) => {
      this.requests.push(description);
      return replyOf(replies[description.url], description.params);
    };
    const open = async (url: string, passed?: object) => {
      this.opened.push(passed ? [url, passed] : [url]);
      return { result: Promise.resolve(answers[url]) };
    };
    const appNavCtrl = {
      getParams: () => params,
      push: open,
      startModule: open,
      replace: open,
      pop: (value?: unknown) => void this.closedWith.push(value),
      goBack: () => (TestBed.inject(WaysBack).of(this.element) ?? (() => this.closedWith.push(undefined)))(),
      back: (url: string) => void this.returnedTo.push(url),
      historyStack: new HistoryStack(),
    };
    const tell = async (text = '') => void this.told.push(text);
    const alertUtils = {
      showAlert: ({ message }: { message?: string }) => tell(message),
      confirm: async () => confirms,
    };
    const loading = { present: async () => undefined, dismiss: async () => true, remove: () => undefined };
    TestBed.configureTestingModule({
      providers: [
        { provide: HttpClientZelkorin, useValue: { request } },
        { provide: AppNavController, useValue: appNavCtrl },
        { provide: ToastUtils, useValue: { showToast: tell } },
        { provide: AlertUtils, useValue: alertUtils },
        { provide: LoadingController, useValue: { create: async () => loading } },
        { provide: ModalController, useValue: {} },
        ...providers,
      ],
    });
    TestBed.inject(StateService).updateState(userDetailInfoState.stateName, user);
    this.fixture = TestBed.createComponent(page);
    this.page = this.fixture.componentInstance;
    this.element = this.fixture.nativeElement as HTMLElement;
    this.fixture.detectChanges();
  }

  /** What the user reads, with single blanks. */
  get text(): string {
    this.fixture.detectChanges();
    return readText(this.element);
  }

  /** The parameters of the requests at a path, in their order. */
  sent(path: string): (object | undefined)[] {
    return this.requests.filter(({ url }) => url === path).map(({ params }) => params);
  }

  /** Brings the page to the screen, for the first time or again. */
  async enter(): Promise<void> {
    await enterPage(this.fixture);
    await this.settle();
  }

  async leave(): Promise<void> {
    await leavePage(this.fixture);
  }

  /** Taps the first control whose text or label contains these words. */
  async tap(words: string): Promise<void> {
    this.fixture.detectChanges();
    const controls = [...this.element.querySelectorAll<HTMLElement>(TAPPABLE)];
    const control = controls.find((item) => `${readText(item)} ${item.ariaLabel ?? ''}`.includes(words));
    if (!control) throw new Error(`There is nothing to tap that says "${words}".`);
    control.click();
    await this.settle();
  }

  /** The user wants to go back, by the arrow, a key or a swipe. */
  async goBack(): Promise<void> {
    TestBed.inject(AppNavController).goBack();
    await this.settle();
  }

  /** Waits for what the page has begun, except for replies that a spec holds back. */
  async settle(): Promise<void> {
    await this.fixture.whenStable();
    await new Promise((resolve) => wait(resolve));
    this.fixture.detectChanges();
  }
}

/** What a user reads there: single blanks, and no marks that only say where a line may break. */
export function readText(element: Element): string {
  return element
    .textContent!.replace(/\u200b/g, '')
    .replace(/\s+/g, ' ')
    .trim();
}

function replyOf(reply: unknown, params: object | undefined): Observable<object> {
  const data = typeof reply === 'function' ? (reply as (params?: object) => unknown)(params) : reply;
  const stream = isObservable(data) ? data : of(data);
  // The envelope says that the request has arrived, whatever has come of it.
  const envelope = { httpCode: 200, msg: '成功' };
  return stream.pipe(map((value) => (value === undefined ? envelope : { ...envelope, data: value })));
}
