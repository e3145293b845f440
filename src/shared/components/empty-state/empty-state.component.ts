import { Component, Input } from '@angular/core';
import empty from '@theme/icons/empty.svg';

/**
 * What a list shows in place of rows that it does not have, once that is known:
 *
 *     @if (addresses.isEmpty) { <empty-state text="暂无地址" /> }
 *     <more-rows [list]="addresses" />
 *
 * What can be done about it stands inside: `<empty-state text="暂无地址"><ion-button>新增地址</ion-button></empty-state>`.
 * A plain button ends the sentence: `<empty-state text="还没有开启, "><button type="button">去打开</button></empty-state>`.
 */
@Component({
  selector: 'empty-state',
  templateUrl: './empty-state.component.html',
  styleUrl: './empty-state.component.css',
})
export class EmptyStateComponent {
  @Input() text = '没有数据哦';

  readonly picture = empty;
}
