import { Component } from '@angular/core';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { NEVER, Subject, defer, of, throwError } from 'rxjs';
import { storedForm } from './stored-form';

describe('storedForm', () => {
  const onFile = new Subject<{ name: string | null; tags: string[]; other: number }>();
  let load: () => typeof onFile | undefined;

  @Component({ template: '' })
  class Editor {
    readonly address = storedForm({ name: '家', tags: [] as string[] }, () => load());
  }

  it('has no form, and saves nothing, before the stored record has come', async () => {
    load = () => onFile;
    const stage = setStage(Editor);
    const { page, closedWith } = stage;
    await Promise.resolve();
    const send = vi.fn(() => of(7));
    await page.address.save(send);
    expect([page.address.isReady, send.mock.calls.length]).toEqual([false, 0]);

    const record = { name: null, tags: ['公司'], other: 1 };
    onFile.next(record);
    await stage.settle();
    expect([page.address.isReady, page.address.isChanged]).toEqual([true, false]);
    page.address.form.tags.push('父母');
    expect([page.address.isChanged, record.tags]).toEqual([true, ['公司']]);
    await page.address.save(send);
    expect([send.mock.calls, closedWith]).toEqual([[[{ name: '家', tags: ['公司', '父母'] }]], [7]]);
  });

  it('stays open with what was filled in when the save fails or is on its way', async () => {
    load = () => undefined;
    vi.spyOn(console, 'warn').mockReturnValue();
    const { page, closedWith } = setStage(Editor);
    await Promise.resolve();
    page.address.form.name = '新';
    await page.address.save(() => throwError(() => new RequestFailure()));
    void page.address.save(() => NEVER);
    expect([closedWith, page.address.form.name, page.address.isChanged]).toEqual([[], '新', true]);
  });

  it.each<[string, object | null, boolean]>([
    ['is as it was', { drug: '他克莫司', dose: 2 }, true],
    ['is as filled in, since only the answer was lost', { drug: '他克莫司', dose: 3 }, true],
    ['was changed', { drug: '他克莫司', dose: 1 }, false],
    ['was deleted', null, false],
  ])('looks at a record that others write before it overwrites it: it %s', async (_title, now, isSent) => {
    const replies = [{ drug: '他克莫司', dose: 2 }, now, now];
    @Component({ template: '' })
    class SharedEditor {
      readonly dose = storedForm({ drug: '', dose: 0 }, () => defer(() => of(replies.shift()!)), { isShared: true });
    }
    const stage = setStage(SharedEditor);
    await stage.enter();
    const { dose } = stage.page;
    dose.form.dose = 3;
    const send = vi.fn(() => of('saved'));
    await dose.save(send);
    expect([send.mock.calls.length, stage.closedWith]).toEqual(isSent ? [1, ['saved']] : [0, []]);
    if (!isSent) expect([dose.isReady, dose.form]).toMatchObject([!!now, now ?? {}]);
  });
});
