import { inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { type Observable, map } from 'rxjs';

interface InterpretationTexts {
  /** Shown when there was nothing to interpret. */
  empty: string;
  /** Shown when the request failed without a reason. */
  failure: string;
}

type OpenInterpretation = (
  interpretation: () => Observable<object | null | undefined>,
  texts: InterpretationTexts,
) => Promise<boolean>;

/**
 * Has lab sheets interpreted and opens what came of it:
 *
 *     private readonly openInterpretation = openInterpretation();
 *
 *     open({ id }: MedicalReport) {
 *       return this.openInterpretation(() => this.server.interpretation(id), {
 *         empty: '未获取到记录详情~',
 *         failure: '服务器出错啦~',
 *       });
 *     }
 *
 * Gives whether the page is open.
 */
export function openInterpretation(): OpenInterpretation {
  const appNavCtrl = inject(AppNavController);
  const toastUtils = inject(ToastUtils);
  const interpreting = underLoading();

  return async (interpretation, { empty, failure }) => {
    // A reply without an interpretation is an answer too.
    const work = () => interpretation().pipe(map((pageInfo) => ({ pageInfo })));
    const reply = await interpreting(work, { failure, onlyReads: true });
    if (!reply) return false;
    const { pageInfo } = reply;
    const isThere = !!pageInfo && Object.keys(pageInfo).length > 0;
    if (isThere) await appNavCtrl.push('report-analyser/result-explanation', { pageInfo });
    else void toastUtils.showToast(empty);
    return isThere;
  };
}
