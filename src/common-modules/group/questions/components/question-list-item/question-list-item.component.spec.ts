/*
 * Renders one row of a question list and checks its name line, which tells whose question it is
 * and whether it is assigned or waiting. The codes come as numbers in some rows and as texts in
 * others, because the component compares them as text.
 */
import { TestBed } from '@angular/core/testing';
import type { QuestionSummary, ViewerRole } from '../../question';
import { QuestionListItemComponent } from './question-list-item.component';

/**
 * Has no `identity`, so no assignment shows unless a row adds one.
 */
const question: QuestionSummary = {
  conversationId: 1,
  questionContent: '能停药吗',
  patientName: '周建国',
  memoName: '老周',
  createTime: '2026-12-01 08:05:00',
};

describe('a question in a list', () => {
  // An assignment shows for identity 1 while `questionState` is not 1: state 0 reads "已分配", 1
  // reads "需处理". The last three rows each break one of these conditions.
  it.each<[string, ViewerRole, Partial<QuestionSummary>, string]>([
    ['of a patient with a memo name', 'doctor', {}, '周建国 (老周 )'],
    ['of the viewer', 'patient', { memberExpiredFlag: true }, '我 已到期'],
    ['handed to a doctor', 'doctor', { identity: '1', assignedState: '0', memoName: '' }, '周建国 已分配'],
    ['that waits for the owner', 'doctor', { identity: 1, assignedState: 1, memoName: '' }, '周建国 需处理'],
    ['that is closed', 'doctor', { identity: 1, assignedState: 1, questionState: '1' }, '周建国 (老周 )'],
    ['that a guest sees', 'doctor', { identity: 2, assignedState: 1 }, '周建国 (老周 )'],
    ['that nobody was told to handle', 'doctor', { identity: 1, assignedState: undefined }, '周建国 (老周 )'],
  ])('%s', (_title, viewerRole, fields, who) => {
    const row = TestBed.createComponent(QuestionListItemComponent);
    row.componentRef.setInput('item', { ...question, ...fields });
    row.componentRef.setInput('viewerRole', viewerRole);
    row.detectChanges();
    const shown = row.nativeElement.querySelector('.name-line').textContent;
    // Line breaks and indents of the template shrink to single spaces, so only the wording is
    // compared.
    expect(shown.replace(/\s+/g, ' ').trim()).toBe(who);
  });
});
