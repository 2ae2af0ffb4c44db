"""A skater's loops. The game blends them at one phase: the left leg begins its push at 0, the right at 0.5."""
from functools import partial

from pose import READY
from space import Y, about
from timing import Clip, breathing, cycle, once, wave

# What a left leg does in a cycle: x, y, z of the foot, then pitch and yaw of the skate.
EASY_PUSH = cycle({0.00: (0.12, 0, -0.06, 0, 10), 0.20: (0.30, 0, -0.16, 0, 24), 0.38: (0.50, 0, -0.42, 6, 36),
                   0.50: (0.42, 0.07, -0.52, 32, 32), 0.65: (0.20, 0.05, -0.28, 18, 16), 0.80: (0.08, 0, 0.02, 0, 6)})
HARD_PUSH = cycle({0.00: (0.13, 0, -0.06, 0, 14), 0.18: (0.40, 0, -0.22, 0, 32), 0.36: (0.66, 0, -0.62, 14, 46),
                   0.49: (0.50, 0.17, -0.80, 62, 38), 0.64: (0.20, 0.13, -0.36, 40, 16), 0.79: (0.06, 0, 0.12, 0, 8)})
C_CUT = cycle({0.00: (0.17, 0, -0.22, 0, -26), 0.17: (0.46, 0, -0.08, 0, -20), 0.33: (0.56, 0, 0.14, 0, 6),
               0.50: (0.34, 0, 0.26, 0, 28), 0.68: (0.17, 0, 0.04, 0, 8), 0.85: (0.13, 0, -0.16, 0, -6)})

# Turning left, the left leg pushes through under the body, and the right (mirrored here) steps over it.
UNDER_PUSH = cycle({0.00: (0.24, 0, -0.04, 0, 16), 0.20: (-0.04, 0, -0.30, 0, 4), 0.38: (-0.34, 0, -0.56, 14, -6),
                    0.50: (-0.24, 0.12, -0.70, 50, 0), 0.66: (0.20, 0.09, -0.38, 28, 18), 0.80: (0.38, 0, 0.06, 0, 26)})
STEP_OVER = cycle({0.00: (0.08, 0, 0.06, 0, -6), 0.18: (0.30, 0, -0.08, 0, 8), 0.36: (0.52, 0, -0.34, 8, 20),
                   0.49: (0.44, 0.12, -0.34, 30, 12), 0.64: (0.16, 0.15, 0.10, 6, -10), 0.79: (-0.10, 0, 0.24, 0, -20)})

# Stepping to the left, the left foot reaches out and the right (mirrored here) pushes and follows.
LEADING_STEP = cycle({0.00: (0.16, 0, -0.08, 0, 10), 0.25: (0.13, 0, -0.08, 0, 10), 0.55: (0.34, 0.09, -0.04, 6, 20),
                      0.78: (0.48, 0, -0.06, 0, 18)})
TRAILING_STEP = cycle({0.00: (0.28, 0, -0.12, 0, 10), 0.30: (0.56, 0, -0.14, 0, 14), 0.52: (0.36, 0.08, -0.14, 12, 10),
                       0.76: (0.16, 0, -0.12, 0, 8)})

ONE_HANDED = READY.but(hold=0, fist=(0.42, 0.86, 0.46), stick=(42, 2), hand=(-0.52, 0.80, 0.34))


def stepping(pose, phase, left, right=None):
    """The pose with its legs on their cycles, the right half a cycle after the left."""
    ours, theirs = left(phase), (right or left)(phase + 0.5) * (-1, 1, 1, 1, -1)
    return pose.but(left_foot=ours[:3], left_skate=ours[3:], right_foot=theirs[:3], right_skate=theirs[3:])


def other_way(movement, shift=0.5):
    return lambda phase: movement(phase + shift).mirrored()


def idle(phase):
    sway = wave(phase, 0.25)
    return breathing(READY, 1.4)(phase).plus(hips=0.025 * sway, pelvis=(0, 0, -2 * sway), head=(0, 5 * wave(phase, 0.4)),
                                             stick=(0, 3 * wave(phase, 0.35)))


def glide(phase):
    pose = ONE_HANDED.but(hips=(0, 0.76, -0.22), pelvis=(32, -6), chest=(46, 0, 0, -6),
                          left_foot=(0.29, 0, 0.04), right_foot=(-0.31, 0, -0.24), left_skate=(0, 4), right_skate=(0, -6))
    return breathing(pose)(phase).plus(hips=0.02 * wave(phase, 0.85))


