/*
 * Supplies the drug version of the sample questions page: title, introduction, questions and
 * answer type. The behaviour comes from the base class, and the template is the one the index
 * version uses too.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { SampleQuestionsPage } from '../../sample-questions/sample-questions.page';

@Component({
  selector: 'pelkin-drug-check-page',
  imports: [AppSharedModule],
  templateUrl: '../../sample-questions/sample-questions.page.html',
})
export class PelkinDrugCheckPage extends SampleQuestionsPage {
  readonly title = '药物查询';
  readonly heading = '如何进行药物查询';
  readonly introduction =
    '在这里，您可以通过以下话术对Pelkin进行提问，可以查询药物的详细信息、主要成分、使用方法等，查询药物的种类，查询药物价格，也可以查询是否适合使用某些药物。';
  /**
   * Class fields are set after the base constructor has run, so code in that constructor would not
   * see this value yet.
   */
  protected override readonly answerType = 'drug';

  /**
   * Where qs is given, it is the title without its final question mark.
   */
  readonly questions = [
    { title: '他克莫司的使用方法？', qs: '他克莫司的使用方法' },
    { title: '怎么服用他克莫司胶囊？', qs: '怎么服用他克莫司胶囊' },
    { title: '我要查询他克莫司' },
    { title: '他克莫司是处方药么？', qs: '他克莫司是处方药么' },
    { title: '我想知道他克莫司的商品名？', qs: '我想知道他克莫司的商品名' },
    { title: '他克莫司的生产企业有哪些？', qs: '他克莫司的生产企业有哪些' },
    { title: '他克莫司有哪些副作用？', qs: '他克莫司有哪些副作用' },
    { title: '他克莫司药有肾毒性吗?', qs: '他克莫司药有肾毒性吗' },
    { title: '普特彼的主要成分是什么？', qs: '普特彼的主要成分是什么' },
    { title: '我怀孕了，可以吃头孢吗？', qs: '我怀孕了，可以吃头孢吗' },
    { title: '哺乳期妇女能服用他克莫司么?', qs: '哺乳期妇女能服用他克莫司么' },
    { title: '头孢类药物有哪些？', qs: '头孢类药物有哪些' },
    { title: '抗过敏药的药物有哪些？', qs: '抗过敏药的药物有哪些' },
  ];
}
