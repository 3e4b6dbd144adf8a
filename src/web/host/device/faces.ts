/** The account's picture: small enough for every receiver, and told again once with each version of the page. */
import { loadPicture, squareOf } from '../../../renderer/canvas.ts';
import type { CallArg } from '../../../shared/contract/host.ts';
import type { Core } from '../../../shared/core/core.ts';
import type { Kind } from './kinds.ts';
import type { TextStore } from './text-store.ts';

interface FacesOptions {
  kind: Pick<Kind, 'pageVersion'>;
  lasting: TextStore;
  core(): Pick<Core, 'me' | 'started' | 'setProfile' | 'tellProfile'> | null;
}

export interface Faces {
  setFace(arg: CallArg<'setFace'>): Promise<boolean>;
  /** 4 s after the account started. */
  fitFace(): Promise<void>;
}

/** The cloud and older versions silently refuse a profile whose picture is longer. */
const FACE_MAX = 45_000;
const TOLD = 'xavo-profile-told';
const SIDES = [160, 128];
const QUALITIES = [0.85, 0.75, 0.65, 0.55, 0.45];

/** The middle of a picture as a square JPEG of at most `FACE_MAX` characters; null when there is none. */
export async function shrinkFace(data: string, size = 192): Promise<string | null> {
  const picture = await loadPicture(data).catch(() => null);
  if (!picture?.naturalWidth || !picture.naturalHeight) return null;
  for (const side of [size, ...SIDES]) {
    const canvas = squareOf(picture, side);
    for (const quality of QUALITIES) {
      const small = canvas.toDataURL('image/jpeg', quality);
      if (small.length <= FACE_MAX) return small;
    }
  }
  return null;
}

export function createFaces({ kind, lasting, core }: FacesOptions): Faces {
  return {
    async setFace({ data, avatar }) {
      const account = core();
      if (!account) return false;
      if (!data) {
        account.setProfile({ face: null, avatar: 'xavo' });
        return true;
      }
      const face = await shrinkFace(data);
      if (!face || account !== core()) return false;
      account.setProfile({ face, avatar: avatar || 'foto' });
      return true;
    },

    async fitFace() {
      const account = core();
      if (!account?.started) return;
      const { face } = account.me;
      if (face && face.length > FACE_MAX) {
        const small = await shrinkFace(face);
        if (account !== core() || face !== account.me.face) return;
        if (small) {
          account.setProfile({ face: small });
          return;
        }
      }
      if (lasting.get(TOLD) === kind.pageVersion) return;
      account.tellProfile();
      lasting.set(TOLD, kind.pageVersion);
    },
  };
}
