/*
 * Tries out storedForm on small editor pages: when its form is ready, what it sends, and when it
 * holds back from overwriting a record or from leaving the page. The stage hands over the page and
 * closedWith, which gains an entry when the page closes, so the tests read from it whether a save
 * or a step back went through. The form calls its load in a microtask after the page is built, so
 * each test waits before it touches the form.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { wayBack } from '@core/navigation/way-back';
import { AlertUtils } from '@core/overlays/alert-utils';
import { setStage } from '@core/testing/stage';
import { NEVER, type Observable, Subject, defer, of, throwError } from 'rxjs';
import { storedForm } from './stored-form';

describe('storedForm', () => {
  const onFile = new Subject<{ name: string | null; tags: string[]; other: number }>();
  // Looked up when the form loads, not when Editor is declared, so a test can set it before its
  // stage.
  let load: () => typeof onFile | undefined;

  @Component({ template: '' })
  class Editor {
    readonly address = storedForm({ name: '家', tags: [] as string[] }, () => load());
  }

  it('has no form, and saves nothing, before the stored record has come', async () => {
    load = () => onFile;
    const stage = setStage(Editor);
    const { page, closedWith } = stage;
    // Lets the queued load begin, so the save below is refused because the record is still
    // awaited.
    await Promise.resolve();
    const send = vi.fn(() => of(7));
    await page.address.save(send);
    expect([page.address.isReady, send.mock.calls.length]).toEqual([false, 0]);

    // The null gives way to the '家' that the form begins with, and `other` is dropped, since only
    // the fields of the beginning are taken over.
    const record = { name: null, tags: ['公司'], other: 1 };
    onFile.next(record);
    await stage.settle();
    expect(page.address.isReady).toBe(true);
    // The form holds a clone, so this push must not reach the record.
    page.address.form.tags.push('父母');
    expect(record.tags).toEqual(['公司']);
    await page.address.save(send);
    expect([send.mock.calls, closedWith]).toEqual([[[{ name: '家', tags: ['公司', '父母'] }]], [7]]);
  });

  it('stays open with what was filled in when the save fails or is on its way', async () => {
    load = () => undefined;
    vi.spyOn(console, 'warn').mockReturnValue();
    const { page, closedWith } = setStage(Editor);
    // Without a load the form counts as new, but only after the microtask; a save before it would
    // send nothing.
    await Promise.resolve();
    page.address.form.name = '新';
    await page.address.save(() => throwError(() => new RequestFailure()));
    // Not awaited, because this save never ends.
    void page.address.save(() => NEVER);
    expect([closedWith, page.address.form.name]).toEqual([[], '新']);
  });

  it('asks before a step back takes away a long text, and no more once it is saved', async () => {
    const [stored, written, chosen] = ['原', '新', '选'].map((text) => text.repeat(20));
    @Component({ template: '' })
    class Editor {
      readonly address = storedForm({ name: '', area: '', tags: [stored] }, () => undefined, {
        unasked: ({ area }) => area,
      });
    }
    const stage = setStage(Editor);
    const { page, closedWith } = stage;
    await stage.settle();
    const confirm = vi.spyOn(TestBed.inject(AlertUtils), 'confirm').mockResolvedValue(false);
    await stage.goBack();
    expect([confirm.mock.calls.length, closedWith.length]).toEqual([0, 1]);
    // Still no question: the name has 19 characters, the area is exempt through `unasked`, and the
    // long tag was there from the beginning.
    Object.assign(page.address.form, { name: written.slice(1), area: chosen, tags: ['父母', stored] });
    await stage.goBack();
    expect([confirm.mock.calls.length, closedWith.length]).toEqual([0, 2]);
    // With 20 characters the page asks, and the refusal keeps it open: closedWith stays at 2.
    page.address.form.name = written;
    await stage.goBack();
    expect([confirm.mock.calls.length, closedWith.length]).toEqual([1, 2]);
    // Unlike save, submit leaves the page open, so only steps back are counted. It also makes the
    // present form the untouched one.
    await page.address.submit(() => of({}));
    await stage.goBack();
    expect([confirm.mock.calls.length, closedWith.length]).toEqual([1, 3]);
    page.address.form.name += written;
    confirm.mockResolvedValue(true);
    await stage.goBack();
    expect([confirm.mock.calls.length, closedWith.length]).toEqual([2, 4]);
  });

  it('leaves the question to a page that has one of its own', async () => {
    const leave = vi.fn();
    @Component({ template: '' })
    class AskingEditor extends Editor {
      constructor() {
        super();
        wayBack(leave);
      }
    }
    const stage = setStage(AskingEditor);
    await stage.settle();
    // These 20 characters would bring up the form's own question if the page had no wayBack.
    stage.page.address.form.name = '公司'.repeat(10);
    await stage.goBack();
    expect([leave.mock.calls.length, stage.closedWith]).toEqual([1, []]);
  });

  it.each<[string, object | null, boolean]>([
    ['is as it was', { drug: '他克莫司', dose: 2 }, true],
    ['is as filled in, since only the answer was lost', { drug: '他克莫司', dose: 3 }, true],
    ['does not come', new RequestFailure(), true],
    ['was changed', { drug: '他克莫司', dose: 1 }, false],
    ['was deleted', null, false],
  ])('looks at a record that others write before it overwrites it: it %s', async (_title, now, isSent) => {
    // The first reply fills the form, the second answers the look before the save, and the third
    // is loaded when that look finds another record. With defer, each subscription takes the next
    // reply, and a throw becomes an error of the observable.
    const replies = [{ drug: '他克莫司', dose: 2 }, now, now];
    const load = () => {
      const reply = replies.shift();
      if (reply instanceof RequestFailure) throw reply;
      return of(reply!);
    };
    @Component({ template: '' })
    class SharedEditor {
      readonly dose = storedForm({ drug: '', dose: 0 }, () => defer(load), { isShared: true });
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

  it('takes a dose that was corrected after a save without an answer, and asks nothing', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    let stored = { dose: 20 };
    @Component({ template: '' })
    class SharedEditor {
      readonly dose = storedForm({ dose: 0 }, () => of(stored), { isShared: true });
    }
    const stage = setStage(SharedEditor);
    await stage.enter();
    const confirm = vi.spyOn(TestBed.inject(AlertUtils), 'confirm');
    const { dose } = stage.page;
    // The record is written even if the answer then fails. It must be a copy: if it were the form
    // itself, typing 40 would change what is on file too.
    const save = (answer: Observable<unknown>) => dose.save((form) => ((stored = { ...form }), answer));
    dose.form.dose = 30;
    await save(throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 }))));
    dose.form.dose = 40;
    // On file is 30, neither the untouched 20 nor the present 40. It passes because it equals the
    // form as sent last.
    await save(of('saved'));
    expect([stored, stage.closedWith, confirm.mock.calls]).toEqual([{ dose: 40 }, ['saved'], []]);
  });
});
