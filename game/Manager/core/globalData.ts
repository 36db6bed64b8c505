/**
 * The few things that the whole game shares: which device, who plays, which battle runs.
 * Readers never keep a copy, for writers replace whole records.
 */
import type { RegionRow } from '../../config/regionalcfg';
import type { Language } from '../../texts/languages';

/** The player as the server tells it; an empty name means that there is no role yet. */
export interface PlayerRecord {
  /** Missing until the first login. */
  id?: number;
  name: string;
  /** 1 male, 2 female. */
  sex?: number;
  /** His region, a key of the region table; the city repeats it. */
  countrycode?: number;
  city?: number;
  reginalData?: RegionRow;
}

/** Somebody who waits for the end of a speech. */
export interface PendingSpeech {
  /** Browser pages don't number their speeches. */
  ttsid?: number;
  text: string;
  func: (ttsid?: number) => void;
  lancode?: string;
}

export interface PendingSound {
  eventName: string;
  eventID: number;
  gameObjectId: number;
  funId: number;
  func: (name: string, object: number, eventId: number, funId: number, kind: string) => void;
}

export interface LoginRecord {
  logintype?: number;
  loginname?: string;
  fct?: number;
  device?: string;
}

/** What Apple's store is told of a purchase. */
interface AppPayInfo {
  rechargeCfgId: number;
  amount: string;
  serverId: number;
  /** The order's id. */
  userid: string;
  roleId: number;
  uid: number;
}

/** Member and scene name differ for three of the battles; the scene name is what is loaded. */
export const GlobalData_SCENE_ENUM = {
  HotUpdateScene: 'HotUpdateScene',
  GameLoginScene: 'GameLoginScene',
  GameStartScene: 'GameStartScene',
  GameGDBattleScene: 'GameGDBattleScene',
  GameGDFBPveScene: 'GameFBPveScene',
  GameSSPvPvEScene: 'GameSSPveScene',
  GameBWPvPScene: 'GameBWPveScene',
  GameBSPveScene: 'GameBSPveScene',
  GameWJPveScene: 'GameWJPveScene',
} as const;

export type SceneName = (typeof GlobalData_SCENE_ENUM)[keyof typeof GlobalData_SCENE_ENUM];

export const GlobalData_UIBGM_ENUM = { playUIMainBGM: '700001' } as const;

export const globalData = {
  // Platform, device and configuration
  GlobalData_Android: 'com/plom/velk2/AppActivity',
  /** True: every panel takes gestures and speaks. False: ordinary buttons, no speech. */
  GlobalData_TouchExplor: false,
  /** The active language column of the text table. */
  GlobalData_Translate: 'china' as Language,
  /** The remote configuration; replaced whole, never edited. */
  GlobalData_Modify: {} as Record<string, unknown>,
  GlobalDataAllIPPort: {
    ip1: '127.0.0.1',
    po1: 10000,
    ip2: '127.0.0.1',
    po2: 10000,
    ip3: 'localhost',
    po3: 20000,
    ip4: 'localhost',
    po4: 20000,
  } as Record<string, string | number>,
  GlobalData_websocketURL: '',
  GlobalCountryCity: {} as { country?: string; city?: string; region?: string },

  // Login, session and reconnect
  GlobalData_certificateAccount: '',
  GlobalData_Loginobj: {} as LoginRecord,
  GlobalData_S2C_USER_INFO_RESPONSE: { name: '' } as PlayerRecord,
  GlobalData_PlayerInfo: '',
  GlobalData_network_SendArr: [] as { type: number; buffer: Uint8Array }[],
  /** Connections lost since the last entry answer. */
  GlobalData_reconnnum: 0,
  /** A reconnect is under way: the next battle data leads back into the battle or to the menu. */
  GlobalData_ReConetPanel: false,
  /** The reconnect screen has been asked for, and no connection has opened since. */
  GlobalData_GameReConPanelType: false,

  // Speech, sound and logs
  GlobalData_TTSEventList: [] as PendingSpeech[],
  GlobalData_postEventList: new Map<number, PendingSound>(),
  /** The sound banks that are still to load. */
  GlobalData_WWISE_BAKS: [] as string[],
  /** Whether the next script error uploads the log. */
  GlobalData_Log: true,

  // Battles and lobbies
  /** The running battle, as the server numbers them; 0 is none. */
  GlobalGameData_StageType: 0 as number,
  GlobalGameData_StageNum: null as number | null,
  GlobalGameData_StageDiff: 1 as number | null,
  /** Which lobby the arms screens go back to; 0 is the base hub. */
  GlobalGameData_enterEquipType: 0,
  /** The team that plays the running battle together; 0 is none. */
  GlobalDataTeamid1: 0,
  /** Seconds that the team room still waits. */
  GlobalDataTime: 180,

  // Store
  /** A purchase is under way. */
  GlobalData_PanelLock: false,
  GlobalData_WXAliType: null as number | null,
  GlobalData_AppPayInfo: {} as Partial<AppPayInfo>,

  /** The operators' notice, for the developers' tools. */
  GlobalData_noticeObj: {} as unknown,
};
