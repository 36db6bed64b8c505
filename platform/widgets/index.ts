/** Everything that a node can show or feel. */
export * from './animation';
export * from './button';
export * from './collider';
export * from './drawing';
export * from './editBox';
export * from './label';
export * from './layout';
export * from './pressable';
export * from './progressBar';
export * from './sprite';
export * from './tiledMapView';
export * from './toggle';
export * from './webView';
