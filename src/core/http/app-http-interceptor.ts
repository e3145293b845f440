import {
  HttpContext,
  HttpContextToken,
  HttpErrorResponse,
  type HttpEvent,
  type HttpHandler,
  type HttpInterceptor,
  type HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { CommonLoginProvider } from '@core/login/common-login-provider';
import { unionIdState } from '@core/login/login-state';
import { Session, UserHasLeft } from '@core/login/session';
import { AlertUtils } from '@core/overlays/alert-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import {
  type Observable,
  catchError,
  defer,
  firstValueFrom,
  from,
  map,
  switchMap,
  takeUntil,
  tap,
  throwError,
} from 'rxjs';
import { Answers } from './answers';
import { readJson } from './read-json';
import { CHANGES_SESSION, QUIET, UNEXAMINED } from './request-marks';
import { NOT_LOGGED_IN, RequestFailure, type ServerReply } from './server-reply';

type Result = Observable<HttpEvent<unknown>>;

/** Gives what the caller gets in place of the failure, or nothing, which leaves the failure to the next resolver. */
type FailureResolver = (
  failure: RequestFailure,
  request: HttpRequest<unknown>,
  next: HttpHandler,
) => Result | undefined;

/** The request goes out for the second time, with a session that has just been renewed. */
const REPEATED = new HttpContextToken(() => false);

/** Turns every reply that is no success into a failure, and tells the user what the server has to say. */
@Injectable()
class BaseHttpInterceptor implements HttpInterceptor {
  private readonly alertUtils = inject(AlertUtils);
  private readonly toastUtils = inject(ToastUtils);
  private readonly answers = inject(Answers);
  private readonly resolvers = this.buildResolvers();

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Result {
    return request.context.get(UNEXAMINED) ? next.handle(request) : this.examine(request, next);
  }

  protected examine(request: HttpRequest<unknown>, next: HttpHandler): Result {
    const isUnsent = !navigator.onLine;
    return next.handle(request.clone({ responseType: 'text' })).pipe(
      map((event) => {
        if (!(event instanceof HttpResponse)) return event;
        this.answers.next();
        const reply = readJson<ServerReply | null>((event.body as string) || 'null');
        if (reply?.httpCode === 200) return event.clone({ body: reply });
        throw new RequestFailure(reply ?? {});
      }),
      catchError((error) => this.resolve(Object.assign(RequestFailure.of(error), { isUnsent }), request, next)),
    );
  }

  protected buildResolvers(): FailureResolver[] {
    return [
      (failure, { context }) => (context.get(QUIET) ? throwError(() => failure) : undefined),
      (failure) => this.serverUpdate(failure),
      (failure) => this.serverMessage(failure),
      (failure) => throwError(() => failure),
    ];
  }

  private resolve(failure: RequestFailure, request: HttpRequest<unknown>, next: HttpHandler): Result {
    for (const resolver of this.resolvers) {
      const result = resolver(failure, request, next);
      if (result) return result;
    }
    return throwError(() => failure);
  }

  private serverUpdate(failure: RequestFailure): Result | undefined {
    if (!(failure.cause instanceof HttpErrorResponse && failure.cause.status === 404)) return undefined;
    void this.alertUtils.showAlert({ message: '系统更新中请稍后再试', buttons: ['知道了'] });
    return throwError(() => failure);
  }

  private serverMessage(failure: RequestFailure): Result | undefined {
    const { httpCode, message, msg } = failure.body;
    if (httpCode === undefined || httpCode === NOT_LOGGED_IN) return undefined;
    if (message || msg) void this.toastUtils.showToast((message || msg)!);
    return throwError(() => failure);
  }
}

/**
 * Ties every request to the user who made it. It waits while the session changes hands, its reply is dropped when another
 * user has come in meanwhile, and where the session has lapsed, the session is renewed and the request sent once more.
 */
@Injectable()
export class AppHttpInterceptor extends BaseHttpInterceptor {
  private readonly session = inject(Session);
  private readonly stateService = inject(StateService);
  private readonly commonLoginProvider = inject(CommonLoginProvider);
  private readonly userLeaves = this.session.left.pipe(switchMap(() => throwError(() => new UserHasLeft())));

  protected override examine(request: HttpRequest<unknown>, next: HttpHandler): Result {
    if (request.context.get(CHANGES_SESSION)) return super.examine(request, next).pipe(takeUntil(this.userLeaves));
    const forThisUser = this.onlyForThisUser(next);
    const send = () => super.examine(request, forThisUser);
    return this.session.follow(
      defer(() => (this.session.isUnclear ? from(this.sessionClear()).pipe(switchMap(send)) : send())),
    );
  }

  protected override buildResolvers(): FailureResolver[] {
    return [(failure, request, next) => this.relogin(failure, request, next), ...super.buildResolvers()];
  }

  private async sessionClear(): Promise<void> {
    await this.session.changesEnded();
    const isSomebodyIn = this.stateService.getState(unionIdState.stateName)?.mainUnionId;
    if (this.session.isUnclear && isSomebodyIn) await firstValueFrom(this.commonLoginProvider.autoRelogin());
  }

  /** Sends nothing, and brings nothing back, once another user is in. */
  private onlyForThisUser(next: HttpHandler): HttpHandler {
    const { owner } = this.session;
    const check = () => {
      if (owner !== this.session.owner) throw new UserHasLeft();
    };
    return {
      handle: (request) =>
        defer(() => {
          check();
          return next.handle(request);
        }).pipe(tap({ next: check, error: check })),
    };
  }

  private relogin(failure: RequestFailure, request: HttpRequest<unknown>, next: HttpHandler): Result | undefined {
    const { context } = request;
    // Refused once more with the new session, it is this one operation that the user may not use.
    const isFinal = context.get(REPEATED) || context.get(CHANGES_SESSION);
    if (failure.body.httpCode !== NOT_LOGGED_IN || isFinal) return undefined;
    const repeated = request.clone({
      context: new HttpContext().set(REPEATED, true).set(QUIET, context.get(QUIET)),
    });
    return this.commonLoginProvider.autoRelogin().pipe(switchMap(() => super.examine(repeated, next)));
  }
}
