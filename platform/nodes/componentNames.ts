/** Component classes by the names that scenes and the game use; bundlers change the names that classes carry. */
import type { ComponentType } from '../types';
import type { Component } from './component';

const typeByName = new Map<string, ComponentType<Component>>();
const nameByType = new Map<ComponentType<Component>, string>();

export function registerComponents(types: Record<string, ComponentType<Component>>): void {
  for (const [name, type] of Object.entries(types)) {
    typeByName.set(name, type);
    nameByType.set(type, name);
  }
}

export function componentType(name: string): ComponentType<Component> | undefined {
  return typeByName.get(name);
}

export function componentName(component: Component): string {
  const type = component.constructor as ComponentType<Component>;
  return nameByType.get(type) ?? type.name;
}
