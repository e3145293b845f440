/*
 * Fills in and saves the cardholder form against a hospital and a platform that the tests answer
 * for. Saving goes in two steps: first the hospital's file is found by GETMZHZZJH, made by PUTHZJD
 * or updated by PUTHZXXGX, which gives the `patid`; then the platform stores the cardholder with
 * it as `patientId`. The tests check that a failure in the first step stops the second, and that a
 * retry uses a file again for the same person alone. Stored cardholders, the visit card and the
 * question before closing have their own group.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { settings } from '@core/environment/settings';
import { strDecode, strEncode } from '@core/http/block-cipher';
import { RequestFailure } from '@core/http/server-reply';
import { AlertUtils } from '@core/overlays/alert-utils';
import { type Scene, setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { UpdateMedicalCardHolderPage } from './update-medical-card-holder.page';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);
const read = (body?: object) =>
  JSON.parse(strDecode((body as { encodeString: string }).encodeString, ...settings.signatureKeys));

/**
 * Digits 7 to 14 of an identity number are the birth date, 19491231 for both. The 17th digit gives
 * the sex: 3 is odd and male, 2 is even and female. The expected `gender` and `birthdayStr` follow
 * from this.
 */
const zhou = { hzxm: '周建国', zjh: '110105194912310038', lxdh: '13800001001' };
const wu = { hzxm: '吴秀兰', zjh: '11010519491231002X', lxdh: '13800001002' };
/**
 * The same person as `zhou`, under the platform's field names. With `patientId` set, the
 * hospital's file is known and need not be looked for.
 */
const stored = {
  id: 7,
  name: zhou.hzxm,
  idCard: zhou.zjh,
  phoneNo: zhou.lxdh,
  gender: '男',
  birthdayStr: '19491231',
  patientId: 'P1',
};

const gateway = 'internetHospitalInterface/accessInterface';
const saving = 'recMedicalCardholder';

/** The hospital answers by action; `save` is what the platform says to the cardholder. */
function stageWith(hospital: Record<string, unknown>, scene: Scene = {}, save: () => unknown = () => ({})) {
  const buttons: { text: string; handler: () => void }[] = [];
  // Keeps the buttons in place of showing the alert, so that a test can read their texts and call
  // their handlers.
  const showAlert = async (alert: { buttons: typeof buttons }) => void buttons.push(...alert.buttons);
  const stage = setStage(UpdateMedicalCardHolderPage, {
    ...scene,
    replies: {
      // The answer is looked up when the request comes, so a test can change `hospital` between
      // two taps.
      [gateway]: (body: object) => encipher(hospital[read(body).action]),
      [saving]: save,
      ...scene.replies,
    },
    providers: [{ provide: AlertUtils, useValue: { showAlert } }],
  });
  const actions = () => stage.sent(gateway).map((body) => read(body));
  // Writes to the model and not to the fields, so no event of leaving a field is fired.
  const fill = (person: typeof zhou) => Object.assign(stage.page.formData, person);
  return { stage, actions, fill, buttons, saved: () => stage.sent(saving).map((body) => read(body)) };
}

const known = (patid: string) => ({ success: true, patinfos: [{ patid }] });
const done = { success: true };

