/** The sounds with a picture that players send each other in place of words. */
import { byId } from './rows';

export interface MemeRow {
  id: number;
  /** Its sound tag. */
  china: number;
  /** Its name. */
  describe: number;
  icon: string;
}

const icons =
  'qinwen feiwen shaxiao huaixiao youzhuyi kuqi jingxia ganga guilian PK exin fanu touxiang yihuo kun tanqi zhutou baozha';

/** The names leave out the sixteenth tag. */
export const Memescfg: Record<number, MemeRow> = byId(
  icons.split(' ').map((icon, place) => {
    const id = place + 1;
    return { id, china: 210000 + id, describe: 2061000 + (id < 16 ? id : id + 1), icon };
  }),
);

/** What a message names as its length when it is a meme. */
export const memeDuration = 100000;
