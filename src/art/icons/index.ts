export * from './skills/skill-icon'
