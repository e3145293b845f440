/*
 * Shows the evaluation handed over as a parameter, without asking the server. The table of degrees
 * is offered to the template and also serves hueOf as its lookup.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/**
 * hueOf compares the degree exactly, so these names have to equal the texts it is given.
 */
const degrees = [
  {
    degree: '一般风险',
    hue: 'hue-green',
    meaning: '您没有肿瘤高发风险项，肿瘤风险较低，但是仍需要按年龄要求进行相应体检。',
  },
  {
    degree: '中等风险',
    hue: 'hue-amber',
    meaning:
      '您具有一定的肿瘤高危风险，但是危险度不是很高，请不要紧张，遵从健康的生活方式，按照推荐定期进行相应的检查。',
  },
  {
    degree: '高危风险',
    hue: 'hue-rose',
    meaning:
      '您具有一个以上非常高危的因素或有多个一般高危因素同时作用。尽管肿瘤不一定发生，但请务必警惕您的健康，及时改善生活方式、定期进行相应检查。',
  },
];

/** How likely each disease is. The marks behind degree and name lead to what the guide below says of them. */
@Component({
  selector: 'evaluation-result-page',
  imports: [AppSharedModule],
  templateUrl: './evaluation-result.page.html',
  styleUrl: './evaluation-result.page.css',
})
export class EvaluationResultPage {
  readonly result = inject(AppNavController).getParams<'risk-evaluation/evaluation-result'>()?.result;
  /**
   * String() lets 2 and '2' count alike; without a result the comparison is simply false.
   */
  readonly isMan = String(this.result?.sex) === '2';
  readonly degrees = degrees;

  /**
   * A degree that is not in the table gets no hue rather than an error.
   */
  hueOf(degree: string): string {
    return degrees.find((other) => other.degree === degree)?.hue ?? '';
  }
}
