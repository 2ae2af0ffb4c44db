"""Checks given and taken, falls, lying on the ice and getting up."""
from pose import READY
from timing import Clip, once, wave

LOOSE = READY.but(hold=0, grounded=0)

ON_BACK = LOOSE.but(hips=(0, 0.22, 0.10), pelvis=-88, chest=-84, head=-80, elbows=(0.5, 0.3, 1.5),
                    left_foot=(0.40, 0, 0.86), left_skate=(-72, 16, 30), right_foot=(-0.30, 0, 0.60), right_skate=(-24, -14),
                    fist=(0.86, 0.19, -0.42), stick=(10, 24, -80), hand=(-0.84, 0.16, -0.66), palm=(0, 1, 0))
ON_FRONT = LOOSE.but(hips=(0, 0.28, -0.10), pelvis=86, chest=84, head=(62, 0, 0, -20),
                     left_knee=(0.7, 0, 0), right_knee=(-0.7, 0, 0),
                     left_foot=(0.36, 0, -0.94), left_skate=(140, -10), right_foot=(-0.34, 0, -0.92), right_skate=(140, 10),
                     fist=(0.62, 0.12, 0.92), stick=(10, 24, -80), hand=(-0.66, 0.12, 0.86))
ON_ONE_KNEE = LOOSE.but(hips=(0, 0.56, -0.16), pelvis=24, chest=46, head=18, left_foot=(0.24, 0, 0.18),
                        right_foot=(-0.22, 0, -0.56), right_skate=(84, -4), fist=(0.46, 0.66, 0.44), stick=(40, -14),
                        hand=(-0.40, 0.46, 0.44))
REELING = LOOSE.but(hips=(0, 0.86, -0.24), pelvis=-8, chest=(-22, 8), head=10, shrug=(10, 10),
                    left_foot=(0.28, 0.26, 0.34), left_skate=(-34, 14), right_foot=(-0.26, 0, -0.10),
                    fist=(0.62, 1.42, 0.24), stick=(-24, 18), hand=(-0.66, 1.50, 0.14))


def body_check():
    """Down, and up through the other man with the left shoulder."""
    coiled = READY.but(hips=(-0.04, 0.64, -0.24), pelvis=(36, -18), chest=(54, -16, 0, -24), head=2, fist=(0.10, 0.72, 0.50),
                       stick=(30, -58), grounded=0)
    hit = coiled.but(hips=(0.04, 0.82, 0.20), pelvis=(22, -44, 18), chest=(16, -66, 30), head=(6, -22, 8), shrug=(18, 0),
                     left_foot=(0.12, 0, 0.34), left_skate=(0, -12), right_foot=(-0.26, 0.04, -0.50), right_skate=(30, -50),
                     fist=(-0.26, 1.00, 0.42), stick=(14, -112))
    driven = hit.plus(hips=(0, 0.04, 0.06), chest=(-4, -6, 4), right_foot=(0, 0.14), fist=(0, 0.08))
    overrun = READY.but(hips=(0.04, 0.70, 0.0), pelvis=(38, -16), chest=(58, -22), head=16, left_foot=(0.28, 0, 0.24),
                        right_foot=(-0.36, 0, -0.30), fist=(0.14, 0.76, 0.54), stick=(34, -56), grounded=0)
    towering = LOOSE.but(hips=(0, 0.91, 0), pelvis=(0, -10), chest=(-8, -10), head=20, shrug=(8, 8), left_foot=(0.34, 0, 0.10),
                         right_foot=(-0.34, 0, -0.10), fist=(0.50, 1.00, 0.24), stick=(34, -8), hand=(-0.58, 1.48, 0.22))
    caught = READY.but(hips=(0, 0.68, -0.34), chest=(52, 4), head=16, left_foot=(0.40, 0, -0.14), right_foot=(-0.38, 0, -0.38))
    yield once('BodyCheck', {0: READY, 0.07: coiled, 0.15: hit, 0.25: driven, 0.40: overrun, 0.55: READY})
    yield once('BodyCheck.Recover', {0: driven, 0.20: towering, 0.36: towering.plus(hand=(0.08, -0.22, 0.08), chest=6),
                                     0.6: READY})
    yield once('BodyCheck.Bounce', {0: driven, 0.14: REELING.plus(pelvis=(0, -20), chest=(0, -30)), 0.34: caught, 0.5: READY})


