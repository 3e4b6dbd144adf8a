/** Pictures that can't be shown: the browser would draw a torn one in their place. */
import { el, icon } from '../../ui/index.ts';

export function startUnseen(): void {
  const onError = ({ target }: Event) => {
    if (!(target instanceof HTMLImageElement)) return;
    // A map's ground stays plain where a tile is missing.
    if (target.matches('.map img')) target.remove();
    // Some kinds of photos are for other devices than this one. They can be saved all the same.
    else if (target.matches('.media-b > img, .gallery img')) target.replaceWith(el(icon('photo', 'lg')));
  };
  document.addEventListener('error', onError, true);
}
