/*
 * Takes the root service through one run of writes and reads, in which each block starts empty
 * because the last reading before it has wiped every value.
 */
import { TestBed } from '@angular/core/testing';
import { Session } from '@core/login/session';
import { RouterParamService } from './router-param.service';

it('RouterParamService forgets every value with the first reading, and for another user', () => {
  const service = TestBed.inject(RouterParamService);
  service.setParam({ x: 1 }, 'one');
  service.setParam({ y: 2 }, 'two');
  // Nothing was set without a key, so this gives null, yet it forgets 'one' too.
  expect(service.getParam()).toBeNull();
  expect(service.getParam('one')).toBeNull();

  service.setParam(0);
  service.setParam({ x: 1 }, 'one');
  expect(service.getParam('one')).toEqual({ x: 1 });
  expect(service.getParam()).toBeNull();

  service.setParam(0, '');
  expect(service.getParam()).toBe(0);

  service.setParam(0);
  TestBed.inject(Session).changeOwner();
  expect(service.getParam()).toBeNull();
});