def jolts():
    """Shoved from the left, he throws out the right leg and keeps his blade on the puck."""
    shoved = READY.but(hips=(-0.16, 0.78, -0.20), pelvis=(22, -6, -14), chest=(28, -14, -28), head=(0, 8, 12), shrug=(16, 0),
                       left_foot=(0.34, 0.18, -0.10), left_skate=(20, 16), right_foot=(-0.38, 0, -0.12))
    braced = READY.but(hips=(-0.16, 0.68, -0.22), pelvis=(32, 0, 4), chest=(48, -6, 6), head=(10, 0, -8),
                       right_foot=(-0.54, 0, -0.12))
    for side, first, second in (('Left', shoved.but(fist=(0.14, 0.90, 0.48)), braced.but(fist=(0.32, 0.80, 0.48))),
                                ('Right', shoved.mirrored().but(fist=(0.36, 0.84, 0.40), stick=(42, -46)),
                                 braced.mirrored().but(fist=(0.18, 0.80, 0.48)))):
        yield once(f'Checked.{side}', {0: READY, 0.09: first, 0.25: second, 0.45: READY})


def stagger(stance):
    """Arms and legs flail in turn until he has his skates under him."""
    other_leg = REELING.mirrored().but(chest=(-4, -14, -12), head=-10, fist=(0.72, 1.10, 0.06), stick=(4, 34),
                                       hand=(-0.46, 1.74, 0.26))
    pitched = LOOSE.but(hips=(0, 0.68, -0.18), pelvis=38, chest=(60, 4), head=24, left_foot=(0.44, 0, -0.12),
                        right_foot=(-0.42, 0, -0.04), fist=(0.50, 0.76, 0.52), stick=(34, -8), hand=(-0.68, 0.80, 0.40))
    return once('Stagger', {0: stance, 0.11: REELING, 0.26: other_leg, 0.42: pitched, 0.6: stance})


def onto_the_back(stance, struck, flying):
    """Off his skates, down on the shoulders with the legs still in the air, a bounce, and the legs come down last."""
    landed = ON_BACK.but(hips=(0, 0.27, 0.08), pelvis=-106, chest=-84, head=-58, left_foot=(0.34, 0.78, 0.52),
                         left_skate=(-120, 14), right_foot=(-0.30, 0.60, 0.66), right_skate=(-104, -14), fist=(0.80, 0.40, -0.40),
                         stick=(-24, 26, -50), hand=(-0.80, 0.42, -0.56))
    bounced = landed.towards(ON_BACK, 0.4).but(hips=(0, 0.32, 0.10), pelvis=-94, chest=-72, head=-66)
    return {0: stance, 0.11: struck, 0.30: flying, 0.48: landed, 0.60: bounced, 0.76: ON_BACK.plus(head=-4), 0.9: ON_BACK}


def fall_on_back(name, struck, flying):
    return once(name, onto_the_back(READY, struck, flying))


FLYING_BACK = LOOSE.but(hips=(0, 0.98, -0.04), pelvis=-66, chest=-70, head=-38, left_foot=(0.30, 1.10, 0.64),
                        left_skate=(-96, 14), right_foot=(-0.28, 0.56, 0.58), right_skate=(-50, -14), fist=(0.70, 1.52, -0.32),
                        stick=(-50, 34, -20), hand=(-0.72, 1.50, -0.46))


def side_falls():
    struck = LOOSE.but(hips=(0.12, 0.90, -0.14), pelvis=(4, 0, 24), chest=(0, 10, 42), head=(0, 0, 10),
                       left_foot=(0.06, 0, -0.06), right_foot=(-0.50, 0.28, 0.02), right_skate=(0, -14, 14))
    flying = LOOSE.but(hips=(0.14, 0.90, -0.02), pelvis=(-36, 16, 62), chest=(-40, 20, 70), head=(-26, 16, 48),
                       left_foot=(-0.36, 0.42, 0.44), left_skate=(-44, 0, 20), right_foot=(-0.50, 1.00, 0.42),
                       right_skate=(-60, -10, 30))
    yield fall_on_back('Fall.Left', struck.but(fist=(0.84, 1.00, 0.24), stick=(4, 10), hand=(-0.24, 1.76, 0.26)),
                       flying.but(fist=(0.86, 0.62, -0.10), stick=(-16, 26, -40), hand=(0.04, 1.70, -0.40)))
    yield fall_on_back('Fall.Right', struck.mirrored().but(fist=(0.26, 1.66, 0.32), stick=(-30, 0),
                                                           hand=(-0.86, 1.00, 0.14)),
                       flying.mirrored().but(fist=(0.02, 1.66, -0.26), stick=(-46, 16, -20), hand=(-0.90, 0.56, -0.30)))


