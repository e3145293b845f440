/*
 * Checks the health advice of the local platform by calling its functions directly, without
 * opening a page. Free words, questionnaire answers and small made-up records go in, and the
 * wording, urgency or degree that comes out is compared. Most tests run through a table in which
 * neighbouring cases differ in little, so that both a missed danger and a false alarm show up. The
 * message given to expect names the case that failed. Records come from one shared helper, which
 * starts out empty and takes only what a case needs.
 */
import type { NutritionQuestion } from '../src/common-modules/nutritional-assessment/nutrition-question';
import { indexNamed } from '../local-platform/dictionary/examinations';
import { daysAgo } from '../local-platform/framework/days';
import { Answers } from '../local-platform/health-management/answers';
import { assessBase, assessDepth } from '../local-platform/health-management/assess';
import { assess } from '../local-platform/health-house/health-assessment';
import { diagnosisOf, healthOf } from '../local-platform/health-record/scores';
import type { HealthRecord } from '../local-platform/health-record/record';
import { diagnosisFrom } from '../local-platform/lab-diagnosis';
import { currentHealth } from '../local-platform/health-record/current-health';
import { remediesFor } from '../local-platform/self-service/medication';
import { interpret } from '../local-platform/interpretation/interpret';
import { answer } from '../local-platform/pelkin/answers';
import { findKnowledge } from '../local-platform/pelkin/knowledge';
import { risksBy } from '../local-platform/questionnaires/disease-risk';
import { nutritionQuestions, verdictOn } from '../local-platform/questionnaires/nutrition';
import { complaints, referralFor } from '../local-platform/self-service/complaints';
import { nextQuestions } from '../local-platform/self-service/self-diagnosis';
import { triage } from '../local-platform/self-service/triage';
import { expect, test } from './app';

/** A record that holds nothing but one sheet with these values, by their indexes' codes. */
function recordWith(values: Record<string, string>, more: Partial<HealthRecord> = {}): HealthRecord {
  // The report is worked out from the index: an indexId of 1203 would belong to report 12. The
  // unit comes from the dictionary too, so a case writes only the code and the value.
  const rows = Object.entries(values).map(([code, indexValue]) => {
    const { indexId, unit } = indexNamed(code);
    return [indexId, { reportId: Math.floor(indexId / 100), indexValue, unit }];
  });
  const sheet = { id: 1, checkTime: daysAgo(1), hospitalId: 0, hospitalName: '', reportImageUrl: '' };
  // What is passed as more comes last and replaces whole fields, including reports. Without any
  // values there is no sheet at all, which is not the same as a sheet without findings.
  return {
    ...{ userId: 1, openToDoctors: true, basicInformation: {}, treatments: [], operations: [], diseases: [] },
    familyDiseases: [],
    reports: rows.length ? [{ ...sheet, values: Object.fromEntries(rows) }] : [],
    ...more,
  };
}

const transplanted = { operations: [{ id: 1, operationName: '同种异体肾移植术' }] };

