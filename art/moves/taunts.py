"""What skaters show the other side. An intro gives each under two seconds, so the point is made early."""
import numpy as np

from ceremonies import CHEER_SECONDS, TALL
from timing import Clip, once, wave

STANDING = TALL.but(fist=(0.58, 1.22, 0.26), stick=(86, 70), grounded=1, choke=0.06, elbows=(0.4, 0, -0.3),
                    hand=(-0.46, 1.02, 0.14))


def call_out():
    """He points at you, and beckons."""
    wound = STANDING.but(chest=(-10, -10, 0, -22), head=(-6, -6), hand=(-0.46, 1.74, 0.02))
    pointing = STANDING.but(hips=(0, 0.88, 0.04), pelvis=(8, 12), chest=(14, 10, 0, 26), head=(4, -4),
                            right_foot=(-0.30, 0, 0.22), hand=(-0.22, 1.54, 0.96))
    asking = pointing.but(chest=(-6, 8, 0, 16), head=(-12, 0, 10), hand=(-0.34, 1.30, 0.72), palm=(0, 4, 0))
    come = asking.but(hand=(-0.36, 1.54, 0.48), palm=(0, 1, -4), head=(-18, 0, 10))
    return once('Taunt.0', {0: STANDING, 0.24: wound, 0.42: pointing, 0.90: pointing.plus(hand=(0, 0.02, -0.04)), 1.10: asking,
                            1.28: come, 1.46: asking, 1.64: come, 1.95: come, CHEER_SECONDS: STANDING})


def muscles():
    """Both arms, a look at each, and a roar. He needs no stick for it."""
    loose = TALL.but(fist=(0.50, 1.02, 0.14), stick=(10, 0), hand=(-0.50, 1.02, 0.14))
    wide = loose.but(chest=-10, fist=(0.98, 1.58, 0.06), stick=(-40, 0), hand=(-0.98, 1.58, 0.06))
    flexed = loose.but(hips=(0, 0.82, -0.02), chest=-10, head=-6, shrug=(12, 12), elbows=(2, -1, 0), left_foot=(0.44, 0, 0),
                       right_foot=(-0.44, 0, 0), fist=(0.56, 1.74, 0.02), stick=(0, 180), hand=(-0.56, 1.74, 0.02),
                       palm=(2, -1, 0))
    crab = flexed.but(hips=(0, 0.78, -0.10), pelvis=14, chest=26, head=-10, elbows=(2, 1, 0), fist=(0.20, 0.98, 0.50),
                      stick=(-60, 0), hand=(-0.20, 0.98, 0.50), palm=0)
    return once('Taunt.1', {0: loose, 0.20: wide, 0.42: flexed, 0.68: flexed.plus(head=(4, 42), chest=(0, 0, 4)),
                            1.02: flexed.plus(head=(4, -42), chest=(0, 0, -4)), 1.20: flexed, 1.42: crab,
                            1.66: crab.plus(hips=(0, -0.03), chest=4), 2.0: crab, CHEER_SECONDS: loose})


def helicopter():
    """The stick whirls over his head, and is planted like a flag."""
    raised = STANDING.but(chest=(-8, 0, -8), head=(-16, 10), grounded=0, choke=0.62, fist=(0.34, 2.14, 0.10), stick=(0, 70),
                          hand=(-0.38, 1.06, 0.06), elbows=(0.6, 0, 0))
    planted = STANDING.but(hips=(-0.04, 0.90, 0), chest=(-10, 8), head=(-10, -6, 6), hand=(-0.38, 1.04, 0.06))
    arm = once('', {0: STANDING, 0.28: raised, 1.30: raised, 1.58: planted, 2.1: planted, CHEER_SECONDS: STANDING}).movement

    def movement(phase):
        whirl = np.interp(phase * CHEER_SECONDS, (0.24, 1.36), (0, 1))
        sway = 0.05 * np.sin(np.pi * whirl)
        return arm(phase).plus(stick=(0, -1080 * whirl), hips=sway * wave(whirl, 0, 3), fist=sway * wave(whirl, 0.1, 3))
    return Clip('Taunt.2', CHEER_SECONDS, movement)


def louder():
    """A glove behind his ear, then he whips up the stands."""
    listening = STANDING.but(hips=(0.07, 0.90, -0.04), pelvis=(6, 0, -6), chest=(12, 12, -18), head=(0, 26, -16),
                             hand=(-0.46, 1.70, 0.20), elbows=(1, 0, 0), palm=(0, 0, 4))
    low = STANDING.but(hips=(0, 0.84, -0.04), chest=4, head=-8, hand=(-0.78, 1.04, 0.30), palm=(0, 4, 0))
    high = low.but(hips=(0, 0.96, 0), chest=-12, head=-20, hand=(-0.76, 1.92, 0.20))
    return once('Taunt.3', {0: STANDING, 0.30: listening, 0.95: listening.plus(chest=(2, 0, -5)), 1.15: low, 1.36: high,
                            1.56: low, 1.78: high, 2.05: high, CHEER_SECONDS: STANDING})


def bow():
    """A flourish and a courtier's bow."""
    flourish = STANDING.but(chest=(-12, 0, 6), head=(-14, -10), hand=(-0.78, 1.96, 0.10))
    deep = STANDING.but(hips=(0, 0.84, -0.20), pelvis=36, chest=58, head=30, left_foot=(0.20, 0, 0.14),
                        right_foot=(-0.06, 0, -0.46), fist=(0.80, 1.24, -0.10), stick=(0, 120), grounded=0,
                        hand=(0.06, 0.92, 0.54))
    presenting = STANDING.but(chest=-12, head=(-12, 0, 8), hand=(-0.90, 1.42, 0.34), palm=(0, 3, 2))
    return once('Taunt.4', {0: STANDING, 0.28: flourish, 0.70: deep, 1.0: deep.plus(head=-40), 1.40: presenting,
                            2.0: presenting.plus(head=(0, -12)), CHEER_SECONDS: STANDING})


def golf():
    """A drive off the tee, and he shades his eyes to see where it lands."""
    address = TALL.but(hips=(0, 0.88, -0.12), pelvis=20, chest=30, head=30, hold=1, grip=0.16, grounded=1,
                       fist=(0.04, 0.94, 0.40), stick=(46, 0))
    back = address.but(pelvis=(16, -18), chest=(20, -10, 0, -56), grounded=0, fist=(-0.36, 1.52, 0.24), stick=(-56, -110))
    through = address.but(hips=(0.08, 0.94, 0), pelvis=(2, 34), chest=(-6, 30, 0, 60), head=(-14, 50), grounded=0,
                          fist=(0.44, 1.62, 0.20), stick=(-56, 120))
    gazing = STANDING.but(hips=(0, 0.92, 0.02), chest=(8, 12), head=(-12, 20), hand=(-0.10, 1.82, 0.42), elbows=(1, 0, 0),
                          palm=(0, -4, 0))
    return once('Taunt.5', {0: STANDING, 0.22: address, 0.56: back, 0.70: address, 0.88: through, 1.10: through, 1.40: gazing,
                            2.05: gazing.plus(head=(8, -24)), CHEER_SECONDS: STANDING})


def clips():
    return call_out(), muscles(), helicopter(), louder(), bow(), golf()
