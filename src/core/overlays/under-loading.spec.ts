import { type ComponentFixture, TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { leavePage, pageWith } from '@core/navigation/testing/page-life';
import { LoadingController } from '@ionic/angular/loading-controller';
import { NEVER, of, throwError } from 'rxjs';
import { ToastUtils } from './toast-utils';
import { type UnderLoading, underLoading } from './under-loading';

describe('underLoading', () => {
  /** What has happened to the overlay, and what the user was told. */
  let seen: string[];
  let page: ComponentFixture<{ has: UnderLoading }>;
  let run: UnderLoading;
  const turn = () => new Promise((resolve) => setTimeout(resolve));

  beforeEach(() => {
    seen = [];
    vi.spyOn(console, 'warn').mockReturnValue();
    const overlay = {
      present: async () => seen.push('shown'),
      // As the framework does: what is not shown cannot be closed.
      dismiss: async () => seen.includes('shown') && seen.push('closed'),
      remove: () => seen.push('removed'),
    };
    TestBed.configureTestingModule({
      providers: [
        { provide: LoadingController, useValue: { create: () => turn().then(() => overlay) } },
        { provide: ToastUtils, useValue: { showToast: async (text: string) => seen.push(text) } },
      ],
    });
    page = pageWith(underLoading);
    run = page.componentInstance.has;
  });

  // An overlay may still be on its way.
  afterEach(turn);

  it('runs one call at a time, until the page is left', async () => {
    const second = vi.fn(() => of(2));
    const first = run(() => NEVER);
    expect(await run(second)).toBeUndefined();
    await turn();
    await leavePage(page);
    expect(await first).toBeUndefined();
    expect(second).not.toHaveBeenCalled();
    expect(await run(second)).toBe(2);
    expect(seen.slice(0, 2)).toEqual(['shown', 'closed']);
  });

  it('leaves no overlay behind when the reply comes first', async () => {
    expect(await run(() => of(1))).toBe(1);
    await turn();
    expect(seen).toEqual(['removed']);
  });

  const failure = '保存失败';
  it.each([
    [
      'the reason that the request client has told',
      () => throwError(() => new RequestFailure({ httpCode: 500, msg: '不行' })),
      [],
    ],
    ['a lost connection', () => throwError(() => new RequestFailure()), [failure]],
    [
      'a fault of the page',
      () => {
        throw new Error();
      },
      [failure],
    ],
  ])('tells the user once: %s', async (_title, work, told) => {
    expect(await run(work, { failure })).toBeUndefined();
    expect(seen.filter((text) => text === failure)).toEqual(told);
    expect(await run(() => of('again'))).toBe('again');
  });
});
