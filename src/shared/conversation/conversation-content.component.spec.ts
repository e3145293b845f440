/*
 * Gives two components a typed link and expects its tags to be readable on screen. Had it been
 * rendered as HTML, the text content would hold only the word inside the link.
 */
import { TestBed } from '@angular/core/testing';
import { ConversationContentComponent } from './conversation-content.component';
import { InquiryQuestionComponent } from './inquiry-question.component';

// Each row names a component, its input, and how to shape the typed string for that input.
it.each([
  [ConversationContentComponent, 'item', (content: string) => ({ type: 'question', id: 1, content })],
  [InquiryQuestionComponent, 'content', (content: string) => content],
])('%o shows the markup that somebody has typed as text', (component, input, inputOf) => {
  const fixture = TestBed.createComponent<object>(component);
  fixture.componentRef.setInput(input, inputOf('<a href="https://example.com">奖品</a>'));
  fixture.detectChanges();
  expect(fixture.nativeElement.textContent).toContain('<a href="https://example.com">奖品</a>');
});
