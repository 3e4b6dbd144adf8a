/** Voice messages are played here, one at a time in the whole page. */
import { App, qs } from '../../ui/index.ts';
import { lazyPhotos, lazyWaves } from './lazy.ts';
import { hearVoice } from './native-audio.ts';
import { restOnce } from './once.ts';
import { playing, repaint, stop } from './player.ts';

export function startVoice(): void {
  App.on('nvoice', hearVoice);
  App.chat = {
    ...App.chat,
    player: {
      stop() {
        stop();
        restOnce();
        // One that is seen whole sounds too.
        qs<HTMLVideoElement>('.viewer video')?.pause();
      },
      get playing() {
        return playing();
      },
      repaint() {
        repaint();
        lazyWaves();
        void lazyPhotos();
      },
    },
  };
}
