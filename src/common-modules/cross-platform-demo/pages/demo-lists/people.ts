/**
 * Sample patients; a space parts the names, so no name may contain one.
 */
const names =
  '王小明 王芳 欧阳娜娜 艾力江·买买提吐尔逊 陈一 单田 曾静 解珍 仇和 bob 13床 李雷 韩梅梅 张三 赵六 钱多 孙文 周到 吴用 郑和 冯唐 褚英 卫青 蒋干 沈括 杨过 朱熹 秦琼 许仙 何晏 吕布 施耐 孔融 曹植 严复 华佗 金庸 魏征 陶潜 姜维';

export const people = names.split(' ').map((patientName, index) => ({ patientName, hospital: `第${index + 1}病区` }));
