"""The powers that smash, charge, fly and bewitch. The moments at which they act are in content/abilities/stunts."""
import numpy as np

import sockets
from ceremonies import TALL
from contact import LOOSE
from pose import READY
from skating import striding
from timing import Clip, loop, once, wave

PLANTED = TALL.but(hips=(0, 0.84, -0.04), left_foot=(0.42, 0, 0.06), right_foot=(-0.42, 0, -0.10), left_skate=(0, 24),
                   right_skate=(0, -26), fist=(0.55, 1.05, 0.2), stick=(30, 20), hand=(-0.55, 1.05, 0.2))
# The left hand goes over the shoulder, for what is carried on the back.
REACHING = PLANTED.but(chest=(-4, 6, 0, 14), fist=(0.22, 1.72, -0.16), stick=(-110, 0), elbows=(0.5, 0.5, 0.8))


def club_smash():
    """He hauls the club off his back, jumps, and brings it down with both hands."""
    heaved = PLANTED.but(hips=(0, 0.80, -0.06), pelvis=-6, chest=-20, head=-8, wield=1, hold=1, grip=0.2,
                         fist=(0.08, 1.92, -0.02), stick=(-150, 0), elbows=(0.8, 0.3, 0.4))
    high = heaved.but(hips=(0, 1.34, 0), chest=-26, fist=(0.06, 2.56, -0.06), stick=(-168, 0), left_foot=(0.34, 0.62, -0.2),
                      right_foot=(-0.34, 0.56, -0.3), left_skate=(50, 16), right_skate=(56, -16))
    falling = high.but(hips=(0, 1.1, 0.04), pelvis=10, chest=14, head=6, fist=(0.04, 2.1, 0.56), stick=(-60, 0),
                       left_foot=(0.4, 0.3, 0.1), right_foot=(-0.4, 0.3, -0.1), left_skate=(10, 20), right_skate=(16, -20))
    struck = heaved.but(hips=(0, 0.58, -0.14), pelvis=40, chest=62, head=20, fist=(0.04, 0.5, 0.74), stick=(13, 0), elbows=0,
                        left_foot=(0.52, 0, 0.08), right_foot=(-0.52, 0, -0.12))
    stowing = struck.towards(REACHING, 0.5).but(fist=(0.5, 1.2, 0.5))
    keys = {0: READY, 0.16: REACHING, 0.34: heaved, 0.48: heaved.plus(hips=(0, -0.12), fist=(0, -0.12)), 0.72: high,
            0.86: falling, 0.95: struck, 1.15: struck.plus(hips=(0, 0.03), head=-22), 1.25: stowing,
            1.36: REACHING.but(wield=0.5), 1.5: READY}
    return once('AReallyBigStick', keys)._replace(socket=sockets.CLUB)


def roar():
    """A breath that fills his chest, and all of it let out at once."""
    filled = PLANTED.but(hips=(0, 0.94, 0), pelvis=-8, chest=-26, head=-30, shrug=(16, 16), fist=(0.62, 2.0, -0.06),
                         stick=(-70, 70), hand=(-0.62, 2.0, -0.06))
    roaring = PLANTED.but(hips=(0, 0.68, -0.02), pelvis=26, chest=34, head=-16, shrug=(10, 10), fist=(0.86, 1.1, -0.06),
                          stick=(-20, 100), hand=(-0.86, 1.1, -0.06), palm=(0, 1, 3), left_foot=(0.5, 0, 0.16),
                          right_foot=(-0.5, 0, -0.24))
    held = once('', {0: READY, 0.2: PLANTED, 0.52: filled, 0.68: roaring, 1.35: roaring, 1.6: READY}).movement

    def movement(phase):
        force = np.interp(phase * 1.6, (0.62, 0.72, 1.25, 1.4), (0, 1, 1, 0))
        return held(phase).plus(head=(0, force * 11 * wave(phase, 0, 9), force * 5 * wave(phase, 0.02, 9)))
    return Clip('TerrifyingRoar', 1.6, movement)


