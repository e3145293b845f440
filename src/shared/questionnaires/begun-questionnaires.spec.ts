/*
 * Follows one questionnaire through opening, answering, sending and a change of user. The loader
 * gives a fresh empty object each time, so an answer seen on opening again can only come from the
 * kept one.
 */
import { TestBed } from '@angular/core/testing';
import { Session } from '@core/login/session';
import { of } from 'rxjs';
import { BegunQuestionnaires } from './begun-questionnaires';

it('keeps answers until they are sent, and shows them to nobody else', () => {
  const begun = TestBed.inject(BegunQuestionnaires);
  const open = () => {
    let questions: { answer?: string } = {};
    begun.open('sleep', () => of({} as typeof questions)).subscribe((opened) => (questions = opened!));
    return questions;
  };
  open().answer = '七小时';
  expect(open()).toEqual({ answer: '七小时' });
  begun.end('sleep');
  expect(open()).toEqual({});
  open().answer = '六小时';
  TestBed.inject(Session).changeOwner();
  expect(open()).toEqual({});
});
