// The scenes in which the game can be looked at: by `npm run picture`, and by name under `npm start`.

/** What the page does to reach each scene. It sees nothing of this file. */
export const scenes = {
  title: () => YT.Game.setState('title'),
  create: () => YT.UI.showCreate(null),
  world: () => {
    YT.GM.noEncounter = true
    YT.Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
    // Only a new game hides the place behind a welcome.
    YT.Game.loadGame()
  },
  battle: () => {
    YT.Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
    YT.Game.enterMap('donghai', 'jianye')
    YT.Game.startBattle(['haiturtle', 'paopao'].map((id) => YT.E.monsterRef(id)))
  },
}

/** A new device without a loading screen. Saved games of the developer stay as they are. */
function prepare() {
  document.getElementById('loading').remove()
  sessionStorage.clear()
  Object.defineProperty(window, 'localStorage', { value: sessionStorage })
}

/** Lets the development server open the page in a scene, and again after every edit: /?scene=battle */
export function openScenes() {
  return {
    name: 'open-scenes',
    apply: 'serve',
    transformIndexHtml(_, { originalUrl }) {
      const name = new URL(originalUrl, 'http://game').searchParams.get('scene')
      if (name === null) return
      if (!Object.hasOwn(scenes, name)) return `There is no such scene, only ${Object.keys(scenes).join(', ')}.`
      const run = (code, attrs) => ({ tag: 'script', attrs, children: `(${code})()`, injectTo: 'body' })
      // Modules wait for those before them: the scene opens once the game has started.
      return [run(prepare), run(scenes[name], { type: 'module' })]
    },
  }
}
