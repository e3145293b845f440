/*
 * Renders the components that display results and compares their whole visible text, blanks
 * removed, with what is expected. Comparing everything also proves what must not appear, such as
 * the content of a closed box. `show` sets the inputs, and returns helpers to read the text, tap
 * elements, and load new inputs into the same component.
 */
import type { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { ModalUtils } from '@core/overlays/modal-utils';
import { readText } from '@core/testing/stage';
import { HealthAssessmentComponent } from './health-assessment/health-assessment.component';
import { HealthQuestionnaireResultListComponent } from './health-questionnaire-result-list/health-questionnaire-result-list.component';
import { InvestigationTemplateListComponent } from './investigation-template-list/investigation-template-list.component';
import { RecommendListComponent } from './recommend-list/recommend-list.component';
import { VtqExaminationItemListComponent } from './vtq-examination-item-list/vtq-examination-item-list.component';

/**
 * Shared by the tests of this file; only the one about measurements reads its calls.
 */
const openDialog = vi.fn();
/** The page sets its words apart by their places, and not by blanks. */
const dense = (text: string) => text.replaceAll(' ', '');

function show<T>(component: Type<T>, inputs: object) {
  TestBed.configureTestingModule({ providers: [{ provide: ModalUtils, useValue: { openDialog } }] });
  const fixture = TestBed.createComponent(component);
  // `setInput` makes Angular run `ngOnChanges`, which a plain assignment to the instance would
  // not. The first load comes before any change detection, so `ngOnInit` already sees the inputs.
  const load = (loaded: object) => {
    for (const [name, value] of Object.entries(loaded)) fixture.componentRef.setInput(name, value);
    fixture.detectChanges();
  };
  load(inputs);
  const element = fixture.nativeElement as HTMLElement;
  return {
    page: fixture.componentInstance,
    element,
    load,
    text: () => dense(readText(element)),
    // `place` picks among several matches, counted from 0. The view is brought up to date at once,
    // so `text` can be read right after a tap.
    tap: (selector: string, place = 0) => {
      element.querySelectorAll<HTMLElement>(selector)[place].click();
      fixture.detectChanges();
    },
  };
}

describe('what came of examinations and questionnaires', () => {
  it('shows an answer in one piece, or else what was chosen with all that followed from it', () => {
    const chosen = {
      answer: '吸烟',
      question: '每天几支？',
      options: [{ answer: '十支' }],
      childrenQuestion: [{ question: '多少年？', options: [{ answer: '二十年' }] }, { options: [{ answer: '想戒' }] }],
    };
    // The first question has an answer of its own, which suppresses its options: 不显示 must not turn
    // up. The second has an empty one, so its options are walked, down through `childrenQuestion`.
    const resultList = [
      { question: '职业', answer: '教师', options: [{ answer: '不显示' }] },
      { question: '习惯', answer: '', options: [chosen, { answer: '饮酒' }] },
    ];
    const { text } = show(HealthQuestionnaireResultListComponent, { resultList });
    expect(text()).toBe(dense('职业 教师 习惯 吸烟 每天几支？ 十支 多少年？ 二十年 想戒 饮酒'));
  });

  // A score of 0 is a result and has to appear as 0分, not vanish as a falsy value.
  const result = { templateResultScoreType: '睡眠', templateResultScore: 0, abnormalResult: '较差' };
  it.each([
    [{ templateResultList: [result] }, '问卷结果 睡眠 0分 较差'],
    [{ healthAdvises: [{ type: '睡眠', advise: '早睡' }, { advise: '少喝茶' }] }, '健康建议 睡眠 ： 早睡 少喝茶'],
    [{ templateResultList: [], healthAdvises: null }, ''],
  ])('opens and closes an assessment by a tap anywhere: %j', (fields, content) => {
    const { text, tap } = show(HealthAssessmentComponent, { healthAssessment: { templateName: '评估', ...fields } });
    expect(text()).toBe(dense('评估'));
    // The two taps hit different elements, and each has to toggle exactly once. A tap handled
    // twice would leave the box as it was.
    tap('section');
    expect(text()).toBe(dense(`评估 ${content}`));
    tap('button');
    expect(text()).toBe(dense('评估'));
  });

  it('leaves the other boxes of a list as they are', () => {
    const healthAdvises = [{ advise: '多走动' }];
    const investigationTemplateList = ['甲', '乙'].map((templateName) => ({ templateName, healthAdvises }));
    const { text, tap } = show(InvestigationTemplateListComponent, { investigationTemplateList });
    // Place 1 is the second box, so 甲 shows only its name while 乙 unfolds its advice.
    tap('section', 1);
    expect(text()).toBe(dense('甲 乙 健康建议 多走动'));
  });

  it('opens the first measurement, says what is abnormal in words, and explains what can be explained', () => {
    const value = (name: string, value?: number | string, more?: object) => ({
      vtqExaminationItemDetailName: name,
      vtqPhysicalExaminationMainDetailValue: value,
      vtqExaminationItemDetailUnit: 'mmHg',
      ...more,
    });
    // Three cases of a mark: `high` reads 偏高, the unknown 7 falls back to 异常, and 脉搏 without a
    // result has none. An empty value shows as `---` but keeps its unit.
    const vtqExaminationItemDetailList = [
      value('收缩压', 151, { abnormalResult: 'high', indexSignificance: '也叫高压。' }),
      value('舒张压', '', { abnormalResult: 7 }),
      value('脉搏', 74),
    ];
    const vtqExaminationItemList = [
      { vtqExaminationItemName: '血压', vtqExaminationItemDetailList, healthAdvises: [{ advise: '少吃盐' }] },
      { vtqExaminationItemName: '体温', vtqExaminationItemDetailList: [value('体温', 36.5)] },
    ];
    const { text, tap, load } = show(VtqExaminationItemListComponent, { vtqExaminationItemList });
    const shown = '收缩压 151 mmHg 偏高 舒张压 --- mmHg 异常 脉搏 74 mmHg';
    // 体温 stands there by name only, because `ngOnInit` opens just the first box.
    expect(text()).toBe(dense(`血压 检测结果 ${shown} 健康建议 少吃盐 体温`));
    // The first such button belongs to 收缩压, the only value with an `indexSignificance`. It opens
    // the dialog with `intro` and `title`, whereas the tap after it passes the kind's name as
    // `key`.
    tap('dt button');
    tap('[aria-label=血压检测原理]');
    expect(openDialog.mock.calls.map(([, props]) => props)).toEqual([
      { intro: '也叫高压。', title: '收缩压' },
      { key: '血压' },
    ]);
    // The bar itself reacts to no tap.
    tap('h2');
    // Had the tap on `h2` toggled the box as well, this one would open it again and the advice
    // would still be in the text.
    tap('[aria-label=血压]');
    expect(text()).toBe(dense('血压 体温'));
    // What is open stays so when the page loads it anew.
    tap('[aria-label=体温]');
    // These are new objects without `showActive`, so the state has to come from the former list,
    // matched by name in `ngOnChanges`. Both get the same advice, and its single appearance under
    // 体温 shows that 血压 stayed closed.
    const again = vtqExaminationItemList.map(({ vtqExaminationItemName }) => ({
      vtqExaminationItemName,
      healthAdvises: [{ advise: '多喝水' }],
    }));
    load({ vtqExaminationItemList: again });
    expect(text()).toBe(dense('血压 体温 健康建议 多喝水'));
  });

  it('offers the packages that are recommended, and reports the one that is tapped', () => {
    const slot = { name: '深度套餐', price: 998, packages: [], eName: 'recommendExamination' };
    // The hidden slot comes first on purpose: `tap('button')` takes the first button, so it would
    // report the wrong slot if the hidden one were rendered.
    const recommendList = [{ ...slot, eName: 'baseExamination', hidden: true }, slot];
    const { page, text, element, tap } = show(RecommendListComponent, { recommendList });
    const tapped: unknown[] = [];
    page.outputEvent.subscribe((chosen) => tapped.push(chosen));
    expect(text()).toBe(dense('体检推荐 深度套餐 ¥998'));
    expect(element.querySelector('img')!.getAttribute('src')).toBe('assets/imgs/vtq/recommend-img2.png');
    tap('button');
    expect(tapped).toEqual([slot]);
  });
});