def cannon():
    """The cannon comes down onto his hip; he ducks away from the fuse, and is thrown back by the shot."""
    aimed = PLANTED.but(hips=(0, 0.76, -0.08), pelvis=(12, -18), chest=(12, -14), head=(2, -4), wield=1, fist=(0.62, 1.08, 0.3),
                        stick=(-3, 0), left_foot=(0.34, 0, 0.26), right_foot=(-0.4, 0, -0.36), hand=(0.2, 1.22, 0.44),
                        puck=(0.6, 0, 0.9), parked=1)
    wincing = aimed.but(chest=(6, -14, -14), head=(12, -46, -14), hand=(-0.42, 1.56, 0.02), shrug=(14, 14))
    kicked = wincing.but(hips=(0, 0.84, -0.42), pelvis=(-14, -10), chest=(-30, -6), head=6, fist=(0.64, 1.36, 0.06),
                         stick=(-42, 0), left_foot=(0.32, 0.34, 0.26), left_skate=(-40, 16), hand=(-0.8, 1.5, 0))
    keys = {0: READY, 0.16: REACHING, 0.36: aimed.plus(hips=(0, -0.08), fist=(0, -0.12), stick=10), 0.52: aimed, 0.8: wincing,
            1.0: wincing.plus(hips=(0, -0.03)), 1.1: kicked, 1.34: REACHING.but(wield=0.5), 1.5: READY}
    return once('RollOutTheLongNines', keys)._replace(socket=sockets.CANNON)


def big_hit():
    """Two jabs at the air, and off with the right fist cocked."""
    guard = PLANTED.but(pelvis=(10, -14), chest=(16, -10), head=10, fist=(0.26, 1.36, 0.42), stick=(40, 150),
                        hand=(-0.2, 1.42, 0.36), left_foot=(0.32, 0, 0.2), right_foot=(-0.36, 0, -0.24))
    jab = guard.but(chest=(18, -10, 0, -26), fist=(0.12, 1.46, 0.98))
    cross = guard.but(pelvis=(12, 16), chest=(22, 14, 0, 34), hand=(-0.06, 1.46, 1.0))
    cocked = guard.but(hips=(0, 0.66, -0.16), pelvis=(36, -20), chest=(44, -16, 0, -34), head=2, fist=(0.3, 0.96, 0.66),
                       hand=(-0.66, 1.4, -0.2))

    def run(phase):
        return striding(phase, 1).but(chest=(52, -8, 0, -26), fist=(0.34, 0.98, 0.7), stick=(24, 150),
                                      hand=(-0.66, 1.2 + 0.2 * wave(phase), -0.04 + 0.2 * wave(phase, 0.25)))
    yield once('TheBigHit', {0: READY, 0.11: guard, 0.2: jab, 0.31: guard, 0.42: cross, 0.55: guard, 0.78: cocked,
                             0.9: cocked.plus(hips=(0, -0.03, 0.06))})
    yield Clip('TheBigHit.Run', 0.4, run)


def bulldozer():
    """He lowers his horns and paws the ice."""
    pushing = dict(parked=1, puck=(0, 0, 0.95))
    proud = PLANTED.but(chest=-16, head=-22, shrug=(12, 12), fist=(0.66, 1.3, 0.1), hand=(-0.66, 1.3, 0.1), **pushing)
    lowered = proud.but(hips=(0.06, 0.74, -0.2), pelvis=44, chest=64, head=36, fist=(0.56, 0.8, 0.3), hand=(-0.56, 0.8, 0.3),
                        left_foot=(0.24, 0, 0.0), right_foot=(-0.26, 0.04, 0.14), right_skate=(0, -6))
    scraped = lowered.but(right_foot=(-0.28, 0.3, -0.9), right_skate=(80, -6), head=(40, 0, 12))

    def run(phase):
        swing = wave(phase, 0.4)
        return striding(phase, 1).but(chest=(72, 0, 4 * swing, -10 * swing), head=(46, 0, 8 * swing), **pushing,
                                      fist=(0.5, 0.8, 0.3 + 0.36 * swing), hand=(-0.5, 0.8, 0.3 - 0.36 * swing))
    yield once('BulldozerCharge', {0: READY, 0.16: proud, 0.34: lowered, 0.52: scraped, 0.7: lowered, 0.88: scraped,
                                   1.1: lowered.plus(hips=(0, -0.05, 0.08))})
    yield Clip('BulldozerCharge.Run', 0.4, run)


