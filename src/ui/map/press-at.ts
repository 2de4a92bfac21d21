import { answerTap, tap } from '../../core'

/** Answers a tap on a picture with its place there, from 0 to 1 each way, at whatever size the picture is shown. */
export function pressAt(picture: HTMLElement, action: (x: number, y: number) => void): void {
  tap(picture, (event) => {
    event.stopPropagation()
    const finger = 'changedTouches' in event ? event.changedTouches[0] : event
    if (!finger) return
    const { left, top, width, height } = picture.getBoundingClientRect()
    answerTap(event, [picture], () => action((finger.clientX - left) / width, (finger.clientY - top) / height))
  })
}
