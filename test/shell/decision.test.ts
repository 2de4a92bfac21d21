/*
 * Checks the rule that says what to do when a phone meets a cloud, as a plain table without any
 * page, network or clock. Each row builds the phone's side with phone or first, and the cloud's
 * label with mine, friend or before; decide then answers up, in, ask or rest. What counts is the
 * seconds each device has played, held against what both sides last agreed on. The date in newest
 * matters where such counts are missing or cannot be compared.
 */
import { expect, test } from 'vitest'
import { decide, type Label, type Phone } from '../../src/shell/cloud/decision'

/** A phone that has played for so many seconds since it last agreed with its cloud, at ten o'clock. */
function phone(unsent: number, over: Partial<Phone> = {}): Phone {
  // This is the last agreement: 1000 seconds played here and 500 on another device. With
  // phone(121) the phone stands at 1121 here, so 121 seconds are unsent, and newest rises from 10
  // to 11. With phone(0) nothing differs from the agreement.
  const known = { cloud: 'mine', played: { here: 1000, there: 500 }, newest: 10 }
  const played = { here: 1000 + unsent, there: 500 }
  // over comes last, so a row can replace any of these fields, such as missing for games that
  // found no room here.
  return { played, newest: unsent ? 11 : 10, known, hasLoggedIn: false, missing: [], isTaken: false, ...over }
}

/** The same, but the phone has never seen a cloud. */
const first = (unsent: number, over: Partial<Phone> = {}) =>
  phone(unsent, { known: { played: { here: 1000, there: 500 }, newest: 10 }, ...over })

/**
 * With a login just made, the cloud may belong to another player, so a strange name in the label
 * is to be expected. Without one, the same label leads to a question.
 */
const login = { hasLoggedIn: true }
/**
 * Both counts are read against 1000 and 500. mine(1000, 620) holds 120 seconds that the phone
 * lacks: if the phone has 121 of its own it sends them, and if it has 120 it takes in the cloud.
 * mine(800, 9000) falls short of the 1000 already sent, so something was replaced and the player
 * is asked.
 */
const mine = (here: number, there: number, newest = 12): Label => ({ cloud: 'mine', played: { here, there }, newest })
/**
 * The name differs and the count belongs to a device that the phone has never met, so nothing here
 * can be set off against what the phone knows.
 */
const friend: Label = { cloud: 'friend', played: { other: 9000 }, newest: 9 }
/**
 * A label with neither name nor counts leaves only its date. Against the known 10, a 10 is nothing
 * new, 12 is something new, and 9 is older than the games here.
 */
const before = (newest: number): Label => ({ newest })

// biome-ignore format: a table
const cases: [story: string, phone: Phone, cloud: Label, way: string][] = [
  ['nothing has been played elsewhere',              phone(9000),            mine(1000, 500),  'up'],
  ['an upload has arrived without a word',           phone(9000),            mine(5000, 500),  'up'],
  ['another phone was played',                       phone(0),               mine(1000, 9000), 'in'],
  ['… and this one for two minutes',                 phone(120),             mine(1000, 9000), 'in'],
  ['… and this one for longer',                      phone(121),             mine(1000, 9000), 'ask'],
  ['… for two minutes, and this one for longer',     phone(121),             mine(1000, 620),  'up'],
  ['… without room here for one of its games',       phone(121, { missing: [3] }),                mine(1000, 620), 'rest'],
  ['… whose slot is taken by now',                   phone(121, { missing: [3], isTaken: true }), mine(1000, 620), 'ask'],
  ['… and both for two minutes',                     phone(120),             mine(1000, 620),  'in'],
  ['another phone has replaced what was sent',       phone(0),               mine(800, 9000),  'ask'],
  ['a friend’s cloud after a login',                 phone(120, login),      friend,           'in'],
  ['… with unsent play',                             phone(121, login),      friend,           'ask'],
  ['… that an upload without an answer has filled', phone(9000, login), { ...mine(10000, 500), cloud: 'new' }, 'in'],
  ['the own cloud after a login',                    phone(9000, login),     mine(1000, 500),  'up'],
  ['another name without a login: two found it empty', phone(0),             friend,           'ask'],
  ['a first cloud that is newer',                    first(0),               { ...friend, newest: 10 }, 'in'],
  ['a first cloud that is older',                    first(0),               friend,           'ask'],
  ['… in which somebody has played for a moment',    first(121),             mine(1000, 620),  'ask'],
  ['an older version has sent what is known',        phone(9000),            before(10),       'up'],
  ['… something new',                                phone(120),             before(12),       'in'],
  ['… something new, and this phone was played',     phone(121),             before(12),       'ask'],
  ['… something older than the games here',          phone(0),               before(9),        'ask'],
  ['an update, and the cloud is behind',             first(0),               before(9),        'up'],
  ['… but it may be somebody else’s',                first(0, login),        before(9),        'ask'],
  ['there was no room for a game',                   phone(9000, { missing: [3] }),                mine(1000, 500), 'rest'],
  ['… whose slot is taken by now',                   phone(120, { missing: [3], isTaken: true }),  mine(1000, 500), 'rest'],
  ['… by more than a moment’s play',                 phone(121, { missing: [3], isTaken: true }),  mine(1000, 500), 'ask'],
]

test('whoever lacks none of what was played has all of it, whatever the clocks say', () => {
  const decided = cases.map(([story, here, cloud]) => `${story}: ${decide(here, cloud)}`)
  // The story is part of each compared string, so a failure shows which row went wrong, and all
  // rows are judged in one go.
  expect(decided).toEqual(cases.map(([story, , , way]) => `${story}: ${way}`))
})
