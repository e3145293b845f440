/*
 * Lets the deletion of an address fail in two ways and checks whether the rest of the app is told
 * that the address is gone.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { AppEvents } from '@core/events/app-events';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { AddressReplacePage } from './address-replace.page';

// With status 0 no answer came, so the server may have deleted the address all the same. After a
// refusal it still exists, and a form may keep it.
it.each([
  ['without an answer', new RequestFailure({}, new HttpErrorResponse({ status: 0 })), true],
  ['that was refused', new RequestFailure({ httpCode: 500, msg: '系统繁忙' }), false],
])('has the gift’s form let go of an address after a deletion %s', async (_title, failure, isDropped) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const replies = { 'userReceivingAddress/unableAddress': () => throwError(() => failure) };
  const stage = setStage(AddressReplacePage, { params: { id: 7 }, replies });
  const told = vi.fn();
  TestBed.inject(AppEvents).subscribe('address:operating', told);
  await stage.page.delete();
  expect(told.mock.calls).toEqual(isDropped ? [[{ deleted: 7 }]] : []);
});
