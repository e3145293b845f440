import { type ServerReply, dataOrRefusal } from '@core/http/server-reply';
import type { FailureTexts } from '@core/overlays/tell-failure';
import { type PageRequest, pagedList } from '@shared/lists/paged-list';
import { type Observable, map } from 'rxjs';

type Search<T> = (query: PageRequest & { keyword: string }) => Observable<ServerReply<{ list?: T[] | null }>>;

/**
 * Doctors by name, department or hospital. A new search takes the former ones away at once:
 *
 *     readonly doctors = doctorSearch((query) => this.groupServer.queryDoctorList(query));
 *
 *     <search-field (searched)="doctors.search($event)" />
 *     <more-rows [list]="doctors.list" [text]="doctors.waiting" />
 */
export function doctorSearch<T>(load: Search<T>, texts?: FailureTexts) {
  const list = pagedList(
    (page, keyword: string) => load({ keyword, ...page }).pipe(map((reply) => dataOrRefusal(reply).list)),
    {
      query: '',
      ...texts,
    },
  );
  let initMessage = '正在载入中哦，请稍等......';
  return {
    list,
    get waiting() {
      return list.rows.length ? '正在加载中...' : initMessage;
    },
    search(keyword: string) {
      initMessage = '正在搜索中，请稍等......';
      void list.search(keyword);
    },
  };
}
