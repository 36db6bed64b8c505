/** The ground of a battle: builds it, tells what lies where, and changes it from phase to phase. */
import {
  Component,
  type Node,
  type Point,
  type Prefab,
  platform,
  Sprite,
  type TiledMap,
  TiledMapView,
  type TileLayer,
} from '../../../../platform/platform';
import type { PlaceRow } from '../../../config/map_partcfg';
import type { MapRow } from '../../../config/map_picAndWallcfg';
import { PveGroupBattlecfg } from '../../../config/PveGroupBattlecfg';
import { PvepBattlecfg } from '../../../config/PvepBattlecfg';
import { sendEvent } from '../../../Manager/core/event';
import { gameLog } from '../../../Manager/core/log';
import { getStringByTag } from '../../../texts/stringGet';
import { gameFBDataModel } from '../../gameFBDataModel';
import { componentOf, partOf } from '../actorNodes';
import type { FieldBattleScene } from '../FieldBattleRole';
import { GamePVPBattleSound } from '../sound/GamePVPBattleSound';
import { sayTag, thrice } from '../speech';
import { soundFBPrefab } from './soundFBPrefab';

declare module '../../../Manager/core/event' {
  interface EventData {
    initMapDataOver: 1;
  }
}

export class GamePVPBattleMap extends Component {
  soundPrefab: Prefab | null = null;
  /** Whether other players are targets. */
  canUserPVP = false;
  /** Width and height; nothing until the map is built. */
  _curMapSize: Point = { x: 0, y: 0 };
  private initSound = false;
  private _tiledMap: TiledMap | null = null;
  private groundLayer: TileLayer | null = null;
  private regionLayer: TileLayer | null = null;
  /** Phases may come before the map, so both are remembered. */
  private readonly mapRemoveSound = new Set<string>();
  private readonly doors = new Set<string>();
  /** The phase that was announced last. */
  private announced = 0;
  private row: MapRow | undefined;

  /** Builds the map with this id, in place of another one; the same id again changes nothing. */
  load(mapId: number): void {
    const row = gameFBDataModel.getLoadMapDataByID(mapId);
    if (!row) gameLog(`地图数据不存在,id:${mapId}`);
    if (!row || row.id === this.row?.id) return;
    this.row = row;
    this.initSound = false;
    for (const wall of [...this.walls.children]) if (!this.doors.has(wall.name)) wall.destroyNow();
    const isWanted = () => this.row === row;
    this.whenLoaded(platform.assets.prefabsIn(`map/wall/${row.mapWall}`), isWanted, (walls) =>
      this.initMapWallData(walls),
    );
    this.whenLoaded(platform.assets.tiledMap(`map/${row.maptest}`), isWanted, (map) => {
      const view = componentOf(this.mapNode, TiledMapView);
      view.map = map;
      this.initMapData(view, row);
    });
  }

  initMapWallData(walls: readonly Prefab[]): void {
    for (const wall of walls) if (!this.walls.find(wall.name)) this.walls.add(wall.create());
  }

  initMapData({ map }: TiledMapView, row: MapRow): void {
    if (this.initSound || !map) return;
    this.initSound = true;
    this._tiledMap = map;
    this._curMapSize = { x: map.size.width, y: map.size.height };
    this.groundLayer = map.layer(`map${row.maptest}_area_music`);
    this.regionLayer = map.layer(`map${row.maptest}_region`);
    this.showBackground(map, row);
    this.placeEmitters(map);
    this.sound.playGameBgmAudio(row.map_bgm);
    const battle = PveGroupBattlecfg[row.id] ?? PvepBattlecfg[row.id];
    if (battle?.difficulty_id) sayTag(battle.difficulty_id);
    if (battle) this.sound.playMessageTipsAudio();
    sendEvent('initMapDataOver', 1);
  }

  /** The doors, the sounds and the targets of a phase; without a word, for it may have begun long ago. */
  updateMapDoorData(changeId: number): void {
    const phase = gameFBDataModel.getPvepMapChangeData(changeId);
    if (!phase) return;
    for (const name of phase.appear_door) this.shut(name);
    for (const name of phase.remove_door) {
      this.doors.delete(name);
      this.walls.find(name)?.destroyNow();
    }
    for (const name of phase.remove_sound) {
      this.mapRemoveSound.add(name);
      this.emitters.find(name)?.destroy();
    }
    this.canUserPVP = phase.pvp !== 0;
  }

