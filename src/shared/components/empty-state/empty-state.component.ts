import { Component, Input } from '@angular/core';

/**
 * What a list shows in place of rows that it does not have, once that is known:
 *
 *     @for (address of addresses; track address.id) { … } @empty { <empty-state text="暂无地址" [loading]="loading" /> }
 */
@Component({
  selector: 'empty-state',
  templateUrl: './empty-state.component.html',
  styleUrl: './empty-state.component.css',
})
export class EmptyStateComponent {
  @Input() text = '没有数据哦';
  /** The rows are still on their way: nothing is shown. */
  @Input() loading = false;
}