def to_infinity():
    """The game lifts her; these only give her the shape of a rocket, and then of a meteor."""
    salute = TALL.but(head=-22, fist=(0.5, 1.05, 0.2), stick=(70, 30), hand=(-0.3, 1.9, 0.26), elbows=(1, 0, 0))
    coiled = LOOSE.but(hips=(0, 0.54, -0.2), pelvis=34, chest=40, head=-26, fist=(0.56, 0.7, -0.1), stick=(10, 150),
                       hand=(-0.56, 0.7, -0.1))
    soaring = TALL.but(hips=(0, 1.12, 0), chest=-10, head=-34, fist=(0.46, 1.16, 0), stick=(60, 170), hand=(-0.26, 2.5, 0.06),
                       left_foot=(0.14, 0.12, -0.06), right_foot=(-0.14, 0.44, -0.1), left_skate=56, right_skate=64)
    poised = soaring.but(pelvis=20, chest=30, head=40, hand=(-0.56, 2.0, -0.1), fist=(0.8, 1.5, 0.1), stick=(-10, 100),
                         left_foot=(0.3, 0.5, 0.3), left_skate=(0, 14), right_foot=(-0.26, 0.5, -0.5))
    landed = LOOSE.but(hips=(0, 0.5, -0.16), pelvis=44, chest=(66, 0, 0, 16), head=30, left_foot=(0.36, 0, 0.2),
                       right_foot=(-0.24, 0, -0.6), right_skate=(84, -4), fist=(0.8, 1.0, -0.1), stick=(-16, 120),
                       hand=(-0.2, 0.12, 0.56))
    yield once('ToInfinity', {0: READY, 0.18: salute, 0.34: salute, 0.58: coiled, 0.7: coiled.plus(hips=(0, -0.03))})
    yield once('ToInfinity.Rise', {0: coiled, 0.14: soaring, 1: soaring.plus(chest=-6, right_foot=(0, 0.1))})
    yield once('ToInfinity.Land', {0: soaring, 0.2: poised, 0.52: poised.plus(hand=(0, 0.1)), 19 / 30: landed})
    yield once('ToInfinity.Stand', {0: landed, 0.2: landed.plus(hips=(0, -0.03), head=-40), 0.45: READY})


def spinning(name, keys, start, end, degrees):
    clip = once(name, keys)

    def movement(phase):
        share = np.clip((phase * clip.seconds - start) / (end - start), 0, 1)
        pose = clip.movement(phase).but(parked=1, puck=(-0.5, 0, 0.7))
        return pose.turned(degrees * share ** 2 * (3 - 2 * share))
    return clip._replace(movement=movement)


def spin_dodge():
    """A pirouette on one skate; and the quick low one with which she slips a check."""
    plie = TALL.but(hips=(0, 0.76, -0.04), chest=(6, -10, 0, -26), fist=(0.1, 1.2, 0.5), stick=(0, -40), hand=(-0.9, 1.3, -0.1))
    on_toe = TALL.but(hips=(0.02, 1.02, 0), chest=-10, head=-14, left_foot=(0.04, 0, 0), left_skate=(24, 20),
                      right_foot=(-0.1, 0.56, 0), right_skate=(70, -70), right_knee=(-2, 0, 0), fist=(0.3, 2.2, 0.06),
                      stick=(-70, 60), hand=(-0.24, 2.22, 0.06), elbows=(1, 0, 0))
    arabesque = TALL.but(hips=(0.04, 0.92, -0.06), pelvis=40, chest=16, head=-16, left_foot=(0.08, 0, 0),
                         right_foot=(-0.16, 0.8, -0.9), right_skate=(112, 0), fist=(0.96, 1.5, 0.2), stick=(-20, 80),
                         hand=(-0.5, 1.86, 0.7))
    low = on_toe.but(hips=(0.02, 0.8, -0.04), chest=8, left_skate=(0, 20), right_foot=(-0.66, 0.36, -0.3), right_knee=0,
                     fist=(0.92, 1.3, 0.1), stick=(10, 90), hand=(-0.9, 1.6, 0.1))
    yield spinning('ThreeSixtySpinDodge', {0: READY, 0.16: plie, 0.34: on_toe, 0.72: on_toe, 0.92: arabesque, 1.05: arabesque,
                                           1.25: READY}, 0.14, 0.9, 360)
    for side, degrees in ('Left', 360), ('Right', -360):
        yield spinning(f'ThreeSixtySpinDodge.{side}', {0: READY, 0.12: low, 0.4: low, 0.55: READY}, 0, 0.5, degrees)


