/*
 * Walks one tree through a whole visit: first display, change of category, tap on a template,
 * folding and unfolding a group. Each step depends on the state that the one before left behind.
 */
import { TestBed } from '@angular/core/testing';
import { TemplateIndexTreeComponent, type TemplateNode } from './template-index-tree.component';

it('shows a category with the marked templates counted, and leaves the marking of a tapped one to the page', () => {
  const template = (id: number): TemplateNode => ({ id, reportId: id, reportName: `模板${id}` });
  const tabs: TemplateNode[] = [
    { id: 100, reportName: '甲', children: [{ id: 10, reportName: '组一', children: [template(1)] }] },
    { id: 200, reportName: '乙', children: [{ id: 20, reportName: '组二', children: [2, 3, 4].map(template) }] },
  ];
  const fixture = TestBed.createComponent(TemplateIndexTreeComponent);
  const tree = fixture.componentInstance;
  const element: HTMLElement = fixture.nativeElement;
  const tapped: TemplateNode[] = [];
  tree.childEvent.subscribe((node) => tapped.push(node));
  // The ids are a string and a number on purpose: the tree compares them as text, so both '2' and
  // 4 must find their templates.
  Object.assign(tree, { tabs, items: tabs[0].children, filterId: ['2', 4] });
  // Renders before it reads, so every call sees the effect of the tap before it.
  const texts = (selector: string) => {
    fixture.detectChanges();
    return [...element.querySelectorAll(selector)].map(({ textContent }) => textContent?.trim().replace(/\s+/g, ' '));
  };
  const tap = (selector: string, position = 0) => element.querySelectorAll<HTMLElement>(selector)[position].click();

  expect([texts('[aria-current=true]'), texts('.group')]).toEqual([['甲'], ['组一0/ 1']]);
  tap('.category', 1);
  // Of templates 2, 3 and 4, the filter marks 2 and 4, hence 2 of 3.
  expect([texts('[aria-current=true]'), texts('.group')]).toEqual([['乙'], ['组二2/ 3']]);
  expect(texts('[aria-pressed=true]')).toEqual(['模板2', '模板4']);
  tap('.template', 1);
  // Template 3 is reported as the same object, yet stays unmarked because the page has not marked
  // it.
  expect([tapped, texts('[aria-pressed=true]')]).toEqual([[tabs[1].children![0].children![1]], ['模板2', '模板4']]);
  tap('.group');
  expect(texts('.template')).toEqual([]);
  tap('.group');
  expect(texts('.template')).toHaveLength(3);
});
