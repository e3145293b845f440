/*
 * Checks which fields of a record a card shows for its list's type and heading, and which words
 * and pictures a plan's progress is rendered with.
 */
import { TestBed } from '@angular/core/testing';
import { HealthCompletionStatusComponent } from './health-completion-status.component';
import { HealthEvaluationListComponent } from './health-evaluation-list.component';

/**
 * Every text differs, so a title or date shows which field it was read from.
 */
const item = {
  name: '自身',
  startDate: '1日',
  hmAssessmentInfo: { name: '评测' },
  plan: { name: '计划', startDate: '2日' },
};

// The type may be text or a number. An undefined date also matches a result without that key, as
// toEqual ignores it.
it.each([
  ['1', '报告', '评测', undefined],
  [2, '', '自身', undefined],
  ['3', '推荐计划', '自身', '1日'],
  [3, '我的计划', '计划', '2日'],
])('a card of type %o under "%s" reads %s', (type, stateName, title, startDate) => {
  const list = Object.assign(new HealthEvaluationListComponent(), { type, stateName });
  expect(list.textOf(item)).toEqual({ title, startDate });
});

// A current of '0' still draws the ring, as only a missing or empty one hides it. A grade without
// a picture, such as '很好', is shown as text alone.
it.each([
  [
    { taskComplete: '0/8', current: '0', max: '8', executionDays: '3/30', completeState: 'DOING' },
    '0/8 任务完成度 3/30 执行天数 进行中 完成情况',
    ['svg'],
  ],
  [{ completeState: 'FINISH', completionStatus: '需努力' }, '任务完成度 / 执行天数 需努力 完成情况', ['img']],
  [{ completeState: 'FINISH', completionStatus: '很好' }, '任务完成度 / 执行天数 很好 完成情况', []],
  [{ completeState: 'CANCEL', completionStatus: '优秀' }, '任务完成度 / 执行天数 已取消 完成情况', []],
  [{ completeState: 'NONE' }, '任务完成度 / 执行天数 完成情况', []],
])('a plan with %o reads "%s"', (inputs, text, pictures) => {
  const fixture = TestBed.createComponent(HealthCompletionStatusComponent);
  Object.assign(fixture.componentInstance, inputs);
  fixture.detectChanges();
  const element: HTMLElement = fixture.nativeElement;
  expect(element.textContent?.trim().replace(/\s+/g, ' ')).toBe(text);
  expect([...element.querySelectorAll('svg, img')].map(({ localName }) => localName)).toEqual(pictures);
});
