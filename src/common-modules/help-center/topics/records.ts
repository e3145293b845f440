import { type HelpTemplate, type HelpTemplates, picture } from './help-template';

const healthUpload: HelpTemplate = {
  heading: '如何上传化验单？',
  blocks: [
    '在首页点【健康档案】，再点右上角的【新增信息】，选择【报告单】。接下来有两种录入方法，任选一种就可以。',
    picture('healthUpload-1', '健康档案页面：点右上角的“新增信息”后弹出菜单，第一项是“报告单”', 320),
    '手动录入：点【手动录入】，选择化验单的类型，例如【血脂】。填好检查日期，照着化验单输入每一项的数值，再点【保存】。不正常的数值会马上标出箭头：向上是偏高，向下是偏低。',
    picture('healthUpload-2', '报告单录入页面：第一项是“手动录入”', 320),
    picture('healthUpload-3', '化验单类型选择页面：“血脂”在生化检验一栏', 400),
    picture('healthUpload-4', '创建报告单页面：总胆固醇的数值偏高，标着向上的箭头，页面底部是“保存”', 560),
    '拍照录入：点【拍照录入】，再点【拍照上传】，给化验单拍照，或者从手机相册里选一张照片。照片传好以后点【开始解析】，手机会读出常见化验单上的数值。请照着化验单核对一遍，改正读错的地方，再点【保存】。',
    picture('healthUpload-5', '报告单录入页面：第二项是“拍照录入”', 320),
    picture('healthUpload-6', '拍照录入页面：左下角是“拍照上传”', 360),
    picture('healthUpload-7', '拍照录入页面：照片已经传好，右下角是“开始解析”', 320),
    picture('healthUpload-8', '报告单解析确认页面：读出的数值排成一列，页面底部是“保存”', 560),
  ],
};

/** Health records: what is in them, who may see them, and the medicine reminders. */
export const records: HelpTemplates = {
  healthUpload,
  setUpHealth: {
    heading: '如何建立亲情账户？',
    blocks: [
      '在首页点【健康档案】，再点【完整版健康档案】，然后点基本信息里的头像。这里列出您和亲属的账户：点一位亲属的名字，就能查看和管理他的档案。名单里还没有这位亲属时，点右上角的【新增】，填好他的信息，再点【保存】。',
      picture('setUpHealth-1', '完整版健康档案页面：基本信息里有您的头像', 360),
      picture('setUpHealth-2', '切换账户页面：列出您本人和亲属，右上角是“新增”', 300),
    ],
  },
  doctorhealthUpload: healthUpload,
};
