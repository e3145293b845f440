/*
 * Plays the case in which a letter is sent but no answer comes back, once with the letter stored
 * and once without. The page has to find out from the list which of the two it was, and the field
 * shows the result.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { throwError } from 'rxjs';
import { SocialChatInfoPage } from './social-chat-info.page';

it.each([
  ['leaves the field when it is among the letters', true, ''],
  ['stays there when it is not', false, ' 好的\n'],
])('a letter without an answer %s, and the next one goes out unquestioned', async (_case, arrives, left) => {
  // It follows the heights on the screen, of which there are none here.
  TestBed.overrideComponent(SocialChatInfoPage, { remove: { imports: [NewestAtBottomDirective] } });
  // An older letter with the same text, also from the user, since sender 1 is not the friend '7'.
  // It must not pass for the one being sent.
  const letters = [{ id: 1, sender: 1, content: '好的' }];
  const stage = setStage(SocialChatInfoPage, {
    params: { id: '7', name: '秦川' },
    confirms: false,
    replies: {
      'personalLetter/list': () => [...letters],
      'personalLetter/create': ({ content }: { content: string }) => {
        // Stored first and failed afterwards: in the first case the reloaded list holds a new id 2
        // with the same text.
        if (arrives) letters.push({ id: letters.length + 1, sender: 1, content });
        return throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
      },
    },
  });
  await stage.enter();
  const write = (text: string) => stage.page.send((stage.page.inputContent = text));
  await write(' 好的\n');
  expect(stage.page.inputContent).toBe(left);
  await write('谢谢');
  // Exactly two requests, both trimmed: the first letter was not sent again.
  expect(stage.sent('personalLetter/create')).toEqual([
    { receiver: '7', content: '好的' },
    { receiver: '7', content: '谢谢' },
  ]);
});
