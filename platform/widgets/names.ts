/** The widgets by the names under which scenes and the game ask for them. */
import { Animation } from './animation';
import { Button } from './button';
import { Collider } from './collider';
import { Drawing } from './drawing';
import { EditBox } from './editBox';
import { Label } from './label';
import { Layout } from './layout';
import { ProgressBar } from './progressBar';
import { Sprite } from './sprite';
import { TiledMapView } from './tiledMapView';
import { Toggle } from './toggle';
import { WebView } from './webView';

export const widgets = {
  Animation,
  Button,
  Collider,
  Drawing,
  EditBox,
  Label,
  Layout,
  ProgressBar,
  Sprite,
  TiledMapView,
  Toggle,
  WebView,
};
