import { TestBed } from '@angular/core/testing';
import { type Observable, of } from 'rxjs';
import { HttpClientZelkorin } from './http-client-zelkorin';
import { ServerApis } from './server-apis';
import { RequestFailure, isNotRefused } from './server-reply';

class AddressServerApis extends ServerApis {
  detail = () => this.data<object>('POST', 'j', 'address/detail');
  addresses = () => this.rows<number>('POST', 'j', 'address/list');
  save = () => this.outcome('PUT', 'j', 'address/save');
  saveUnlessRefused = () => this.outcome('PUT', 'j', 'address/save', {}, isNotRefused);
}

type Operation = keyof Omit<AddressServerApis, 'httpClientZelkorin'>;

describe('what a server class gives of a reply', () => {
  it.each<[Operation, object, unknown]>([
    ['detail', {}, null],
    ['detail', { data: { id: 1 } }, { id: 1 }],
    ['addresses', {}, []],
    ['addresses', { data: null }, []],
    ['addresses', { data: { list: null } }, []],
    ['addresses', { data: { list: [1, 2] } }, [1, 2]],
    ['addresses', { data: [1, 2] }, [1, 2]],
    ['save', { data: { success: true, id: 1 } }, { success: true, id: 1 }],
    ['save', { data: { code: '0' } }, { code: '0' }],
    ['save', { data: { code: 1, msg: '已满员' }, msg: '成功' }, 'failure: 已满员'],
    ['save', { data: { success: false }, msg: '已满员' }, 'failure: 已满员'],
    ['save', { data: { code: 1, msg: '已提交过申请' } }, 'failure: 已提交过申请'],
    ['save', { data: { code: null } }, 'failure: undefined'],
    ['save', { data: { code: 1 }, msg: '请求成功' }, 'failure: undefined'],
    ['save', {}, 'failure: undefined'],
    ['saveUnlessRefused', { data: { code: 1 } }, { code: 1 }],
    ['saveUnlessRefused', { data: { code: -1, resultMsg: '已满员' } }, 'failure: 已满员'],
    ['saveUnlessRefused', {}, {}],
    ['saveUnlessRefused', { msg: '已满员' }, 'failure: 已满员'],
    // Without data, the envelope's text is a reason, or none.
    ['detail', { msg: '您没有查看权限' }, 'failure: 您没有查看权限'],
    ['detail', { data: null, msg: '请求成功', message: '该记录已删除' }, 'failure: 该记录已删除'],
    ['addresses', { msg: '查询未成功' }, 'failure: 查询未成功'],
    ['addresses', { data: null, msg: '无权查看' }, 'failure: 无权查看'],
    ['addresses', { data: [], msg: '您没有查看权限' }, []],
    ['addresses', { data: { list: null }, msg: '您没有查看权限' }, []],
    ...[
      '成功',
      '请求成功',
      '查询成功！',
      'OK',
      'success',
      '暂无数据',
      '没有数据哦~',
      '无相关记录',
      '未查询到相关数据',
      '',
    ].map((msg): [Operation, object, unknown] => ['addresses', { data: null, msg }, []]),
  ])('%s: %o gives %o', (operation, reply, expected) => {
    const client = { request: () => of({ httpCode: 200, ...reply }) };
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: client }] });
    const apis = TestBed.runInInjectionContext(() => new AddressServerApis());
    let result: unknown;
    (apis[operation]() as Observable<unknown>).subscribe({
      next: (value) => (result = value),
      error: (error: RequestFailure) => (result = `failure: ${error.reason}`),
    });
    expect(result).toEqual(expected);
  });
});
