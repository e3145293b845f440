/*
 * Tests the bar as a plain object, without a template: taps are method calls, and captions are
 * read through `extractTabLabel`. Both outputs write into one list, `told`, so their order can be
 * checked as well.
 */
import { SimpleChange } from '@angular/core';
import { type FilterOption, FiltersSortBarComponent } from './filters-sort-bar.component';

describe('sort bar', () => {
  const barWith = (parts: Partial<FiltersSortBarComponent> = {}) => {
    const bar = Object.assign(new FiltersSortBarComponent(), parts);
    const told: unknown[] = [];
    bar.triggerChange.subscribe(({ type, data }) => told.push(`${type} ${data.name} ${data.orderBy}`));
    bar.changeScroller.subscribe((open) => told.push(open));
    const choose = (option: FilterOption) => {
      // The panel has to be opened first, because `changeSelection` takes its group from the
      // `tabSelection` set here.
      bar.toggleSelections(bar.tabBar[0]);
      bar.changeSelection(option);
    };
    return { bar, told, choose, captions: () => bar.tabBar.map((tab) => bar.extractTabLabel(tab)) };
  };

  it('reports every choice, also a repeated one, and shows it in its own bar until the reset', () => {
    const { bar, told, choose, captions } = barWith();
    const [byDefault, ascending] = bar.tabSelections[0].selections;
    choose(ascending);
    expect(captions()).toEqual(['价格从低到高']);
    // A new bar builds its own default options, so a choice made in another one does not show.
    expect(barWith().captions()).toEqual(['排序']);
    choose(ascending);
    expect(told).toEqual([true, 'sort price asc', false, true, 'sort price asc', false]);

    // Emptied in place, since the subscriptions keep writing to this very array.
    told.length = 0;
    bar.toggleSelections(bar.tabBar[0]);
    bar.ngOnChanges({ resetBar: new SimpleChange(false, true, false) });
    // The reset changes the options but leaves the open panel alone: `told` holds just the `true`
    // of the opening.
    expect([captions(), byDefault.selected, ascending.selected, bar.visibleSelection, told]).toEqual([
      ['排序'],
      true,
      false,
      true,
      [true],
    ]);
  });

  it('opens one panel at a time and gives each tab the caption of its own choice', () => {
    const { bar, told, captions } = barWith({
      tabBar: ['a', 'b'].map((type) => ({ label: type, type })),
      tabSelections: ['a', 'b'].map((type) => ({ type, selections: [{ label: `${type}1`, name: 'x' }] })),
    });
    const [a, b] = bar.tabBar;
    bar.toggleSelections(a);
    bar.toggleSelections(b);
    expect([a.toggle, b.toggle, bar.tabSelection?.type]).toEqual([false, true, 'b']);
    bar.changeSelection(bar.tabSelection!.selections[0]);
    expect(captions()).toEqual(['a', 'b1']);
    bar.toggleSelections(a);
    // A second tap on the open tab closes it and reports `false`.
    bar.toggleSelections(a);
    expect([a.toggle, bar.visibleSelection, told.at(-1)]).toEqual([false, false, false]);
  });
});
