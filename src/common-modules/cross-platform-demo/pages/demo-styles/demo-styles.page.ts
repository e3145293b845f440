/*
 * Supplies the sample topics, states, form values and people for a page of styled elements, with
 * no behaviour of its own.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ShownState } from '@theme/state-look';

/** What pages are put together from by the classes of `theme/pieces.css` alone. */
@Component({
  selector: 'demo-styles-page',
  imports: [AppSharedModule],
  templateUrl: './demo-styles.page.html',
})
export class DemoStylesPage {
  /**
   * Only the first topic, '高血压', starts out chosen.
   */
  readonly topics = ['高血压', '糖尿病', '术后随访'].map((name, index) => ({ name, chosen: index === 0 }));
  readonly states: ShownState[] = [
    { text: '已支付', look: 'good' },
    { text: '待支付', look: 'waiting' },
    { text: '已拒绝', look: 'refused' },
    { text: '已取消', look: 'over' },
  ];
  readonly form = { name: '', gender: '女', birthday: '' };
  /**
   * The empty `look` stands for a person whose state gets none of the looks listed above.
   */
  readonly people = [
    { name: '刘强', state: '群主', look: '', line: '肾内科 主任医师' },
    { name: '艾力江·买买提吐尔逊', state: '待审核', look: 'waiting', line: '新疆维吾尔自治区人民医院 泌尿外科' },
  ];
}
