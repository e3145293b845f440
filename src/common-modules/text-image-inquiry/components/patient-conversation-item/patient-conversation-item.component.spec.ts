/*
 * Renders one entry at a time and compares its whole text, once for somebody who may see the
 * content and once for others. The table holds the entry with both expected texts; an empty text
 * means that nothing of the entry is shown.
 */
import { TestBed } from '@angular/core/testing';
import { ModalUtils } from '@core/overlays/modal-utils';
import type { ConversationEntry } from '@shared/conversation/conversation';
import { PatientConversationItemComponent } from './patient-conversation-item.component';

/**
 * Takes a plain object and casts it, so that a case names only the fields that matter to it, and
 * may give `answerType` as a text.
 */
const answered = (more: object) => ({ id: 1, type: 'answer', ...more }) as ConversationEntry;
const asked = (more: object) => ({ id: 1, type: 'question', ...more }) as ConversationEntry;

describe('an entry of an inquiry', () => {
  // Expected only for others, and only where the question has pictures.
  const privacy = '由于涉及患者隐私，患者提问图片屏蔽';
  // The three headings of a question remain when its content is null.
  const noTexts = '图文问诊主要症状发病经过会诊目的';
  const questionnaire = { answerType: 5, questionnaireTemplateName: '复诊', questionnaireState: 1 };

  it.each<[string, ConversationEntry, forPatient: string, forOthers: string]>([
    [
      'a question in one text',
      asked({ content: '头痛', imageList: ['a.png'] }),
      '图文问诊主要症状头痛发病经过会诊目的',
      `图文问诊主要症状头痛发病经过会诊目的${privacy}`,
    ],
    ['a plain answer', answered({ content: '多喝水' }), '多喝水', '多喝水'],
    ['a recommended reply', answered({ answerType: 2, content: '多喝水' }), 'output2多喝水', 'output2多喝水'],
    ['a diagnosis whose type is a text', answered({ answerType: '3', result: '感冒' }), '诊断结果：感冒', ''],
    ['a smart diagnosis', answered({ answerType: '4', result: '感冒' }), '诊断结果：感冒补充诊疗', ''],
    ['an article', answered({ answerType: 6, articleTitle: '护肾' }), '护肾点击查看详情', '护肾点击查看详情'],
    ['a question of pictures alone', asked({ content: null }), noTexts, noTexts],
    ['a questionnaire that came back', asked(questionnaire), '我已更新了【复诊】问卷点击修改', ''],
    ['suggestions to the doctor', { id: 1, type: 'bot', answerList: ['多喝水'] }, '', ''],
  ])('%s', (_case, entry, forPatient, forOthers) => {
    // An empty object is enough: the cases only render and open no dialog.
    TestBed.configureTestingModule({ providers: [{ provide: ModalUtils, useValue: {} }] });
    const fixture = TestBed.createComponent(PatientConversationItemComponent);
    // Both passes use the same component, so the second also checks that a change of `showContent`
    // alters what is already drawn.
    for (const [showContent, text] of [
      [true, forPatient],
      [false, forOthers],
    ] as const) {
      fixture.componentRef.setInput('list', [entry]);
      // A text on purpose, although the input is declared as a number.
      fixture.componentRef.setInput('circleType', '2');
      fixture.componentRef.setInput('showContent', showContent);
      fixture.detectChanges();
      // White space is removed, so that line breaks and indents in the templates do not count.
      expect(fixture.nativeElement.textContent.replace(/\s/g, '')).toBe(text);
    }
  });
});
