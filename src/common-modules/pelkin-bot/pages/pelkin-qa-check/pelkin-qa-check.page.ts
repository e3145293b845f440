/*
 * Fills the shared page of sample questions with the texts for general questions and answers. The
 * base class and its template do the rest: a tapped question is pushed to the chat together with
 * the kind of answer set here.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { SampleQuestionsPage } from '../../sample-questions/sample-questions.page';

@Component({
  selector: 'pelkin-qa-check-page',
  imports: [AppSharedModule],
  templateUrl: '../../sample-questions/sample-questions.page.html',
})
export class PelkinQaCheckPage extends SampleQuestionsPage {
  readonly title = 'Pelkin问答';
  readonly heading = '如何进行问答查询';
  readonly introduction =
    '在这里，您可以仔细描述您当前的病情状况或者面临的问题发送给Pelkin，Pelkin可以为您在线解答手术、生活饮食、费用、术前配型、性和生育、感染、法规、排斥反应、术后合并症、药物等方面的问题，您可以参考以下方式进行提问：';
  protected override readonly answerType = 'qa';

  /**
   * None of these has a `qs`, so `ask` sends the title word for word. Each title must therefore
   * make sense as a question on its own.
   */
  readonly questions = [
    { title: '肾移植术后患者，受凉后略咳嗽，痰咳不出，口服金叶败毒颗粒后未见好转，如何处理？' },
    { title: '腹透1年多，患有高血压、糖尿病，时常有浮肿、抽筋、贫血、磷高、甲状旁腺素高等现象，应如何治疗？' },
    { title: '什么是原位肾移植，需吻合哪些血管？' },
    { title: '肾移植术后患者，吃什么水果比较好？' },
    { title: '肾移植术后盐分摄入有没有要求？' },
    { title: '做肾移植配型检查要多少费？' },
    { title: '移植的术前准备主要包括哪些？' },
    { title: '肾移植术后是否可以生小孩？' },
    { title: '肾移植术后三月出现肺部感染，反复发烧，呼吸困难？' },
    { title: '为什么18岁以下肾移植等待者有优先权？' },
    { title: '57岁，肾移植术后，40%肾小球硬化，如何治疗？' },
    { title: '肾移植术后两年半，今天把平时吃的排异药服重了，会有什么问题？' },
  ];
}
