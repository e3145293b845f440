/*
 * Renders the section list from nine made-up fields and reads the resulting sections back from the
 * DOM, checking their ids, which are hidden, their text and their icons.
 */
import { TestBed } from '@angular/core/testing';
import { readText } from '@core/testing/stage';
import type { KnowledgeField } from '../../pelkin-bot.server';
import { PelkinInfoListComponent } from './pelkin-info-list.component';

it('shows every kind of section, and keeps the place of one that has no text', () => {
  // The second field carries a JSON list in this content and the third carries words that do not
  // parse, which must appear as they stand.
  const anomalies = (content: string) => ({ fieldEngName: 'anomalyDescription', content });
  const items: KnowledgeField[] = [
    { id: 1, fieldName: '一', content: '' },
    {
      id: 2,
      fieldName: '二',
      ...anomalies('[{"typeName":"升高","content":"<b>复查</b>"},{"typeName":"降低","content":"无碍"}]'),
    },
    { id: 3, fieldName: '三', ...anomalies('不是列表') },
    ...[4, 5, 6, 7, 8, 9].map((id) => ({ id, fieldName: `第${id}`, content: '文' })),
  ];
  const fixture = TestBed.createComponent(PelkinInfoListComponent);
  fixture.componentRef.setInput('items', items);
  fixture.detectChanges();
  const sections = [...(fixture.nativeElement as HTMLElement).querySelectorAll('section')];
  expect(sections.map(({ id }) => id)).toEqual(items.map(({ id }) => `tag_${id}`));
  expect(sections.filter(({ hidden }) => hidden).map(({ id }) => id)).toEqual(['tag_1']);
  expect(sections.slice(1, 3).map(readText)).toEqual(['二 升高复查降低无碍', '三 不是列表']);
  const icons = sections.map((section) => (section.querySelector('ion-icon') as unknown as { icon: string }).icon);
  // Nine sections share eight pictures: position 8 gives 8 % 8 = 0, so the ninth repeats the
  // first. The hidden section still counts as position 0.
  expect([new Set(icons).size, icons[8]]).toEqual([8, icons[0]]);
});
