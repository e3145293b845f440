/*
 * Checks the area and department pickers through what they draw and what they close with. `open`
 * stores a history, sets up the picker with prepared server replies and hands back readers for
 * both columns. The cases then tap entries by their text and compare the rows, or the values that
 * the dialog was closed with.
 */
import type { Type } from '@angular/core';
import { BaseLocalStorage } from '@core/state/local-storage';
import { setStage } from '@core/testing/stage';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { throwError } from 'rxjs';
import { PickerResult } from '../../inquiry';
import { ModalAreaListComponent, ModalDepartmentListComponent } from './filter-pickers';

/**
 * Ids of parents may be numbers or texts, as the rows below mix them: both have to find their
 * province.
 */
const area = (id: number, type: number, parentId: number | string, name: string) => ({ id, type, parentId, name });
/**
 * Three shapes of province: one with two cities, one with a single city, one with none. The entry
 * of type 3 must not turn up in either column.
 */
const areas = [
  area(1, 1, '', '云岭省'),
  area(2, 1, '', '京州市'),
  area(3, 1, '', '海外'),
  area(11, 2, '1', '南屏市'),
  area(21, 2, 2, '京州市区'),
  area(111, 3, 11, '云溪县'),
  area(12, 2, 1, '清源市'),
];
/**
 * One department has another below it, one stands alone. A `parentId` that is empty and one that
 * is absent both mean the top level.
 */
const tree = [
  { id: 5, name: '内科', parentId: '' },
  { id: 6, name: '肾内科', parentId: '5' },
  { id: 7, name: '儿科' },
];
const history = [{ id: 12, name: '清源市' }];

describe('the pickers with two levels', () => {
  // `closedWith` collects each value that the picker hands to `dismiss`, in order.
  function open(picker: Type<unknown>, replies: Record<string, unknown>, stored: unknown = null) {
    const closedWith: unknown[] = [];
    // Written at every opening, with null by default, so that no case sees the history of an
    // earlier one. It has to come before the stage is set, since the picker reads the history
    // once, in `ngOnInit`.
    new BaseLocalStorage().setItem('modal-area-list-history', stored);
    const stage = setStage(picker, {
      replies,
      providers: [{ provide: IonModalToken, useValue: { dismiss: (value: unknown) => closedWith.push(value) } }],
    });
    // Renders first, so that a reading shows the state after the latest tap.
    const read = (selector: string) => {
      stage.fixture.detectChanges();
      return [...stage.element.querySelectorAll(selector)].map((element) => element.textContent.trim());
    };
    return { stage, closedWith, left: () => read('.groups button'), right: () => read('ion-item') };
  }

  it('offer a province as a whole, unless it has one city, and no districts', async () => {
    const { stage, closedWith, left, right } = open(ModalAreaListComponent, { area: areas });
    await stage.settle();
    expect([left(), right()]).toEqual([
      ['云岭省', '京州市', '海外'],
      ['云岭省(全部)', '南屏市', '清源市'],
    ]);
    await stage.tap('京州市');
    // With a single city, that city stands for the whole province and no row for the province is
    // added.
    expect(right()).toEqual(['京州市区(全部)']);
    await stage.tap('海外');
    // Without cities the province itself is the only row.
    expect(right()).toEqual(['海外(全部)']);
    await stage.tap('海外(全部)');
    // A partial match, because the chosen row also carries `type`, `parentId` and `remark`.
    expect(closedWith).toMatchObject([{ confirm: PickerResult.Confirm, item: { id: 3, name: '海外' } }]);
  });

  it('offer a department as a whole, also when it stands alone', async () => {
    const { stage, left, right } = open(ModalDepartmentListComponent, { 'department/departmentTree': { tree } });
    await stage.settle();
    expect([left(), right()]).toEqual([
      ['内科', '儿科'],
      ['内科(全部)', '肾内科'],
    ]);
    await stage.tap('儿科');
    expect(right()).toEqual(['儿科(全部)']);
  });

  it('begin with former choices', async () => {
    const known = open(ModalAreaListComponent, { area: areas }, history);
    await known.stage.settle();
    // The history is the first group and therefore the one selected at the start.
    expect([known.left()[0], known.right()]).toEqual(['历史记录', ['清源市']]);
    await known.stage.tap('京州市');
    await known.stage.tap('历史记录');
    expect(known.right()).toEqual(['清源市']);
  });

  it('offer former choices also when the areas do not come', async () => {
    const { stage, closedWith, left, right } = open(
      ModalAreaListComponent,
      { area: throwError(() => new Error()) },
      history,
    );
    await stage.settle();
    // After a failure nothing is selected, so the history is listed on the left but its rows
    // appear only after a tap.
    expect([left(), right()]).toEqual([['历史记录'], []]);
    await stage.tap('历史记录');
    expect(right()).toEqual(['清源市']);
    await stage.tap('清空并完成');
    await stage.tap('取消');
    // Clearing closes with `Refuse`, cancelling with no value at all. The dialog here only
    // records, so both taps can follow each other in one case.
    expect(closedWith).toEqual([PickerResult.Refuse, undefined]);
  });
});
