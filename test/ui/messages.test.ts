/*
 * Checks the message log and the toasts. The log puts the newest message first and is redrawn
 * while open; toasts run on timers that the test advances.
 */
import { expect, test, vi } from 'vitest'
import { UI } from '../../src/ui'
import { buildScreens, texts } from './playing'

buildScreens()

test('the log keeps the newest 200 messages and follows while it is open', () => {
  expect(texts('#sys-msg-box')).toEqual(['暂无重要消息，点击查看记录'])
  document.getElementById('sys-msg-box')?.click()
  expect(texts('#msg-log-list')).toEqual(['暂无重要消息'])

  vi.setSystemTime(new Date(2026, 0, 5, 9, 5))
  // Counts from 0 to 200, so 201 messages go in and 第0条 is dropped.
  for (let i = 0; i <= 200; i++) UI.sysMsgQuiet('gain', `第${i}条`)
  expect(texts('.toast')).toEqual([])
  expect(texts('.msg-row')).toHaveLength(200)
  expect([texts('.msg-row')[0], texts('.msg-row')[199]]).toEqual(['09:05获得第200条', '09:05获得第1条'])

  // An inherited property name is no known type and becomes sys; markup is shown as plain text.
  expect(UI.sysMsg('constructor', '<i>新</i>').type).toBe('sys')
  expect([texts('.msg-row')[0], texts('.toast')]).toEqual(['09:05系统<i>新</i>', ['<i>新</i>']])
  expect(texts('.smb-line')).toEqual(['<i>新</i>', '第200条', '第199条'])
  UI.closePanel()
})

test('toasts come and go one by one', () => {
  const shown = () => texts('.toast.show')
  UI.toast('甲')
  vi.advanceTimersByTime(500)
  UI.toast('乙')
  vi.advanceTimersByTime(10)
  expect(shown()).toEqual(['甲', '乙'])
  // 甲 is now 1900 ms old and no longer shown, but leaves the document only by 2250.
  vi.advanceTimersByTime(1390)
  expect([shown(), texts('.toast')]).toEqual([['乙'], ['甲', '乙']])
  vi.advanceTimersByTime(350)
  expect(texts('.toast')).toEqual(['乙'])
})
