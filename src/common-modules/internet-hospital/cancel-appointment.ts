import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AlertUtils } from '@core/overlays/alert-utils';
import { underLoading } from '@core/overlays/under-loading';
import { map } from 'rxjs';
import { carriedOut } from './his-answers';
import { HisGatewayServer, type HisPatient } from './his-gateway.server';

/**
 * Cancels an appointment once the user has said yes. Says whether to look at it again: it may also be cancelled where the
 * answer was lost.
 */
export function cancelAppointment(): (
  appointment: HisPatient & { yyxh: Id },
  day: string,
  campus?: string,
) => Promise<boolean> {
  const alertUtils = inject(AlertUtils);
  const registrationServer = inject(HisGatewayServer);
  const run = underLoading();

  return async (appointment, day, campus) => {
    if (!(await alertUtils.confirm({ message: `确认取消${day}当天的挂号预约吗?` }))) return false;
    await run(() => registrationServer.putMzyyqx(appointment, campus).pipe(map(carriedOut)), { onlySets: true });
    return true;
  };
}
