/*
 * Renders the component with a single question whose text holds a bare less-than sign, which HTML
 * parsing could take for the start of a tag and so lose what follows.
 */
import { TestBed } from '@angular/core/testing';
import { readText } from '@core/testing/stage';
import { AdminViewListComponent } from './admin-view-list.component';

it('shows all of a question, also behind a "<" that a patient has typed', () => {
  const fixture = TestBed.createComponent(AdminViewListComponent);
  const question = { conversationId: 1, questionContent: '血压<SBP 90则停药吗？' };
  fixture.componentRef.setInput('data', [{ question }]);
  fixture.detectChanges();
  expect(readText(fixture.nativeElement)).toContain('血压<SBP 90则停药吗？');
});
