/**
 * Everything that a node can show or feel, under the names by which scenes and the game ask for it.
 * Settings are accessors, never plain fields: the copy of a node takes those along.
 */
export { Animation } from './animation';
export { Button } from './button';
export { Camera } from './camera';
export { Collider } from './collider';
export { Drawing } from './drawing';
export { EditBox } from './editBox';
export { Label } from './label';
export { Layout } from './layout';
export { ProgressBar } from './progressBar';
export { Sprite } from './sprite';
export { TiledMapView } from './tiledMapView';
export { Toggle } from './toggle';
export { WebView } from './webView';
