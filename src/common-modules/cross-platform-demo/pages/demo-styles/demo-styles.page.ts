import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** What pages are put together from by the classes of `theme/pieces.css` alone. */
@Component({
  selector: 'demo-styles-page',
  imports: [AppSharedModule],
  templateUrl: './demo-styles.page.html',
})
export class DemoStylesPage {
  readonly topics = ['高血压', '糖尿病', '术后随访'].map((name, index) => ({ name, chosen: index === 0 }));
  readonly form = { name: '', gender: '女', birthday: '' };
  readonly people = [
    { name: '刘强', state: '群主', hue: '', line: '肾内科 主任医师' },
    { name: '艾力江·买买提吐尔逊', state: '待审核', hue: 'hue-amber', line: '新疆维吾尔自治区人民医院 泌尿外科' },
  ];
}
