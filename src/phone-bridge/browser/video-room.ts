import type { WechatMiniProgram } from '../phone-bridge';
import { ask } from './dialog';
import type { Decision } from './steering';
import { tellPlatform } from './tell-platform';

/**
 * The mini program in which doctor and patient see one another, without the picture. It tells the platform who comes in,
 * and when the video has ended. Gives what the app gets back: nothing from a user who only leaves the room.
 */
export async function visitVideoRoom({ path }: WechatMiniProgram, steered?: Decision): Promise<string> {
  const { roomId, userId } = Object.fromEntries(new URLSearchParams(path.split('?')[1]));
  const tell = (event: 'entered' | 'ended') => tellPlatform('/api/o/videoRoom/report', { roomId, userId, event });
  if (steered !== 'refuse') await tell('entered');
  const decision =
    steered ??
    (await ask<Decision>({
      from: '微信',
      title: '视频诊室',
      text: '演示环境，没有视频画面',
      details: [['房间号', roomId ?? '']],
      choices: [
        { label: '结束视频', value: 'accept' },
        { label: '打开失败', value: 'refuse' },
        { label: '暂时离开', value: 'leave' },
      ],
    }));
  if (decision === 'refuse') throw new Error('小程序打开失败');
  if (decision === 'leave') return '';
  await tell('ended');
  return 'ended';
}
