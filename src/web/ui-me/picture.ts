/** The sheet on which a person chooses a picture: a built-in one or a photo. */
import { AVATAR_NAMES, type AvatarId, avatarJPEG, avatarSVG, photoJPEG } from '../../renderer/pictures.ts';
import { App, api, cancel, haptic, hit, html, icon, qsa, sheet, toast, tr } from '../ui/index.ts';

/** Enough for the largest place it is shown in; the host makes it smaller for others. */
const SIZE = 384;

interface PictureChoice {
  /** A square JPEG, or null: no picture any more. */
  data: string | null;
  avatar?: string;
}

/** The choice, or null when the sheet is closed without one. `current`, when given, says alone whether there is one. */
function avatarPicker(options: { current?: string | null } = {}): Promise<PictureChoice | null> {
  const has = 'current' in options ? options.current : App.S?.me.face;
  const ids = Object.keys(AVATAR_NAMES) as AvatarId[];
  return new Promise((resolve) => {
    const { body, close } = sheet({
      title: tr('Profile photo'),
      left: cancel(),
      body: html`<div class="faces"><button type="button" data-face="" aria-label="${tr('Use a photo')}">${icon('camera', 'lg')}</button>${ids.map(
        (id) =>
          html`<button type="button" data-face="${id}" aria-label="${tr(AVATAR_NAMES[id])}">${avatarSVG(id)}</button>`,
      )}</div><p class="hint mid">${tr('Your friends see this picture in their list and in conversations.')}</p>${
        has && html`<button type="button" class="btn red" data-remove>${tr('Remove photo')}</button>`
      }`,
      onClose: () => resolve(null),
    });
    const answer = (choice: PictureChoice) => {
      resolve(choice);
      close();
    };
    const photo = async () => {
      const file = await api('pickPhoto');
      if (typeof file !== 'string') return;
      try {
        answer({ data: await photoJPEG(file, SIZE), avatar: 'foto' });
      } catch {
        toast(tr("That picture couldn't be opened."), { kind: 'error' });
      }
    };
    body.addEventListener('click', async (event) => {
      const button = hit(event, '[data-face], [data-remove]');
      if (!button) return;
      haptic('selection');
      const id = button.dataset.face;
      if (id === undefined) answer({ data: null });
      else if (!id) void photo();
      else {
        for (const other of qsa('[data-face]', body)) other.classList.toggle('on', other === button);
        answer({ data: await avatarJPEG(id, SIZE), avatar: id });
      }
    });
  });
}

export function startPictures(): void {
  App.avatarPicker = avatarPicker;
}