def striding(phase, effort):
    """The weight rolls over the gliding leg, and shoulders and arms swing against the hips."""
    def by(easy, hard):
        return easy + (hard - easy) * effort
    weight, arms, dip = wave(phase, 0.86), wave(phase, 0.40), wave(phase, 0.12, 2)
    pose = ONE_HANDED.but(
        hips=(by(0.08, 0.11) * weight, by(0.81, 0.73) - by(0.018, 0.03) * dip, by(-0.18, -0.16)),
        pelvis=(by(28, 42), -by(7, 11) * weight, -3 * weight),
        chest=(by(38, 58) + 2.5 * wave(phase, 0.18, 2), 3 * weight, 5 * weight, -by(10, 20) * arms),
        head=(by(4, 10) + 1.5 * wave(phase, 0.24, 2), 0, -2 * weight),
        fist=(0.44 - by(0.06, 0.14) * arms, by(0.86, 0.84) + 0.04 * arms ** 2, by(0.40, 0.42) + by(0.14, 0.34) * arms),
        stick=(by(45, 30), 3 - by(6, 10) * wave(phase, 0.46)), grounded=by(1, 0),
        hand=(-by(0.42, 0.44) - by(0.12, 0.30) * arms, by(0.80, 0.70) + by(0.10, 0.30) * arms ** 2,
              by(0.28, 0.34) - by(0.28, 0.50) * arms))
    return stepping(pose, phase, lambda at: by(EASY_PUSH(at), HARD_PUSH(at)))


def backwards(phase):
    weight = wave(phase, 0.82)
    pose = ONE_HANDED.but(
        hips=(0.09 * weight, 0.73 - 0.015 * wave(phase, 0.1, 2), -0.28), pelvis=(20, 13 * weight, -4 * weight),
        chest=(28, -4 * weight, 3 * weight, -6), head=2, fist=(0.38 - 0.04 * weight, 0.86, 0.58),
        stick=(40, 7 * wave(phase, 0.92)), hand=(-0.56, 0.92 + 0.04 * weight, 0.32 + 0.12 * weight))
    return stepping(pose, phase, C_CUT)


def crossovers(phase):
    beat = wave(phase, 0.38)
    pose = ONE_HANDED.but(hips=(0.24 + 0.03 * beat, 0.70 - 0.022 * wave(phase, 0.12, 2), -0.17), pelvis=(34, 8 + 10 * beat, 27),
                          chest=(46, 16, 20, 6 - 9 * beat), head=(6, 26, 8))
    return stepping(pose, phase, UNDER_PUSH, STEP_OVER)


def turn_left(phase):
    arms = wave(phase, 0.40)
    return crossovers(phase).but(fist=(0.52, 0.74, 0.38 + 0.14 * arms), stick=(36, 16 - 6 * arms),
                                 hand=(-0.26 - 0.22 * arms, 0.98 + 0.08 * arms, 0.46 - 0.32 * arms))


def turn_right(phase):
    arms = wave(phase, 0.40)
    return other_way(crossovers)(phase).but(fist=(0.16 - 0.10 * arms, 0.90, 0.54 + 0.16 * arms), stick=(40, -26 - 6 * arms),
                                            hand=(-0.72 - 0.06 * arms, 0.66, 0.20 - 0.28 * arms))


def sidestep(phase):
    pose = READY.plus(hips=(0.03 + 0.04 * wave(phase, 0.85), -0.01 + 0.025 * wave(phase, 0.45)), pelvis=(0, 0, 5),
                      chest=(-3, 4, 5), head=(0, 10))
    return stepping(pose, phase, LEADING_STEP, TRAILING_STEP)


def drifting(phase, movement, yaw):
    """Sideways at speed: skates and hips turn into line with his way, while chest and stick stay with the play."""
    pose, side = movement(phase), yaw / 66
    legs, arms = about(Y, yaw), about(Y, 0.45 * yaw)
    return pose.but(hips=legs @ pose.hips, left_foot=legs @ pose.left_foot, right_foot=legs @ pose.right_foot,
                    fist=arms @ pose.fist, hand=arms @ pose.hand).plus(
        left_skate=(0, yaw), right_skate=(0, yaw), pelvis=(-4, 0.9 * yaw), chest=(-8, 0.5 * yaw, 10 * side, -12 * side),
        head=(0, 0.15 * yaw), stick=(4, 0.3 * yaw))


def juddering(pose):
    def movement(phase):
        chatter = wave(phase, 0, 6)
        return pose.plus(hips=(0, 0.007 * chatter + 0.012 * wave(phase)), chest=1.2 * wave(phase, 0.04, 6),
                         left_foot=(0, 0, 0.012 * chatter), right_foot=(0, 0, -0.012 * chatter))
    return movement


SNOWPLOUGH = ONE_HANDED.but(hips=(0, 0.70, -0.30), pelvis=14, chest=(28, 0, 0, -6), hand=(-0.66, 0.94, 0.34),
                            left_foot=(0.47, 0, 0.14), right_foot=(-0.47, 0, 0.14), left_skate=(0, -32), right_skate=(0, 32))
HOCKEY_STOP = ONE_HANDED.but(hips=(-0.10, 0.67, -0.22), pelvis=(22, 62, 28), chest=(30, 26, 14), head=(4, 6, 4),
                             left_foot=(0.14, 0, 0.06), right_foot=(-0.10, 0, 0.50), left_skate=(0, 76, 8),
                             right_skate=(0, 78, 4), fist=(0.66, 0.84, 0.22), stick=(42, 14), hand=(-0.44, 1.08, 0.56))

