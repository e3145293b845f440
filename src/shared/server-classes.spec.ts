/*
 * Checks the requests of three server classes against one table: each row makes a call and names
 * the method, server key, path and parameters it must lead to. The HTTP client is replaced by a
 * mock that always gives the same reply, so the last column can tell whether a method hands on the
 * whole reply or only its `data`.
 */
import { TestBed } from '@angular/core/testing';
import { settings } from '@core/environment/settings';
import type { ServerKey } from '@core/environment/settings.type';
import { HttpClientZelkorin } from '@core/http/http-client-zelkorin';
import { ManagementServer } from './health-plan/management.server';
import { CommonServer } from './questionnaires/common.server';
import { type Observable, of } from 'rxjs';
import { RewardServer } from './rewards/reward.server';

describe('the requests that several features share', () => {
  const request = vi.fn(() => of({ httpCode: 200, data: 'data' }));
  const api = <T>(type: new () => T) =>
    TestBed.configureTestingModule({ providers: [{ provide: HttpClientZelkorin, useValue: { request } }] }).inject(
      type,
    );
  const common = () => api(CommonServer);
  const rewards = () => api(RewardServer);
  const plans = () => api(ManagementServer);
  const order = { articleId: 1, money: 5, orderForm: 'app' } as const;
  // Also passed where only `articleId` is asked for: the parameters go out as they are given,
  // paging included.
  const page = { articleId: 1, pageNum: 1, pageSize: 10 };
  const day = { userPlanId: 1, dateStr: '2021-3-1' };

  // The calls are wrapped in functions because the table is built before any test runs, while the
  // test bed has to be set up inside the test.
  it.each<[() => Observable<unknown>, string, ServerKey, string, object | undefined, 'reply' | 'data']>([
    [() => common().getUserInfo(), 'GET', 'o', 'questionnaire/getUserInfo', undefined, 'reply'],
    [() => rewards().createOrder(order), 'POST', 'h', 'articleReward/createOrder', order, 'reply'],
    [() => rewards().articleRewardUserList(page), 'POST', 'h', 'articleReward/articleRewardUserList', page, 'reply'],
    [
      () => rewards().articleRewardUserDetail(page),
      'POST',
      'h',
      'articleReward/articleRewardUserDetail',
      page,
      'reply',
    ],
    [() => rewards().getDoctorByArticle(page), 'POST', 'h', 'article/getDoctorByArticle', page, 'reply'],
    [() => plans().getCompleteState(), 'POST', 'o', 'hmUserAssessment/getCompleteState', undefined, 'data'],
    [() => plans().getAssessmentResult(), 'POST', 'o', 'hmUserAssessment/getAssessmentResult', undefined, 'data'],
    [() => plans().selectPlan(3), 'POST', 'o', 'hmUserPlan/selectPlan', { planId: 3 }, 'reply'],
    [() => plans().getTodayPlanDetail(), 'POST', 'o', 'hmUserPlan/getTodayPlanDetail', undefined, 'data'],
    [() => plans().getTodayPlanDetail(day), 'POST', 'o', 'hmUserPlan/getTodayPlanDetail', day, 'data'],
  ])('%s', (call, method, key, url, params, result) => {
    let answer: unknown;
    call().subscribe((value) => (answer = value));
    // The mock is shared by all rows, so only its latest call belongs to this one. Parameters
    // expected as undefined also match a request that leaves them out.
    expect(request).toHaveBeenLastCalledWith({ method, serverUrl: settings.serverBaseAddresses[key], url, params });
    expect(answer).toEqual(result === 'data' ? 'data' : { httpCode: 200, data: 'data' });
  });
});
