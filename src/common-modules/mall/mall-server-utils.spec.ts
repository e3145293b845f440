/*
 * Checks how `MallServerUtils` tells a grant from a refusal. `answer` puts one `data` through
 * `find`, `list` and `change` over a stubbed HTTP client and returns the three outcomes in that
 * order. The HTTP code stays 200 throughout, so `data` alone decides.
 */
import { TestBed } from '@angular/core/testing';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { RequestFailure } from '@core/http/server-reply';
import { of } from 'rxjs';
import { MallServerUtils } from './mall-server-utils';

describe('what the mall answers', () => {
  const answer = (data: unknown) => {
    const request = () => of({ httpCode: 200, msg: '成功', data });
    const utils = TestBed.configureTestingModule({
      providers: [{ provide: HttpClientZelkorin, useValue: { request } }],
    }).inject(MallServerUtils);
    // Full by the time `answer` returns, because `of` emits synchronously; a stub that answered
    // later would leave it empty.
    const seen: unknown[] = [];
    const error = (failure: unknown) => seen.push(RequestFailure.of(failure).reason ?? 'failed');
    utils.find('x').subscribe({ next: (found) => seen.push(found), error });
    utils.list('x').subscribe({ next: (rows) => seen.push(rows), error });
    utils.change('x').subscribe({ next: () => seen.push('done'), error });
    return seen;
  };

  // An empty code passes since `Number(null)` is 0, even with a message beside it.
  it.each<[string, unknown, unknown]>([
    ['a code of 0', { code: 0, list: [1] }, [1]],
    ['0 as a text', { code: '0', list: [1] }, [1]],
    ['an empty code', { code: null, msg: '请稍候', list: [1] }, [1]],
    ['no code', { list: [1] }, [1]],
    ['no rows', { code: 0, list: null }, []],
  ])('%s is a success', (_name, data, rows) => expect(answer(data)).toEqual([data, rows, 'done']));

  // 'E7' becomes NaN, which is not 0, and so refuses like a number would.
  it.each<[string, object, string]>([
    ['a negative code', { code: -1, msg: '库存不足', list: [1] }, '库存不足'],
    ['a positive one without a reason', { code: 1 }, '服务器出错啦~~'],
    ['a word', { code: 'E7' }, '服务器出错啦~~'],
    ['a field without a name', { '': '', msg: '已下架' }, '已下架'],
  ])('%s is a refusal', (_name, data, reason) => expect(answer(data)).toEqual([reason, reason, reason]));

  // `find` hands the null on, while `list` and `change` fail on it in `required`, without a reason
  // to show.
  it('Nothing at all is neither an empty list nor a change', () =>
    expect(answer(null)).toEqual([null, 'failed', 'failed']));
});
