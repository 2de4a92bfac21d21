/*
 * Checks what the daily check-in and the gift codes pay, and when they refuse. The clock is faked,
 * since both depend on the date: dailyLogin has to fix the day before claimCheckin can pay for it,
 * and a code is good until its last day is over. The real clock comes back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { E } from '../../src/rules'
import { giftDigest } from '../../src/rules/gift-digest'
import { hero, refuses } from './characters'

afterEach(() => {
  vi.useRealTimers()
})

test('the check-in moves on by a day at a time, and pays more in each cycle', () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const p = hero({ money: 0 })
  refuses(p, 'no-day', () => E.claimCheckin(p))
  for (let day = 1; day <= 8; day++) {
    // Months count from 0, so the logins fall on 3, 6 and so on up to 24 February. The two days
    // left out each time lose nothing, and the eighth login is day 1 of cycle 2.
    vi.setSystemTime(new Date(2026, 1, 3 * day, 12))
    expect(E.dailyLogin(p)).toMatchObject({ state: 'new', day: day > 7 ? 1 : day })
  }
  expect(E.dailyLogin(p)).toMatchObject({ state: 'same', day: 1, login: { cycle: 2, date: '2026-2-24' } })
  expect(E.claimCheckin(p)).toMatchObject({ ok: true, reward: { money: 3000 } })
  refuses(p, 'already', () => E.claimCheckin(p))
  expect([p.money, E.hasUnclaimedCheckin(p), E.checkinReward(7, 2)?.label]).toEqual([
    3000,
    false,
    '银两 ×45000 + 九转回魂丹 ×2',
  ])
})

test('a check-in of an old game goes on', () => {
  const p = hero({ login: { day: 2, date: '2024-1-1', streak: 2 } as never })
  expect(E.dailyLogin(p)).toMatchObject({ state: 'new', day: 3, login: { cycle: 1, streak: 3 } })
  // The values are worked out from left to right: the check-in is still open in the first, paid by
  // the second, and the money is read after that.
  expect([E.hasUnclaimedCheckin(p), E.claimCheckin(p).ok, p.money]).toEqual([true, true, 6000])
})

test('a gift code pays once, up to the end of its last day', () => {
  const { REDEEM_SALT, REDEEM_CODES } = E
  vi.useFakeTimers({ toFake: ['Date'] })
  try {
    const reward = { label: '测试', money: 10, items: [{ id: 'jc1' }], until: '2026-03-05' }
    // The digest is taken of the salt followed by the code in capitals. Both values are put on the
    // shared rules object, so the finally block has to give back the real ones even if a check
    // fails.
    Object.assign(E, { REDEEM_SALT: 'a-test', REDEEM_CODES: { [giftDigest('a-testZQ7X0K9')]: reward } })
    const p = hero()
    // The hyphen is not dropped from what is typed, so the second one is as wrong as the others.
    for (const typed of ['ABCDE', 'ZQ7-X0K9', 'ZQ7X0K8', null]) refuses(p, 'bad-code', () => E.redeemCode(p, typed))
    vi.setSystemTime(new Date(2026, 2, 6))
    refuses(p, 'expired', () => E.redeemCode(p, 'ZQ7X0K9'))
    // One second before midnight at the end of 5 March still pays, while midnight itself was
    // refused above. That refusal has not used up the code.
    vi.setSystemTime(new Date(2026, 2, 5, 23, 59, 59))
    expect(E.redeemCode(p, ' zq7x0k9 ')).toEqual({ ok: true, reward })
    expect([p.money, E.bagCount(p, 'jc1')]).toEqual([1010, 1])
    refuses(p, 'already', () => E.redeemCode(p, 'ZQ7X0K9'))
  } finally {
    Object.assign(E, { REDEEM_SALT, REDEEM_CODES })
  }
})
