/*
 * Supplies the lab value version of the sample questions page, with its own texts on the shared
 * template. It sets no answerType, so whatever the base class has applies.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { SampleQuestionsPage } from '../../sample-questions/sample-questions.page';

@Component({
  selector: 'pelkin-index-check-page',
  imports: [AppSharedModule],
  templateUrl: '../../sample-questions/sample-questions.page.html',
})
export class PelkinIndexCheckPage extends SampleQuestionsPage {
  readonly title = '指标查询';
  readonly heading = '如何进行指标查询';
  readonly introduction =
    '在这里，您可以通过以下话术对Pelkin进行提问，可以查询指标的正常值、参考范围、临床意义等，也可以查询指标检查结果的意义。';

  /**
   * A title may list several wordings at once, while qs holds a single question: 肌酐增高/上升/降低/下降怎么办？
   * has 肌酐增高怎么办.
   */
  readonly questions = [
    { title: '我要查询肌酐' },
    { title: '肌酐的正常值是什么？', qs: '肌酐的正常值是什么' },
    { title: '什么是肌酐？', qs: '什么是肌酐' },
    { title: '肌酐200正常吗？', qs: '肌酐200正常吗' },
    { title: '肌酐增高/上升/降低/下降怎么办？', qs: '肌酐增高怎么办' },
    { title: '白细胞降低怎么办？', qs: '白细胞降低怎么办' },
    { title: 'CEA85怎么办？', qs: 'CEA85怎么办' },
    { title: '大便隐血阳性有什么意义/代表什么意思/有什么疾病?', qs: '大便隐血阳性有什么意义' },
    { title: '我的红细胞增高，是什么问题/是什么意义/如何治疗?', qs: '我的红细胞增高，是什么问题' },
  ];
}
