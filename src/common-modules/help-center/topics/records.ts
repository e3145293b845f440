/*
 * Holds the help texts about health records and medicine reminders, keyed by topic type. Patients
 * and doctors get the same wording where the steps are the same: one template is reused as it is,
 * and the reminder text is built by a function that is called with a set of pictures for each
 * role. In the web builds doctors open the patients' versions of both. The file name healthInfo-2
 * is also written out in the web catalogue, which keeps that picture local, so it can't be renamed
 * here alone.
 */
import { type HelpPicture, type HelpTemplate, type HelpTemplates, picture } from './help-template';

/** The record opens in its short form for patients, and in its full one for doctors. Only the short one has “新增信息”. */
const shortForm = '在首页点【健康档案】；如果看到【精简版健康档案】，请点它。';

/**
 * Stands under `healthUpload` and `doctorhealthUpload`, so an edit changes both. The first
 * paragraph and its picture are common to both ways of entering a report; after that come typing
 * with pictures 2 to 4, and photographing with pictures 5 to 8. Blocks are shown in array order,
 * so a paragraph that moves has to take its pictures along.
 */
const healthUpload: HelpTemplate = {
  heading: '如何上传化验单？',
  blocks: [
    `${shortForm}然后点右上角的【新增信息】，选择【报告单】。接下来有两种录入方法，任选一种就可以。`,
    picture('healthUpload-1', '健康档案页面：点右上角的“新增信息”后弹出菜单，第一项是“报告单”', 360),
    '手动录入：点【手动录入】，选择化验单的类型，例如【血脂】。填好【检查日期】和【检查医院】，照着化验单输入每一项的数值。不正常的数值会马上标出箭头：向上是偏高，向下是偏低。最后点【保存】。',
    picture('healthUpload-2', '报告单录入页面：第一项是“手动录入”', 340),
    picture('healthUpload-3', '化验单类型选择页面：“血脂”在生化检验一栏', 400),
    picture('healthUpload-4', '创建报告单页面：总胆固醇的数值偏高，标着向上的箭头，页面底部是“保存”', 560),
    '拍照录入：点【拍照录入】，再点【拍照上传】，给化验单拍照，或者从手机相册里选一张照片。照片传好以后点【开始解析】，手机会读出常见化验单上的数值。请照着化验单核对一遍，改正读错的地方，再点【保存】。',
    picture('healthUpload-5', '报告单录入页面：第二项是“拍照录入”', 340),
    picture('healthUpload-6', '拍照录入页面：左下角是“拍照上传”', 360),
    picture('healthUpload-7', '拍照录入页面：照片已经传好，右下角是“开始解析”', 320),
    picture('healthUpload-8', '报告单解析确认页面：读出的数值排成一列，页面底部是“保存”', 560),
  ],
};

/** Medicine reminders, in the pictures of patients or of doctors: one for each step, and two for the third. */
const settingRemind = (
  entry: HelpPicture,
  list: HelpPicture,
  plans: HelpPicture,
  frequency: HelpPicture,
  time: HelpPicture,
  toggle: HelpPicture,
  result: HelpPicture,
): HelpTemplate => ({
  heading: '如何设置用药提醒？',
  blocks: [
    `提醒您吃药的是 Vandrel 手机应用；在微信里打开 Vandrel 时，到了时间不会响铃。\n\n手机只提醒健康档案里记着的药。还没有记的话，请先记下来：${shortForm}然后点右上角的【新增信息】，把药填写在【治疗记录】里；器官移植后的抗排异药，填写在【免疫方案】里。`,
    '1. 点屏幕右下角的【我的】，点【健康助手】，再点【用药提醒】。',
    entry,
    '2. 这里列出您正在吃的药。药名下面有时间的，手机会按时提醒；想改时间，就点【编辑】。如果药名下面写着“暂无对应提醒方案”，请点右上角的【新增】。更快的办法是点药名下面的【添加提醒】，这样只做第 4 步就可以。',
    list,
    '3. 点【添加更多】，再点【选择方案】，选出和这种药一样的用药次数，然后点【确定】。例如隔天吃一次的药，选“2天 1次”。',
    plans,
    frequency,
    '4. 点【第1次用药时间】，选好时间，再点【确定】。页面上有几次用药时间，就选几个。然后点右上角的【保存】。',
    time,
    '5. 最上面的【开启用药提醒】平时是打开的。不想再收到提醒时，可以在这里关掉。',
    toggle,
    '6. 点左上角的箭头，回到用药提醒页面，药名下面就有了提醒时间。到了时间，手机会提醒您吃药。',
    result,
  ],
});

/**
 * Both calls of `settingRemind` use this picture, but for different steps: patients see it as
 * `time` in step 4, the fifth argument, and doctors as `frequency` in step 3, the fourth. The
 * arguments there go by position and all have the same type, so two that are swapped still compile
 * and merely put a picture under the wrong step. It has to be declared above `records`, which
 * reads it while the module loads.
 */