  playMapchangeAudio(changeId: number): void {
    const phase = gameFBDataModel.getPvepMapChangeData(changeId);
    this.sound.playMapchangeAudio(phase?.play_sound);
    this.announced = changeId;
    if (!phase?.play_tts) return;
    // Once the next phase has begun, it may be untrue: a door that has closed isn't about to.
    thrice(this, () => this.announced === changeId && this.sound.playMapchangeTTSAudio(phase.play_tts));
  }

  /** The key of the region table; none outside the map, and before it is built. */
  getRegionByPos(at: Point): string | undefined {
    return this.tilesetAt(this.regionLayer, at);
  }

  /** The key of the ground table. */
  getTiledTileByPos(at: Point): string | undefined {
    return this.tilesetAt(this.groundLayer, at);
  }

  /** The region as it is spoken; empty where there is none. */
  regionNameAt(at: Point): string {
    const region = gameFBDataModel.getRegionNameByName(this.getRegionByPos(at));
    return region ? getStringByTag(region.name) : '';
  }

  /** Column and row; rows count from the top. */
  getTilePos({ x, y }: Point): Point {
    if (!this._tiledMap) return { x: -1, y: -1 };
    const { size, tileSize } = this._tiledMap;
    return { x: Math.floor(x / tileSize.width), y: Math.floor((size.height - y) / tileSize.height) };
  }

  registerInputEvent(): void {
    this.scene?.registerInputEvent();
  }

  unRegisterInputEvent(): void {
    this.scene?.unRegisterInputEvent();
  }

  /** The table of places counts from the top of the map. */
  startAutoMove({ xposition, yposition }: Pick<PlaceRow, 'xposition' | 'yposition'>): void {
    sendEvent('startAutoMove', { x: xposition, y: this._curMapSize.y - yposition });
  }

  stopAutoMove(): void {
    if (gameFBDataModel.userIsAutoMove) sendEvent('stopAutoMove');
  }

  private get mapNode(): Node {
    return partOf(this.node, 'map');
  }

  private get walls(): Node {
    return partOf(this.mapNode, 'wall');
  }

  private get emitters(): Node {
    return partOf(this.mapNode, 'build');
  }

  private get sound(): GamePVPBattleSound {
    return componentOf(this.node, GamePVPBattleSound);
  }

  private get scene(): FieldBattleScene | undefined {
    return this.node.components.find(
      (one): one is Component & FieldBattleScene => one !== this && 'registerInputEvent' in one,
    );
  }

  private showBackground({ size }: TiledMap, row: MapRow): void {
    const isWanted = () => this._tiledMap?.size === size;
    this.whenLoaded(platform.assets.frame(`map/backgoundPIc/${row.mapPic}`), isWanted, (frame) => {
      const background = partOf(this.node, 'backgroundPic');
      Object.assign(background, size, { x: size.width / 2, y: size.height / 2 });
      componentOf(background, Sprite).frame = frame;
    });
  }

  private placeEmitters(map: TiledMap): void {
    for (const emitter of [...this.emitters.children]) emitter.destroyNow();
    for (const object of map.objects('build')) {
      if (!this.soundPrefab || this.mapRemoveSound.has(object.name)) continue;
      const emitter = this.soundPrefab.create();
      this.emitters.add(emitter);
      componentOf(emitter, soundFBPrefab).initData(object);
    }
  }

  private shut(door: string): void {
    this.doors.add(door);
    // A phase that opens the door while it loads would else leave half of the map shut for good.
    const isWanted = () => this.doors.has(door);
    this.whenLoaded(platform.assets.prefab(`map/Door/${door}`), isWanted, (prefab) =>
      this.initMapWallData([prefab]),
    );
  }

  /** What is missing has been logged by the loader, and the battle goes on without it. */
  private whenLoaded<Asset>(
    load: Promise<Asset | null>,
    isWanted: () => boolean,
    use: (asset: Asset) => void,
  ): void {
    void load.then(
      this.whileAlive((asset) => {
        if (asset && isWanted()) use(asset);
      }),
    );
  }

  private tilesetAt(layer: TileLayer | null, at: Point): string | undefined {
    const { x, y } = this.getTilePos(at);
    return this._tiledMap?.tilesets[(layer?.idAt(x, y) ?? 0) - 1];
  }
}