def front_fall():
    struck = LOOSE.but(hips=(0, 0.88, 0), pelvis=34, chest=16, head=-24, left_foot=(0.24, 0, -0.22),
                       right_foot=(-0.24, 0.16, -0.50), right_skate=(56, -8), fist=(0.62, 1.14, 0.16), stick=(6, 4),
                       hand=(-0.68, 1.20, 0))
    flying = ON_FRONT.but(hips=(0, 0.84, -0.04), pelvis=92, chest=74, head=24, left_foot=(0.30, 0.74, -0.80),
                          left_skate=(130, -6), right_foot=(-0.28, 1.00, -0.66), right_skate=(160, 6), fist=(0.54, 1.04, 0.96),
                          stick=(-14, 14, -30), hand=(-0.56, 1.02, 0.96))
    landed = ON_FRONT.but(hips=(0, 0.32, -0.10), pelvis=104, chest=88, head=50, left_foot=(0.30, 0.62, -0.66),
                          left_skate=(180, -6), right_foot=(-0.28, 0.76, -0.50), right_skate=(200, 6))
    bounced = landed.towards(ON_FRONT, 0.4).but(hips=(0, 0.30, -0.10), pelvis=90, chest=72, head=44)
    return once('Fall.Front', {0: READY, 0.11: struck, 0.29: flying, 0.47: landed, 0.61: bounced, 0.78: ON_FRONT.plus(head=4),
                               0.9: ON_FRONT})


def dazed_on_back(phase):
    """The head rolls, a knee sags, and a hand comes up to see what happened."""
    lift, roll = (1 - wave(phase)) / 2, wave(phase, 0.25)
    return ON_BACK.plus(chest=(4 * lift + 1.5 * wave(phase, 0.125, 2), 0, 0, 4 * roll), head=(14 * lift, 0, 0, 30 * roll),
                        right_knee=(-0.5 * lift, 0), left_skate=(0, 0, 14 * roll),
                        hand=(0.34 * lift, 0.44 * lift ** 2, -0.10 * lift))


def dazed_on_front(phase):
    lift, roll = (1 - wave(phase)) / 2, wave(phase, 0.25)
    return ON_FRONT.plus(chest=-9 * lift, head=(-20 * lift, 0, 0, 20 * lift + 18 * roll),
                         right_foot=(0, 0.40 * lift, 0.22 * lift ** 2), right_skate=44 * lift,
                         hand=(0, 0.12 * (1 - wave(phase, 0, 2)) / 2))


def rise_from_back(stance):
    sitting = ON_BACK.but(hips=(0, 0.22, -0.02), pelvis=-34, chest=(14, -10), head=16, left_foot=(0.30, 0, 0.48),
                          left_skate=(-10, 14), right_foot=(-0.34, 0, 0.36), right_skate=(-4, -24), fist=(0.56, 0.52, 0.30),
                          stick=(20, 4, -30), hand=(-0.52, 0.14, -0.20), elbows=(1, 1.5, 0), fingers=(-1, 0.6, 0),
                          palm=(0, -1, 0))
    squatting = LOOSE.but(hips=(-0.06, 0.44, -0.18), pelvis=(20, 0, -8), chest=(54, -10, -14), head=20, left_foot=(0.32, 0, 0.14),
                          right_foot=(-0.32, 0, -0.10), right_skate=(14, -26), fist=(0.50, 0.62, 0.50), stick=(30, -10),
                          hand=(-0.62, 0.14, 0.26), fingers=(-1, 1, 0.5))
    return once('Rise.Back', {0: ON_BACK, 0.10: ON_BACK.towards(sitting, 0.25).but(elbows=(1, 2, 0.6)), 0.28: sitting,
                              0.55: squatting, 0.84: stance.plus(hips=(0, 0.05), chest=-8), 1.0: stance})


def rise_from_front():
    on_all_fours = ON_FRONT.but(hips=(0, 0.50, -0.26), pelvis=76, chest=74, head=44, left_foot=(0.24, 0, -0.68),
                                left_skate=(104, 0), right_foot=(-0.24, 0, -0.70), right_skate=(104, 0), fist=(0.44, 0.12, 0.62),
                                stick=(10, 4, -70), hand=(-0.42, 0.12, 0.60), left_knee=(0.3, 0, 0), right_knee=(-0.3, 0, 0))
    stepping_in = on_all_fours.towards(ON_ONE_KNEE, 0.5).plus(left_foot=(0.14, 0.02), hips=(0, 0.08))
    return once('Rise.Front', {0: ON_FRONT, 0.28: on_all_fours, 0.43: stepping_in, 0.58: ON_ONE_KNEE,
                               0.86: READY.plus(hips=(0, 0.05), chest=-8), 1.0: READY})


def clips():
    yield from body_check()
    yield from jolts()
    yield stagger(READY)
    yield fall_on_back('Fall.Back', REELING, FLYING_BACK)
    yield from side_falls()
    yield front_fall()
    yield Clip('Lie.Back', 2.0, dazed_on_back)
    yield Clip('Lie.Front', 2.0, dazed_on_front)
    yield rise_from_back(READY)
    yield rise_from_front()