def conjure():
    """The stick is his wand: two circles over his hat, a thrust at the victim, and a showman's pose."""
    raised = TALL.but(chest=(-8, 0, -6), head=-10, fist=(0.44, 2.0, 0.16), stick=(-66, 10), hand=(-0.8, 1.36, 0.3),
                      palm=(0, 3, 1))
    thrust = PLANTED.but(hips=(0, 0.78, 0.1), pelvis=(14, -22), chest=(16, -20, 0, -20), head=0, fist=(0.2, 1.42, 0.9),
                         stick=(-2, 0), left_foot=(0.24, 0, 0.46), right_foot=(-0.3, 0, -0.46), hand=(-0.6, 1.8, -0.3))
    ta_da = TALL.but(chest=-14, head=(-16, 0, 8), fist=(0.92, 1.7, 0.16), stick=(-50, 80), hand=(-0.92, 1.7, 0.16),
                     palm=(0, 3, 2))
    keyed = once('', {0: READY, 0.18: raised, 0.64: raised, 0.8: thrust, 1.1: thrust, 1.3: ta_da, 1.4: ta_da,
                      1.6: READY}).movement

    def movement(phase):
        reach = np.interp(phase * 1.6, (0.1, 0.22, 0.56, 0.7), (0, 1, 1, 0))
        across, ahead = reach * wave(phase, 0, 6), reach * wave(phase, 1 / 24, 6)
        return keyed(phase).plus(fist=(0.1 * across, 0, 0.1 * ahead), stick=(16 * ahead, 50 * across))
    return Clip('AlaShazam', 1.6, movement)


def wind_the_clock():
    """She checks her watch, cranks it ever faster, and flings up her arms."""
    reading = PLANTED.but(chest=(10, 6), head=(26, 12), fist=(0.1, 1.24, 0.5), stick=(0, -60), hand=(-0.2, 1.34, 0.46))
    eureka = TALL.but(hips=(0, 1.0, 0), chest=-18, head=-28, fist=(0.72, 2.1, 0.04), stick=(-70, 60), hand=(-0.72, 2.1, 0.04))
    keyed = once('', {0: READY, 0.2: reading, 0.8: reading.plus(hips=(0, -0.14), chest=12), 0.98: eureka, 1.3: eureka}).movement

    def movement(phase):
        reach = 0.13 * np.interp(phase * 1.3, (0.15, 0.25, 0.75, 0.88), (0, 1, 1, 0))
        return keyed(phase).plus(hand=(0, reach * wave(phase ** 1.5, 0, 8), reach * wave(phase ** 1.5, 1 / 32, 8)))
    return Clip('BackToTheFaceOff', 1.3, movement)


def hypnotise():
    """Her hands weave, thrust the spell out, and draw the puck in."""
    weaving = PLANTED.but(chest=4, head=8, fist=(0.36, 1.56, 0.5), stick=(-60, 0), hand=(-0.36, 1.56, 0.5), palm=(0, 0, 4))
    casting = weaving.but(hips=(0, 0.78, 0.08), pelvis=16, chest=26, head=-4, fist=(0.26, 1.44, 0.96), hand=(-0.26, 1.44, 0.96))
    drawing = weaving.but(hips=(0, 0.88, -0.1), chest=-14, fist=(0.4, 1.3, 0.3), hand=(-0.3, 1.5, 0.34), palm=(0, 2, -4))
    keyed = once('', {0: READY, 0.2: weaving, 0.76: weaving, 0.9: casting, 1.1: casting, 1.3: drawing}).movement

    def movement(phase):
        reach = np.interp(phase * 1.3, (0.1, 0.24, 0.7, 0.85), (0, 1, 1, 0))
        across, up = reach * wave(phase, 0, 3), reach * wave(phase, 1 / 12, 3)
        return keyed(phase).plus(fist=(0.17 * across, 0.2 * up), hand=(0.17 * across, -0.2 * up), hips=-0.06 * across,
                                 head=(0, 0, 10 * across))
    return Clip('MasterManipulator', 1.3, movement)


def smitten():
    """Weak at the knees, a glove at his cheek."""
    swoon = TALL.but(hips=(0.1, 0.84, 0), pelvis=(0, 8, -8), chest=(-10, 10, 12), head=(-18, 10, 22), left_skate=(0, -16),
                     right_skate=(0, 16), fist=(0.5, 0.9, 0.14), stick=(60, 40), grounded=1, hand=(0.0, 1.44, 0.34))
    other_way = swoon.mirrored().but(hand=(-0.2, 1.44, 0.32))
    middle = swoon.towards(other_way, 0.5).plus(hips=(0, 0.08))
    return loop('Seduced', 1.6, {0: swoon, 0.4: middle, 0.8: other_way, 1.2: middle})


def clips():
    return (club_smash(), roar(), cannon(), *big_hit(), *bulldozer(), *to_infinity(), *spin_dodge(), conjure(),
            wind_the_clock(), hypnotise(), smitten())
