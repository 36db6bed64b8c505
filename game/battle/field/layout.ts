/** What the field brings to a battle's scene. */
import type { NodeData } from '../../../platform/platform';

/** For the scene's canvas. */
export const fieldComponents: NodeData['components'] = {
  GamePVPBattleSound: {},
  GamePVPBattleMap: { soundPrefab: { prefab: 'field/soundFBPrefab' } },
};

/** For the role, who makes the actors. */
export const actorPrefabs = {
  playerPrefab: { prefab: 'field/playerFBPrefab' },
  otherPlayerPrefab: { prefab: 'field/otherPlayerFBPrefab' },
  monsterPrefab: { prefab: 'field/enemyFBPrefab' },
  resourcePrefab: { prefab: 'field/resourcePrefab' },
};

/** The map's lower left corner is the world's origin. The camera comes just so near that all that he sees is shown. */
export function fieldNodes(): NodeData[] {
  const layers = ['build', 'wall', 'resource', 'player', 'monster', 'animation'];
  return [
    { name: 'backgroundPic', sprite: {} },
    { name: 'map', tiledMap: true, children: layers.map((name) => ({ name })) },
    { name: 'MainCamera', camera: { films: ['backgroundPic', 'map'], zoom: 1.7 } },
  ];
}
