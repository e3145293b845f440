import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { LetterListComponent } from '@shared/lists/letter-list.component';
import { type PageRequest, pagedList } from '@shared/lists/paged-list';
import { people } from './people';

/** A list that loads page by page behind a search field, and one under the initials of its names. */
@Component({
  selector: 'demo-lists-page',
  imports: [AppSharedModule, LetterListComponent],
  templateUrl: './demo-lists.page.html',
})
export class DemoListsPage {
  view: 'pages' | 'letters' = 'pages';
  readonly people = people;
  readonly hospitals = pagedList(searchHospitals, { query: '' });

  constructor() {
    void this.hospitals.refresh();
  }

  /** Until the next load: there is no server to tell. */
  remove(hospital: object): void {
    this.hospitals.remove((row) => row === hospital);
  }
}

/** Stands for a server: 33 hospitals, none with "无" in their names, and a fault at "错". */
async function searchHospitals({ pageNum, pageSize }: PageRequest, name: string) {
  await new Promise((resolve) => setTimeout(resolve, 500));
  if (name.includes('错')) throw new Error('a fault to look at');
  const all = Array.from({ length: name.includes('无') ? 0 : 33 }, (_, index) => ({
    id: index,
    name: `${name}第${index + 1}人民医院`,
  }));
  return all.slice((pageNum - 1) * pageSize, pageNum * pageSize);
}