LOOPS = {
    'Idle': (2.0, idle),
    'Glide': (1.0, glide),
    'StrideSlow': (0.9, lambda phase: striding(phase, 0)),
    'StrideFast': (0.6, lambda phase: striding(phase, 1)),
    'Backwards': (0.9, backwards),
    'TurnLeft': (0.8, turn_left),
    'TurnRight': (0.8, turn_right),
    'SidestepLeft': (0.8, sidestep),
    'SidestepRight': (0.8, other_way(sidestep)),
    'Stop': (0.8, juddering(SNOWPLOUGH)),
    'StopLeft': (0.8, juddering(HOCKEY_STOP)),
    'StopRight': (0.8, juddering(HOCKEY_STOP.mirrored().but(fist=(0.26, 0.92, 0.56), stick=(42, -12), hand=(-0.80, 0.86, 0)))),
}


def carrying(movement):
    """The same legs under quieter shoulders. Both hands nurse the puck out on the right, where it shows from behind."""
    def with_puck(phase):
        pose, dribble = movement(phase), wave(phase, 0.9)
        pitch, yaw, lean, twist = pose.chest
        pitch = min(pitch, 50)
        fist = READY.fist + (0.007 * (yaw + lean) + 0.04 * dribble - 0.11, 0.7 * (pose.hips[1] - 0.75),
                             0.07 + 0.004 * (pitch - 42))
        return pose.but(chest=(pitch, yaw - 8, lean, 0.35 * twist - 8), head=pose.head + (5, 0, 0, 0), hold=1, grounded=1,
                        fist=fist, stick=(42, -53 + 0.35 * (yaw + lean) + 9 * dribble, -6 * wave(phase, 0.15)))
    return with_puck


def carrying_adrift(phase, movement, yaw):
    """The puck stays where it is when he skates straight."""
    pose, straight = drifting(phase, movement, yaw), carrying(movement)(phase)
    return straight.but(hips=pose.hips, pelvis=pose.pelvis, left_foot=pose.left_foot, right_foot=pose.right_foot,
                        left_skate=pose.left_skate, right_skate=pose.right_skate,
                        fist=straight.fist + (straight.hips - pose.hips) * (1, 0, 1)).plus(chest=(0, 0.18 * yaw, 0.06 * yaw))


def dejected(movement):
    """Upright on tired legs, shoulders and head hanging, the stick trailing from one hand."""
    def slumped(phase):
        pose = movement(phase)
        return pose.but(hips=(pose.hips[0] * 0.6, 0.92, -0.10), pelvis=(4, pose.pelvis[1] * 0.5), chest=(26 + 2 * wave(phase)),
                        head=(48, 14 * wave(phase, 0.2)), shrug=(-9, -9), hold=0, square=0, grounded=1,
                        fist=(0.42, 0.76, 0.20), stick=(40, 12), hand=(-0.38, 0.70, 0.20 + 0.04 * wave(phase, 0.9)),
                        left_foot=pose.left_foot * (0.7, 0.4, 0.6), right_foot=pose.right_foot * (0.7, 0.4, 0.6),
                        left_skate=pose.left_skate * 0.6, right_skate=pose.right_skate * 0.6)
    return slumped


def pivot():
    """The game turns him to the right meanwhile: the head leads, the hips open, he lands wide."""
    wound = READY.but(hips=(-0.05, 0.71, -0.18), pelvis=(28, -14, -8), chest=(40, -30, -8), head=(4, -50),
                      fist=(0.10, 0.82, 0.48), stick=(42, -52), right_skate=(0, -45))
    hop = wound.but(hips=(-0.04, 0.90, -0.10), pelvis=(16, -6, -10), chest=(30, -22, -10), head=(2, -34), fist=(0.14, 0.92, 0.42),
                    left_foot=(0.22, 0.10, -0.12), right_foot=(-0.22, 0.06, -0.08), left_skate=(16, 34), right_skate=(8, -40))
    landed = READY.but(hips=(0, 0.68, -0.22), chest=(48, 2), left_foot=(0.42, 0, -0.04), right_foot=(-0.40, 0, -0.14),
                       fist=(0.28, 0.78, 0.48), stick=(42, -30))
    return once('Turn180', {0: READY, 0.10: wound, 0.24: hop, 0.38: landed, 0.5: READY})


def clips():
    for name, (seconds, movement) in LOOPS.items():
        yield Clip(f'Skate.{name}', seconds, movement)
        yield Clip(f'Carry.{name}', seconds, carrying(movement))
    for name, movement, yaw in (('Drift', partial(striding, effort=0.8), 66), ('DriftBack', backwards, 56)):
        for side, turn in (('Left', yaw), ('Right', -yaw)):
            yield Clip(f'Skate.{name}{side}', 0.7, partial(drifting, movement=movement, yaw=turn))
            yield Clip(f'Carry.{name}{side}', 0.7, partial(carrying_adrift, movement=movement, yaw=turn))
    yield Clip('Dejected.Idle', 2.0, dejected(idle))
    yield Clip('Dejected.Stride', 1.4, dejected(LOOPS['StrideSlow'][1]))
    yield pivot()