const frequencyChosen = picture('settingRemind-4', '用药提醒页面：方案“2天1次”下面是“第1次用药时间”', 320);

/** Health records: what is in them, who may see them, and the medicine reminders. */
export const records: HelpTemplates = {
  healthInfo: {
    heading: '通用指标和器官移植',
    blocks: [
      '在首页点【健康档案】，再点【完整版健康档案】。基本信息下面是您最关心的几项，例如糖尿病患者的血糖和当前治疗。\n\n' +
        '做过器官移植的人，可以点右上角的【切换模板】，选择【肾移植】，这里就改为显示免疫方案、肌酐和药物浓度。\n\n' +
        '点一项检查指标，例如血糖或肌酐，可以看以前的数值。点【当前治疗】或【免疫方案】，可以查看和更新用药。点“肾移植”右边的【新增】或【编辑】，可以填写手术信息。',
      picture('healthInfo-1', '完整版健康档案页面：右上角是“切换模板”，基本信息下面是糖尿病患者关心的几项', 520),
      picture('healthInfo-2', '选择肾移植以后：这一栏显示免疫方案、肌酐等，右边是“新增”', 520),
    ],
  },
  healthUpload,
  setUpHealth: {
    heading: '如何建立亲情账户？',
    blocks: [
      '在首页点【健康档案】；如果看到【完整版健康档案】，请点它。然后点基本信息里的头像。这里列出您和亲属的账户：\n\n' +
        '点一位亲属的名字，再点左上角的箭头，就能查看和管理这位亲属的档案。想回到自己的档案，就用同样的方法点自己的名字。\n\n' +
        '名单里还没有这位亲属时，点右上角的【新增】，填好每一项，再点【保存】。',
      picture('setUpHealth-1', '完整版健康档案页面：基本信息里有您的头像', 360),
      picture('setUpHealth-2', '切换账户页面：列出您本人和亲属，右上角是“新增”', 300),
    ],
  },
  export: {
    heading: '如何导出健康档案？',
    blocks: [
      '在首页点【健康档案】，再点【完整版健康档案】，然后点【导出健康档案】。\n\n' +
        '填写您的电子邮件地址，选择文件格式：excel 是表格，pdf 适合阅读和打印。最后点【提交】。\n\n' +
        '工作人员审核通过以后，档案会发到您的邮箱，一般半小时内就能收到。',
      picture('export-1', '完整版健康档案页面：左上方是“导出健康档案”', 320),
      picture('export-2', '导出健康档案页面：填好了电子邮件地址和格式，下面是“提交”', 500),
    ],
  },
  patientauthorize: {
    heading: '关于健康档案的授权？',
    blocks: [
      '点屏幕右下角的【我的】，往下滑，点【健康档案授权】。这里列出您加入的智慧社区的医生。名字右边的开关打开时，这位医生可以查看您的健康档案；关掉以后，就看不到了。',
      picture('authorize-1', '我的页面：往下滑，就能看到“健康档案授权”', 400),
      picture('authorize-2', '健康档案授权页面：每位医生的名字右边有一个开关', 500),
    ],
  },
  authorize: {
    heading: '关于患者健康档案的授权',
    blocks: [
      '患者加入智慧社区以后，默认授权社区的医生查看他的健康档案。患者可以随时收回授权。收回以后，医生就看不到这位患者的健康档案了。',
    ],
  },
  settingRemind: settingRemind(
    picture('settingRemind-1', '患者的我的页面：“常用工具”一栏里有“健康助手”', 400),
    picture('settingRemind-2', '用药提醒页面：甲泼尼龙片还没有提醒方案，右上角是“新增”', 320),
    picture('settingRemind-3', '提醒方案页面：方案下面是“添加更多”', 380),
    picture('settingRemind-3-1', '选择方案：选出“2天 1次”，右上方是“确定”', 360),
    frequencyChosen,
    picture('settingRemind-5', '提醒方案页面：第一行是“开启用药提醒”的开关', 335),
    picture('settingRemind-6', '用药提醒页面：甲泼尼龙片下面有了提醒时间', 320),
  ),
  doctorhealthUpload: healthUpload,
  doctorsettingRemind: settingRemind(
    picture('settingRemind-1-1', '医生的我的页面：“常用工具”一栏里有“健康助手”', 400),
    picture('settingRemind-2-1', '用药提醒页面：甲泼尼龙片还没有提醒方案，右上角是“新增”', 320),
    picture('settingRemind-3-1-1', '提醒方案页面：方案下面是“添加更多”', 380),
    frequencyChosen,
    picture('settingRemind-5-1', '用药提醒页面：时间已经选好，右上角是“保存”', 320),
    picture('settingRemind-6-1', '提醒方案页面：第一行是“开启用药提醒”的开关', 335),
    picture('settingRemind-7', '用药提醒页面：甲泼尼龙片下面有了提醒时间', 320),
  ),
};
