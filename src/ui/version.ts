/** The version that players see. */
export const APP_VER = document.querySelector<HTMLMetaElement>('meta[name="app-version"]')?.content || 'dev'