describe('UpdateMedicalCardHolderPage', () => {
  it.each([
    ['known to the hospital', known('P1'), ['GETMZHZZJH', 'PUTHZXXGX'], 'P1'],
    ['not known', { success: false }, ['GETMZHZZJH', 'PUTHZJD'], 'P2'],
    ['not known, said by an empty list', { success: true, patinfos: [] }, ['GETMZHZZJH', 'PUTHZJD'], 'P2'],
  ])('stores somebody %s', async (_case, found, expected, patientId) => {
    // All three answers are ready in every case, so the calls made depend on what the page does
    // with `found`. P1 comes from the lookup and P2 from a new file, which tells the two ways
    // apart in what is saved.
    const { stage, actions, fill, saved } = stageWith({
      GETMZHZZJH: found,
      PUTHZJD: { success: true, patid: 'P2' },
      PUTHZXXGX: done,
    });
    await stage.enter();
    // As a phone's keyboard leaves it.
    fill({ ...wu, hzxm: `${wu.hzxm} `, zjh: `${wu.zjh.toLowerCase()} ` });
    // Two taps at once must give one file and one stored cardholder.
    await Promise.all([stage.tap('保存'), stage.tap('保存')]);

    expect(actions().map(({ action }) => action)).toEqual(expected);
    // The blank after the name and the number is cut off, and the final x is a capital again.
    expect(actions()[0].params).toEqual({ hzxm: wu.hzxm, zjh: wu.zjh });
    // The cursor has not left the field, and yet sex and birth date are those of the number.
    const person = { gender: '女', birthdayStr: '19491231', idCard: wu.zjh, name: wu.hzxm, phoneNo: wu.lxdh };
    expect(saved()).toEqual([{ id: null, ...person, patientId }]);
    expect(stage.told).toEqual(['保存成功']);
    expect(stage.closedWith).toHaveLength(1);
  });

  it('uses a file again after a failure, but never for another person', async () => {
    const hospital: Record<string, unknown> = {
      GETMZHZZJH: { success: false },
      PUTHZJD: { success: true, patid: 'P1' },
      PUTHZXXGX: done,
    };
    // The platform fails each time, so the page stays open and what it remembers of the hospital's
    // file is put to the test.
    const { stage, actions, fill, saved } = stageWith(hospital, {}, () => throwError(() => new RequestFailure()));
    await stage.enter();
    fill({ ...zhou, hzxm: '周建' });
    await stage.tap('保存');
    // The name is corrected while the identity number stays. The file P1, made a moment ago, is
    // updated and no second one is made.
    fill(zhou);
    await stage.tap('保存');
    hospital['GETMZHZZJH'] = known('P9');
    fill(wu);
    // Another name and another number: the file is looked for anew and P9 is found. The second tap
    // uses P9 without looking again.
    await stage.tap('保存');
    await stage.tap('保存');
    // Now the name changes but the number does not, and yet P9 must not be used: that would write
    // one person's name into the file of another. The page looks again, and as the hospital
    // refuses both calls, nothing is saved.
    hospital['GETMZHZZJH'] = hospital['PUTHZJD'] = { success: false, message: '该患者已建档' };
    // The number of the one is still there when the name of the other is typed.
    fill({ ...zhou, zjh: wu.zjh });
    await stage.tap('保存');

    expect(actions().map(({ action, params }) => [action, params.hzxm, params.patid])).toEqual([
      ['GETMZHZZJH', '周建', undefined],
      ['PUTHZJD', '周建', undefined],
      ['PUTHZXXGX', zhou.hzxm, 'P1'],
      ['GETMZHZZJH', wu.hzxm, undefined],
      ['PUTHZXXGX', wu.hzxm, 'P9'],
      ['PUTHZXXGX', wu.hzxm, 'P9'],
      ['GETMZHZZJH', zhou.hzxm, undefined],
      ['PUTHZJD', zhou.hzxm, undefined],
    ]);
    expect(saved().map(({ name, patientId }) => [name, patientId])).toEqual([
      ['周建', 'P1'],
      [zhou.hzxm, 'P1'],
      [wu.hzxm, 'P9'],
      [wu.hzxm, 'P9'],
    ]);
    // Four saves fail at the platform. The fifth ends at the hospital, whose own reason is shown.
    expect(stage.told).toEqual([...Array(4).fill('服务器出错啦~'), '该患者已建档']);
    expect(stage.closedWith).toEqual([]);
  });

  it.each([
    ['the hospital has a reason', { success: false, message: '手机号有误' }, ['手机号有误']],
    ['the hospital has none', { success: false }, ['服务器出错啦~']],
    ['the hospital says nothing', null, ['服务器出错啦~']],
  ])('stores nothing where %s', async (_case, answer, told) => {
    // The file is found but its update fails, with a reason, without one, or with no answer. The
    // platform must not be called in any of these cases.
    const { stage, fill, saved } = stageWith({ GETMZHZZJH: known('P1'), PUTHZXXGX: answer });
    await stage.enter();
    fill(zhou);
    await stage.tap('保存');
    expect(saved()).toEqual([]);
    expect(stage.told).toEqual(told);
  });

  describe('of a stored cardholder', () => {
    // `detail` is the enciphered answer to the page's request for holder 7; a test may put in
    // another.
    const scene = (detail: unknown = encipher(stored)): Scene => ({
      params: { holderId: 7 },
      replies: { 'recMedicalCardholder/read/detail': () => detail },
    });

    it('can be saved when only a second try has brought it', async () => {
      const replies = [throwError(() => new RequestFailure()), encipher(stored)];
      const { stage, actions } = stageWith(
        { PUTHZXXGX: done },
        { params: { holderId: 7 }, replies: { 'recMedicalCardholder/read/detail': () => replies.shift() } },
      );
      await stage.enter();
      await stage.tap('点击重试');
      await stage.tap('保存');
      const { hzxm, lxdh } = zhou;
      // No lookup comes first, as the stored `patientId` names the file. If the first failure had
      // left an empty form, the save would have had no P1.
      expect(actions()).toEqual([{ action: 'PUTHZXXGX', params: { patid: 'P1', hzxm, lxdh } }]);
      expect(stage.told).toEqual(['保存成功']);
    });

    it('is saved once more without a question where the answer was lost', async () => {
      // Status 0 means that no answer arrived, so the cardholder may have been stored or not.
      // `confirms: false` would decline a question, so the second save could not succeed if one
      // were asked.
      const answers = [throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 }))), {}];
      const { stage } = stageWith({ PUTHZXXGX: done }, { ...scene(), confirms: false }, () => answers.shift());
      await stage.enter();
      await stage.tap('保存');
      expect(stage.closedWith).toEqual([]);
      await stage.tap('保存');
      expect([stage.told.at(-1), stage.closedWith.length]).toEqual(['保存成功', 1]);
    });

    // `count` is how many times the cardholder is stored. An identity number in place of a card
    // number is no card, and counts like an empty list.
    it.each([
      ['a new number', { success: true, patinfos: [{ bxh: 'B1' }] }, ['绑定成功'], 1],
      ['the identity number', { success: true, patinfos: [{ bxh: zhou.zjh }] }, [expect.stringContaining('首诊')], 0],
      ['an empty list', { success: true, patinfos: [] }, [expect.stringContaining('首诊')], 0],
      ['a refusal', { success: false }, ['绑定就诊卡号失败'], 0],
    ])('fetches the visit card: %s', async (_case, answer, told, count) => {
      const { stage, saved } = stageWith({ GETMZHZPATID: answer }, scene());
      await stage.enter();
      // A phone number half typed. The saved cardholder must be the stored one plus the card
      // number, without this change.
      stage.page.formData.lxdh = '138';
      await stage.page.getBxh();
      expect(stage.told).toEqual(told);
      expect(saved()).toEqual(Array(count).fill({ ...stored, patientIdCard: 'B1' }));
      // The button goes once there is a card, and stays for another try where there is none.
      expect(stage.text.includes('获取卡号')).toBe(!count);
    });

    it('finds the file of somebody whom the hospital has no number of, who may correct the name', async () => {
      // The stored name is wrong and `patientId` is missing, so the file has to be found with the
      // name as corrected in the form.
      const unknown = { ...stored, name: '周建果', patientId: null };
      const { stage, actions, fill, saved } = stageWith(
        { GETMZHZZJH: known('P1'), PUTHZXXGX: done },
        scene(encipher(unknown)),
      );
      await stage.enter();
      expect(stage.text).toContain('医院还没有关联此持卡人的档案');
      expect(stage.text).not.toContain('获取卡号');
      fill(zhou);
      await stage.tap('保存');
      expect(actions()[0]).toEqual({ action: 'GETMZHZZJH', params: { hzxm: zhou.hzxm, zjh: zhou.zjh } });
      // Equal to `stored` in full: the name is corrected, P1 is filled in and the id is still 7.
      expect(saved()).toEqual([stored]);
    });

    it.each([
      ['nothing has changed', zhou.lxdh, false],
      ['the phone number has changed', '139', true],
    ])('asks before it closes: %s', async (_case, phone, asks) => {
      const { stage, buttons } = stageWith({}, scene());
      await stage.enter();
      stage.page.formData.lxdh = phone;
      await stage.goBack();
      expect(buttons.map(({ text }) => text)).toEqual(asks ? ['放弃', '保存'] : []);
      // Where the page asks, the first button gives the changes up and closes it. Where nothing
      // has changed there is no button, and `goBack` has closed the page already.
      buttons[0]?.handler();
      expect(stage.closedWith).toHaveLength(1);
    });
  });
});
