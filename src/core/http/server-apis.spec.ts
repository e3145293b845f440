/*
 * Checks how each helper of `ServerApis` turns a reply into a value or a failure. A small subclass
 * makes the protected helpers callable, and each row names one of its operations, the reply and
 * the expected outcome. The client is replaced by one that answers at once, so neither interceptor
 * nor network takes part.
 */
import { TestBed } from '@angular/core/testing';
import { type Observable, of } from 'rxjs';
import { HttpClientZelkorin } from './http-client-zelkorin';
import { ServerApis } from './server-apis';
import { RequestFailure, isCodeZero, isNotRefused } from './server-reply';

class AddressServerApis extends ServerApis {
  detail = () => this.data<object>('POST', 'j', 'address/detail');
  detailOrRefusal = () => this.dataOrRefusal<object>('POST', 'j', 'address/detail');
  addresses = () => this.rows<number>('POST', 'j', 'address/list');
  addressesOrRefusal = () => this.rowsOrRefusal<number>('POST', 'j', 'address/list');
  save = () => this.outcome('PUT', 'j', 'address/save');
  /**
   * Here `code` decides instead of `success`: a reply with code 1 is refused even though it says
   * `success: true`.
   */
  saveByCode = () => this.outcome('PUT', 'j', 'address/save', {}, isCodeZero);
  saveUnlessRefused = () => this.outcome('PUT', 'j', 'address/save', {}, isNotRefused);
  /**
   * A refusal signed in `data` may take its reason from the envelope: `{ success: false }` beside
   * the msg `已满员` fails with that text.
   */
  saveOrMsg = () => this.outcomeOrMsg('PUT', 'j', 'address/save');
}

/**
 * The inherited client is a public field, so it has to be left out for each remaining key to be a
 * callable operation.
 */
type Operation = keyof Omit<AddressServerApis, 'httpClientZelkorin'>;

describe('what a server class gives of a reply', () => {
  it.each<[Operation, object, unknown]>([
    // Done, or found: whatever the envelope says.
    ['detail', { data: { id: 1 }, msg: '未查询到' }, { id: 1 }],
    ['addresses', { data: { list: [1, 2] } }, [1, 2]],
    ['addresses', { data: [1, 2] }, [1, 2]],
    ['save', { data: { success: true, id: 1 }, msg: '已取消排队' }, { success: true, id: 1 }],
    ['saveByCode', { data: { code: '0' } }, { code: '0' }],
    ['saveUnlessRefused', { data: { code: 1 } }, { code: 1 }],
    ['saveUnlessRefused', { msg: '登录完成' }, {}],
    // Nothing found, whatever the envelope says.
    ['detail', {}, null],
    ['detail', { data: null, msg: '您还没有选择计划' }, null],
    ['addresses', { msg: '未查询到持卡人信息' }, []],
    ['addresses', { data: { list: null }, msg: '无权查看' }, []],
    ['addressesOrRefusal', { data: { list: null } }, []],
    // Refused by the operation's own sign, for the reason in `data`.
    ['save', { data: { success: false, code: 0, msg: '已满员' }, msg: '成功' }, 'failure: 已满员'],
    ['save', { data: { success: false }, msg: '操作完成' }, 'failure: undefined'],
    ['saveByCode', { data: { code: 1, success: true, message: '已提交过申请' } }, 'failure: 已提交过申请'],
    ['saveByCode', { data: { code: null } }, 'failure: undefined'],
    ['saveUnlessRefused', { data: { code: -1, resultMsg: '已满员' } }, 'failure: 已满员'],
    // Refused for the reason in the envelope.
    ['save', { msg: '已满员' }, 'failure: 已满员'],
    ['save', { msg: '操作成功' }, 'failure: undefined'],
    ['saveOrMsg', { data: { success: false }, msg: '已满员' }, 'failure: 已满员'],
    ['detailOrRefusal', { data: null, msg: '请求成功', message: '该记录已删除' }, 'failure: 该记录已删除'],
    ['addressesOrRefusal', { msg: '无权查看' }, 'failure: 无权查看'],
  ])('%s: %o gives %o', (operation, reply, expected) => {
    // The row's fields are spread over a successful envelope, so refusals here come from `data` or
    // its absence, never from `httpCode`.
    const client = { request: () => of({ httpCode: 200, ...reply }) };
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: client }] });
    // The base class calls `inject` in a field initialiser, which works only inside an injection
    // context.
    const apis = TestBed.runInInjectionContext(() => new AddressServerApis());
    let result: unknown;
    (apis[operation]() as Observable<unknown>).subscribe({
      next: (value) => (result = value),
      error: (error: RequestFailure) => (result = `failure: ${error.reason}`),
    });
    // `of` emits during `subscribe`, so `result` is set by now without waiting.
    expect(result).toEqual(expected);
  });
});