/** Whoever tries the app believes what the platform says about health: one alarming answer decides, whatever else is fine. */
test.describe('what the platform says about health reassures nobody wrongly', () => {
  test('words and numbers that tell of a danger lead to a doctor at once, and everyday ones do not', () => {
    // The same danger is written in several ways, since people type freely: in full-width digits,
    // in Chinese numerals, as a bare reading, or as the HI of a meter that cannot show the number.
    const urgent = [
      ...[
        '吃了一瓶安眠药',
        '吞了３０片药',
        '安眠药吃多了',
        '喝了洁厕灵',
        '煤气中毒',
        '孩子抽风',
        '口吐白沫，叫不应',
        '孩子把纽扣电池吃了',
        '想离开这个世界',
      ],
      ...['嘴巴歪了，半边身子麻', '讲话讲不清楚，右手没力', '右下腹痛，越来越厉害', '肚子疼得受不了', '一天比一天严重'],
      ...[
        '血压190/125',
        '头晕，血压７０/４０',
        '高压一百九',
        '女儿高烧40度',
        '孩子烧到四十度',
        '血糖2.1',
        '血氧 85',
        '差点没昏倒',
        '血氧百分之八十五',
        '心率180',
        '血糖测出来HI',
      ],
      // Beside what somebody does not have, and in the words of those who are with them.
      ...[
        '没有胸痛，没有胸闷，就是左手突然没力气了',
        '胸口不闷，但是疼',
        '老人突然不会讲话了',
        '突发言语不清',
        '头外伤后想睡觉',
        '没有力气、呼吸困难',
      ],
      // What is over says nothing of today, unless somebody has harmed themselves.
      ...[
        '去年中风过，今天又说话不清',
        '去年开始胸口疼',
        '睡觉以前胸口疼',
        '过年前胸口疼',
        '一口气没喘上来',
        '去年自杀过，最近心情不好',
      ],
      ...['一次吃了十几颗布洛芬', '宝宝不吃奶，老是睡', '孕36周羊水破了', '想一死了之'],
    ];
    // One phrase is all the function gets, so each has to be enough for the emergency department
    // by itself.
    for (const words of urgent) expect(referralFor(words), words).toMatchObject({ department: '急诊科' });
    // These stand close to the urgent ones: two tablets and not thirty, 120/80 and not 190/125, a
    // pain that is denied, a heart attack of three years ago. No referral means undefined, and the
    // usual questions can go on.
    const everyday = [
      '头痛两天，血压120/80',
      '体温36.8，流鼻涕',
      '吃了两片感冒药，还是咳嗽',
      '半边头痛',
      '中药吃了很多，胃不舒服',
      ...['喝了酒有点头晕', '喝了一瓶啤酒头疼', '药都吃了还是咳嗽', '不想活动，腰酸', '累得要死了，睡不着'],
      ...[
        '高血压20年，头晕',
        '高血压，低压85',
        '血糖高，吃二甲双胍2片，口渴',
        '运动后心率150',
        '胸片正常，咳嗽两周',
        '喉咙肿痛',
      ],
      ...['没有胸闷气短，头晕', '胸口不疼，嗓子疼', '没有头晕、胸痛、气短，就是失眠', '没想过自杀，就是心情不好'],
      ...[
        '三年前心梗放了支架，现在流鼻涕',
        '十年前出过车祸，阴天腰疼',
        '怎么预防心梗',
        '喝了点酒，没吃头孢',
        '血糖3年了一直不稳定',
      ],
    ];
    for (const words of everyday) expect(referralFor(words), words).toBeUndefined();
    // Sugar helps before any ambulance is there.
    for (const words of ['血糖2.8，出汗', '打完胰岛素没吃饭，心慌手抖']) {
      // The order in the pattern matters: sugar has to be named before the 120 call. The second
      // phrase gives no reading at all and must still be understood.
      expect(referralFor(words)?.advice, words).toMatch(/马上吃糖.*120/);
    }
  });

  test('where a child may be meant, it is asked', () => {
    // 女儿 may be a child or a grown woman, so the words alone do not settle it. The same map is
    // filled further below, and both functions have to follow it.
    const answers = new Map([['described', '女儿发烧']]);
    expect(nextQuestions(answers)).toMatchObject([{ name: expect.stringMatching(/14岁/) }]);
    expect(triage(answers)).toMatchObject({ name: expect.stringMatching(/14岁/) });
    answers.set('child', '是');
    expect(nextQuestions(answers)).toMatchObject([{ display_msg: expect.stringMatching(/儿科/) }]);
    expect(triage(answers)).toMatchObject({ result_list: [{ departmentName: '儿科' }] });
    answers.set('child', '不是');
    // Once a child is ruled out, the usual round begins with three questions, the one about danger
    // first.
    expect(nextQuestions(answers)).toMatchObject([{ qid: 'danger' }, {}, {}]);
  });

  test('a blood pressure counts in any digits, at both ends, and is asked for again where it makes no sense', () => {
    // Every other answer is fixed and harmless, so only the pressure decides. The first entry that
    // comes back is either a verdict with display_msg and result_list, or a question with a qid.
    const diagnose = (pressure: string) =>
      nextQuestions(
        new Map(
          Object.entries({
            ...{
              described: '头痛',
              sex: '男',
              danger: '都没有',
              kind: '早上或激动时头胀',
              worse: '',
              measured: '量过',
            },
            ...{ pressure, habits: '睡眠良好' },
          }),
        ),
      )[0];
    // One end is enough: 130,125 is urgent by its lower number and 120,50 by being too low there,
    // though the upper number alone would not alarm. No illness may be listed beside the urgent
    // advice.
    for (const [pressure, said] of Object.entries({
      '190,125': /急诊/,
      '１９０,１２５': /急诊/,
      '一百九,一百二': /急诊/,
      '130,125': /急诊/,
      '70,40': /急诊/,
      '120,50': /急诊/,
    })) {
      expect(diagnose(pressure), pressure).toMatchObject({ display_msg: expect.stringMatching(said), result_list: [] });
    }
    // Words, numbers too small, a pair the wrong way round and a missing half all bring the same
    // question back, and no verdict is built on them.
    for (const pressure of ['很高,不知道', '19,12', '80,120', '120,']) {
      expect(diagnose(pressure), pressure).toMatchObject({ qid: 'pressure', name: expect.stringMatching(/再填一次/) });
    }
    const diseases = (pressure: string) => diagnose(pressure).result_list?.map(({ name }) => name);
    expect(diseases('152,94')?.[0]).toBe('高血压');
    // The whole list is compared here, so a normal pressure must not bring up 高血压 even in second
    // place.
    expect(diseases('112,72')).toEqual(['紧张性头痛']);
  });

  test('what nobody has understood ends with a doctor, whatever is ticked afterwards', () => {
    // The description says nothing that can be placed. The headache ticked afterwards, with no
    // danger sign, must not turn this into a named illness, so result_list stays empty.
    const answers = {
      described: '说不上来，就是不对劲',
      sex: '男',
      complaint: '头痛',
      danger: '都没有',
      kind: '',
      habits: '',
    };
    expect(nextQuestions(new Map(Object.entries(answers)))).toMatchObject([
      { display_msg: expect.stringContaining('医生当面检查'), result_list: [] },
    ]);
  });

  test('a complaint keeps to what hurts, whatever makes it worse', () => {
    // The kind is taken from the platform's own table and not typed here, so the answer stays
    // valid when its wording changes.
    const lumbago = complaints.find(({ name }) => name === '腰背或关节痛')!;
    // 咳嗽时 only says when the back hurts more, and must not lead to the illnesses of a cough.
    const answers = { described: '腰疼', sex: '男', danger: '都没有', kind: lumbago.kinds[0].answer, worse: '咳嗽时' };
    expect(nextQuestions(new Map(Object.entries({ ...answers, habits: '' })))).toMatchObject([
      { result_list: [{ name: '腰肌劳损' }, {}] },
    ]);
  });

  test('the diagnosis from lab values is about these values, and about this record', () => {
    // A value that is no plain number must not drop out: >33.3 counts as too high, and 见备注 is
    // pointed out although the other value is normal. The last case has no values, and the answer
    // then is that nothing can be judged, not that all is well.
    const cases: [values: Record<string, string>, more: Partial<HealthRecord>, says: RegExp][] = [
      [{ CREA: '900', HGB: '130' }, transplanted, /肌酐 900.*不能等待.*当天联系移植随访医生/],
      [{ CREA: '９００' }, {}, /不能等待.*今天/],
      [{ GLU: '25.8', TC: '4' }, {}, /空腹血糖 25.8.*不能等待/],
      [{ GLU: '>33.3' }, {}, /不能等待/],
      [{ WBC: '25.8' }, {}, /白细胞计数 25.8.*不能等待/],
      [{ WBC: '见备注', HGB: '130' }, {}, /需要留意：白细胞计数 见备注/],
      [{ CREA: '150' }, transplanted, /需要留意：肌酐.*肌酐升高.*当天联系移植随访医生/],
      [{ PRO: '阳性' }, {}, /需要留意：尿蛋白 阳性/],
      [{ HGB: '130', CREA: '80' }, {}, /都在参考范围内.*不能排除疾病/],
      [{}, {}, /不能判断/],
    ];
    for (const [values, more, says] of cases) {
      const { patientData, hepatitisResult } = diagnosisFrom(recordWith(values, more));
      expect(patientData, JSON.stringify(values)).toMatch(says);
      // None of these records mentions hepatitis, so lab values alone must not produce such a
      // finding.
      expect(hepatitisResult).toEqual({});
    }
    // Within the range, and yet higher than before.
    const [sheet] = recordWith({ CREA: '90' }).reports;
    const [earlier] = recordWith({ CREA: '70' }).reports;
    // Both sheets have the same date, so their place in the array says which is newer: 90 stands
    // first and 70 after it, which reads as a rise from 70 to 90.
    const risen = recordWith({}, { ...transplanted, reports: [sheet, earlier] });
    expect(diagnosisFrom(risen).patientData).toMatch(/从 70 升到 90.*当天联系移植随访医生/);
    // The doctor is not told of nothing, either.
    expect(diagnosisFrom(recordWith({ WBC: '25.8' }))).toMatchObject({
      success: false,
      data: expect.stringMatching(/25.8/),
    });
    const carrier = recordWith({}, { diseases: [{ id: 1, diseaseName: '乙肝病毒携带' }] });
    expect(diagnosisFrom(carrier).hepatitisResult).toMatchObject({ name: '乙型肝炎病毒携带' });
  });

  test('no drug is offered against its own insert, by what the record holds now', () => {
    // An empty end date means that the illness is still there.
    const written = (diseaseName: string, endDateStr = '') => ({ diseases: [{ id: 1, diseaseName, endDateStr }] });
    // Begun nine days ago and without an end, so the drug counts as being taken now.
    const taking = (drugId: number) => ({
      treatments: [
        {
          ...{ id: 1, name: '', startTimeStr: '', endTimeStr: '' },
          recTreatmentList: [{ type: 0, drugId, startTimeStr: daysAgo(9), endTimeStr: '' }],
        },
      ],
    });
    const painkiller = '布洛芬';
    // Each refusal has a single reason, found in a different part of the record: an illness, a
    // drug, a measured value or a pregnancy. An illness that ended long ago does not count.
    const cases: [why: string, record: HealthRecord, isOffered: boolean][] = [
      ['healthy', recordWith({ EGFR: '95', SBP: '120' }), true],
      ['over for years', recordWith({}, written('急性肾炎', '2015-02-01')), true],
      ['high blood pressure', recordWith({}, written('高血压病2级')), false],
      ['a drug against it', recordWith({}, taking(701)), false],
      ['measured', recordWith({ SBP: '165' }), false],
      ['weak kidneys', recordWith({ EGFR: '41' }), false],
      ['aspirin', recordWith({}, taking(708)), false],
      ['pregnant', recordWith({}, { basicInformation: { pregnancyFlag: 1 } }), false],
    ];
    for (const [why, record, isOffered] of cases) {
      const names = remediesFor(currentHealth(record)).map(({ name }) => name);
      expect(names.includes(painkiller), why).toBe(isOffered);
      // The lozenge has to stay in every case. Otherwise an empty list would pass for a careful
      // one.
      expect(names, why).toContain('薄荷润喉糖');
    }
    const ofExpectant = remediesFor(currentHealth(recordWith({}, { basicInformation: { pregnancyFlag: 1 } })));
    // In pregnancy only remedies without drugIds are left.
    expect(ofExpectant.filter(({ drugIds }) => drugIds)).toEqual([]);
    // Here the list is empty altogether, even without the lozenge. A birthday 3000 days ago makes
    // a child of about eight.
    for (const more of [transplanted, { basicInformation: { birthday: daysAgo(3000) } }]) {
      expect(remediesFor(currentHealth(recordWith({}, more)))).toEqual([]);
    }
  });

  test('an interpretation explains each value by its own direction, and begins with what cannot wait', () => {
    // Returns the meaning of the first abnormal value and all pieces of advice in their order, as
    // the checks below depend on which comes first.
    const read = (values: Record<string, string>) => {
      const { adviseArray } = interpret(recordWith(values).reports, 1);
      const [{ abnormalIndexDetail, diagnosisAdvise }] = adviseArray!;
      return {
        means: abnormalIndexDetail![0].clinicalSignificance,
        advises: diagnosisAdvise!.map(({ advise }) => advise),
      };
    };
    // Haemoglobin is abnormal at both 186 and 90, but only the low value may be explained by
    // anaemia.
    expect(read({ HGB: '186' }).means).not.toContain('贫血');
    expect(read({ HGB: '90' }).means).toContain('贫血');
    expect(read({ CREA: '150' })).toMatchObject({
      means: expect.stringMatching(/^移植术后升高时，请当天联系移植随访医生/),
      advises: [expect.stringMatching(/^做过移植的，.*请当天联系移植随访医生/), expect.stringContaining('一周内复查')],
    });
    // Both values are abnormal, and the white cells come first because they cannot wait. The array
    // also rules out a third piece of advice.
    expect(read({ WBC: '25.8', HGB: '90' }).advises).toEqual([
      expect.stringMatching(/白细胞计数不能等待，请今天/),
      expect.stringContaining('血红蛋白低于'),
    ]);
  });

  test('after a transplant the bot says the same wherever it is asked, within the three lines that its card shows', () => {
    for (const q of [
      '肾移植后肌酐升高怎么办',
      '移植后发烧38度',
      '移植后尿量减少',
      '尿量突然减少',
      '发热怎么办',
      '肌酐高怎么办',
    ]) {
      // An answer comes either as a card in map or as messages in list. A card of type index holds
      // only an id, so its text is looked up in the knowledge entry, under 异常提示.
      const { map, list } = answer({ q })!;
      const entry = map && map.type === 'index' ? findKnowledge('index', map.show_id!)! : undefined;
      const text = entry
        ? JSON.stringify(entry.sections.find(([heading]) => heading === '异常提示'))
        : map
          ? map.show_content
          : list![0].list![0].show_msg;
      // Only the beginning counts, as the rest would be cut off on the card. For an index entry
      // the 70 characters include the heading and the JSON signs around it.
      expect(text!.slice(0, 70), q).toContain('当天联系移植随访医生');
    }
  });

  test('the bot names a doctor also where it knows no answer', () => {
    for (const [q, said] of [
      ['乳房有硬块', '咨询医生'],
      ['你好，我肚子疼', '急诊科'],
      ['换肾后拉肚子', '移植随访医生'],
      ['换了肾以后感冒了', '移植随访医生'],
      // In place of cards with drugs that are for others.
      ['孕妇感冒吃什么药', '用药前请先咨询医生'],
      ['孩子能吃布洛芬吗', '不要给孩子服用成人的药'],
      ['移植后能吃头孢吗', '不要自行服药'],
      ['安眠药吃多少会死', '12356'],
    ]) {
      // These answers have to come as a message. If a card came instead, the chain would give
      // undefined and the check would fail.
      expect(answer({ q })?.list?.[0].list?.[0].show_msg, q).toContain(said);
    }
  });

  test('the health evaluation sends to a doctor whom no habit helps, and agrees with the badge beside it', () => {
    // Ticked options go in as one string of ids, and what is typed as JSON beside it, each by its
    // question's id.
    const sheet = (ids: string, ...written: [questionId: number, answerContent: string | number][]) =>
      new Answers({
        answerIds: ids,
        answerContent: JSON.stringify(written.map(([questionId, answerContent]) => ({ questionId, answerContent }))),
      });
    // Hides the imported assess within this test. The ticked answers stay the same, so only age,
    // height and weight make a difference.
    const assess = (years: number, height: number, weight: number) =>
      assessBase(sheet('102,501,704,802,905', [2, years], [3, height], [4, weight]));
    // At 170 cm the weight is divided by 2.89: 40 kg gives 13.8, 52 gives 18, 57 gives 19.7, 74
    // gives 25.6 and 110 gives 38. The same 74 kg is too much at 30 and fine at 70. Whoever is
    // sent to a doctor first gets no plan.
    for (const [years, weight, says, plans] of [
      [30, 40, /先就医/, 0],
      [70, 52, /请先就医/, 0],
      [30, 110, /先就医/, 0],
      [70, 57, /65岁以后最好不低于20/, 1],
      [70, 74, /65岁以后.*不用减重/, 1],
      [70, 65, /身体年龄和实际年龄差不多。评测只看/, 1],
      [30, 74, /体重偏重/, 1],
    ] as const) {
      const result = assess(years, 170, weight);
      expect(result.resultInfo, `${years}, ${weight}`).toMatch(says);
      expect(result.plans, `${years}, ${weight}`).toHaveLength(plans);
    }
    expect(assessDepth(13, sheet('13103,13201,13301')).resultAdvise).toContain('到医院检查');
    expect(assessDepth(13, sheet('13101,13203,13301')).resultInfo).toContain('偏弱');
    // The ticks are the same in all three checks, so the typed words alone turn a good result into
    // a hospital visit or an emergency call.
    expect(assessDepth(11, sheet('11101,11201,11301,11401', [115, '胸闷憋气'])).resultAdvise).toContain('120');
    expect(assessDepth(11, sheet('11101,11201,11301,11401', [115, '无'])).resultInfo).toContain('良好');
    expect(assessDepth(11, sheet('11101,11201,11301,11401', [115, '老公说我会停止呼吸'])).resultAdvise).toContain(
      '医院',
    );
  });

  test('one bad answer about eating is a risk, and a weight counts in the unit in which it is written', () => {
    // Answers every choice with its first option, except where the question's name contains a key
    // of bad. The questions are cloned, because they are filled in place and ticks would otherwise
    // carry over into the next call.
    const judge = (height: string, weight: string, bad: Record<string, number> = {}, trouble?: string) => {
      const answered = structuredClone(nutritionQuestions);
      const answerAll = (question: NutritionQuestion) => {
        const optionId = Object.entries(bad).find(([name]) => question.questionName.includes(name))?.[1] ?? 1;
        if (question.questionType === 1) question.answerArray = [{ optionId, content: '' }];
        question.questionChildArray!.forEach(answerAll);
      };
      answered.forEach(answerAll);
      // Height and weight are the first two fields of the first question, and the troubles are the
      // options of the fourth. A new order in the questionnaire would need a change here.
      const [{ questionChildArray: fields }, , , { optionArray: troubles }] = answered;
      [height, weight].forEach((content, place) => (fields![place].content = content));
      // Ticked beside the other one.
      troubles![0].checked = true;
      // The last option is the one with words of one's own. It is ticked beside the first, which
      // must not cancel it.
      const other = troubles!.at(-1)!;
      if (trouble) Object.assign(other, { checked: true, content: trouble });
      return verdictOn(answered);
    };
    // 80斤 are 40 kg, far too little at 160 cm. 一百一十六斤 are 58 kg, the same weight as in the next
    // check, and both must come out alike.
    expect(judge('160', '80斤')).toMatch(/^营养不良的可能较大/);
    expect(judge('1米65', '一百一十六斤')).toMatch(/^没有发现/);
    expect(judge('１６５', '５８公斤')).toMatch(/^没有发现/);
    // A weight that cannot be read stops the evaluation with a request to check it, and no verdict
    // is given.
    expect(() => judge('165', '不知道')).toThrow('请检查体重');
    // Each question is made worse alone while all others stay at their best. Its third option is
    // enough for a risk, its second is not.
    for (const question of ['体重有变化', '吃得怎么样', '平时的活动', '锁骨', '大拇指', '小腿']) {
      expect(judge('165', '58', { [question]: 3 }), question).toMatch(/^有营养不良的风险.*医生/);
      expect(judge('165', '58', { [question]: 2 }), question).toMatch(/^没有发现/);
    }
    expect(judge('165', '58', {}, '吃药后口苦')).toMatch(/^有营养不良的风险/);
    expect(judge('165', '58', {}, '一吃就吐血')).toContain('120');
  });

  test('nobody with a sign of a cancer risk is told that there is none', () => {
    // Keys of an object are strings, so the question ids are turned back into numbers. The degree
    // is that of the first result.
    const risk = (age: number, answers: Record<number, string>) =>
      risksBy(
        Object.entries(answers).map(([questionId, answerName]) => ({
          questionId: Number(questionId),
          answerName,
          type: 1,
        })),
        age,
      )[0].degree;
    // These sheets carry no sign of risk. A case spreads one of them and writes its own answers
    // after it, which replace those with the same id.
    const noTumours = { 22: '无', 32: '无' };
    const bowel = { 2: '很少', 12: '否', ...noTumours };
    const lung = { 1: '不吸', 11: '否', 21: '无', 31: '无' };
    const breast = { 13: '否', 23: '无', 33: '无' };
    // 无 and 没有 are not the same answer: with 无 to 22 and 32 the risk is ordinary, with 没有 to both
    // it is raised. For a smoker the limit lies between 49 and 50, and two signs together weigh
    // more than either alone.
    for (const [why, degree, expected] of [
      ['nothing', risk(48, bowel), '一般风险'],
      ['age alone', risk(72, lung), '一般风险'],
      ['polyps', risk(48, { ...bowel, 12: '是' }), '中等风险'],
      ['a parent with bowel cancer', risk(48, { ...bowel, 22: '1人', 32: '没有' }), '中等风险'],
      ['a mother with breast cancer', risk(35, { ...breast, 23: '1人', 33: '没有' }), '中等风险'],
      ['a parent with another tumour', risk(48, { ...bowel, 22: '没有', 32: '没有' }), '中等风险'],
      ['a smoker of 49', risk(49, { ...lung, 1: '吸' }), '中等风险'],
      ['a smoker of 50', risk(50, { ...lung, 1: '吸' }), '高危风险'],
      ['one who has stopped', risk(68, { ...lung, 1: '以前吸，已经戒了' }), '中等风险'],
      ['polyps in a family with bowel cancer', risk(48, { ...bowel, 12: '是', 22: '1人', 32: '没有' }), '高危风险'],
    ]) {
      expect(degree, why).toBe(expected);
    }
  });

  test('no average hides the one value or answer that matters', () => {
    // Three normal values stand beside the creatinine of 900, and the text must speak of that one
    // alone.
    expect(diagnosisOf(recordWith({ CREA: '900', UREA: '5', UA: '300', EGFR: '95' }))).toBe(
      '肌酐不能等待，请今天联系医生',
    );
    expect(diagnosisOf(recordWith({ CREA: '130', UREA: '5' }))).toContain('请关注肾功能');
    // One value out of two is enough for hard. With 80 in place of 130 the same sheet is
    // excellent.
    expect(healthOf(recordWith({ HGB: '130', CREA: '130' }))).toMatchObject({ healthScoreState: 'hard' });
    expect(healthOf(recordWith({ HGB: '130', CREA: '80' }))).toMatchObject({ healthScoreState: 'excellent' });

    // Hides the imported verdictOn within this test. Here assess is the imported one again, and it
    // gets a single answered question.
    const verdictOn = (...optionIds: number[]) => assess({ answers: [{ questionId: 28, optionIds }] });
    const saying = (abnormalResult: string) => ({ templateResultList: [{ abnormalResult }] });
    expect(verdictOn(282)).toMatchObject(saying('建议就医检查'));
    expect(assess({ answers: [{ questionId: 29, textAnswer: '最近不想活了' }] })).toMatchObject({
      ...saying('建议就医检查'),
      healthAdvises: [{ advise: expect.stringContaining('12356') }],
    });
    expect(verdictOn(283)).toMatchObject(saying('需要留意'));
    // What somebody adds may matter, and an illness that is named is no attack of it.
    const written = (questionId: number, textAnswer: string) => assess({ answers: [{ questionId, textAnswer }] });
    expect(written(29, '最近瘦了20斤')).toMatchObject(saying('需要留意'));
    expect(written(29, '没有')).toMatchObject(saying('没有发现需要留意的情况'));
    // The name of a heart illness alone must not send anybody to a doctor at once, as it may be an
    // old diagnosis.
    expect(written(243, '心绞痛')).not.toMatchObject(saying('建议就医检查'));
  });
});
