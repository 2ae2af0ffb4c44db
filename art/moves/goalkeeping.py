"""All a goalie does. His right hand owns the stick and wears the blocker; the left is the catching glove."""
import numpy as np

import contact
import skating
from ceremonies import TALL, jumping_for_joy, portrait
from pose import READY
from skating import other_way
from timing import Clip, breathing, loop, once, wave

OPEN_GLOVE = dict(fingers=(1.0, 1.4, -0.5), palm=(0, 0, 4))

UPRIGHT = READY.but(hips=(0, 0.85, -0.14), pelvis=18, chest=28, head=2, left_foot=(0.30, 0, -0.06), right_foot=(-0.30, 0, -0.06),
                    left_skate=(0, 8), right_skate=(0, -8), hold=0, fist=(-0.44, 0.74, 0.44), stick=(48, 48), choke=-0.16,
                    puck_side=-1, hand=(0.54, 0.90, 0.42), fingers=(0.4, 0.3, 0), palm=(-1, 0, 2))
CROUCH = UPRIGHT.but(hips=(0, 0.72, -0.22), pelvis=32, chest=42, head=0, left_foot=(0.50, 0, -0.10), right_foot=(-0.50, 0, -0.10),
                     left_knee=(-0.45, 0), right_knee=(0.45, 0), square=0.7, fist=(-0.46, 0.60, 0.62), stick=(48, 70), choke=0,
                     hand=(0.64, 0.92, 0.58), **OPEN_GLOVE)
BUTTERFLY = CROUCH.but(hips=(0, 0.57, -0.10), pelvis=10, chest=20, head=4, left_foot=(0.68, 0.02, -0.12),
                       right_foot=(-0.68, 0.02, -0.12), left_skate=(10, 10, -40), right_skate=(10, -10, 40),
                       left_knee=(-3, -3, 0), right_knee=(3, -3, 0), square=1, fist=(-0.48, 0.58, 0.48), hand=(0.64, 0.84, 0.40))


def upright(movement):
    """A skater's legs, shortened by the pads, under a goalie's arms."""
    def padded(phase):
        legs = movement(phase)
        sway = legs.hips[0]
        return UPRIGHT.but(left_foot=legs.left_foot * (0.7, 0.6, 0.7) + (0.10, 0, 0), left_skate=legs.left_skate * 0.7,
                           right_foot=legs.right_foot * (0.7, 0.6, 0.7) - (0.10, 0, 0), right_skate=legs.right_skate * 0.7).plus(
            hips=(0.7 * sway, -0.02), pelvis=(0, 0.6 * legs.pelvis[1]), chest=(3, 0, 30 * sway, 50 * sway), hand=(0, 0, -sway))
    return padded


def shuffle(phase):
    """To the left, with both skates square to the puck."""
    reach, follow = wave(phase, 0.3), wave(phase, 0.5)
    return CROUCH.plus(hips=(0.03 * follow + 0.03, -0.015 * reach), chest=(0, 0, 4),
                       left_foot=(0.10 * reach, 0.02 * max(wave(phase, 0.05), 0)),
                       right_foot=(-0.12 * follow + 0.04, 0.02 * max(wave(phase, 0.75), 0)))


def slide(phase):
    """To the left on one pad, while the other skate digs in and pushes."""
    push = (1 - wave(phase)) / 2
    return BUTTERFLY.plus(hips=(0.05, 0.02 * push), chest=(0, 0, 5 + 3 * push), head=(0, 8),
                          right_foot=(0.02 - 0.14 * push, -0.02 * push), right_skate=(0, 0, -26 * push),
                          right_knee=(-1.5 * push, 2 * push))


def saves():
    """Nine poses, blended by where the puck will cross; the game then pulls the hand the rest of the way."""
    split = BUTTERFLY.but(hips=(0.26, 0.45, -0.08), pelvis=(16, 0, 8), chest=(32, 6, 30), head=(18, 26, 10),
                          left_foot=(1.20, 0.02, 0.06), left_skate=(0, 16, -26), right_foot=(-0.52, 0.02, -0.14))
    lunge = BUTTERFLY.but(hips=(0.26, 0.55, -0.08), pelvis=(10, 0, 12), chest=(16, 4, 28), head=(6, 26, 10),
                          left_foot=(0.96, 0.02, -0.08), right_foot=(-0.60, 0.02, -0.12))
    stretch = lunge.but(hips=(0.28, 0.70, -0.08), pelvis=(4, 0, 16), chest=(2, 4, 26), head=(-8, 26, 10),
                        left_foot=(0.80, 0, -0.10), left_skate=(6, 10, -20), right_foot=(-0.56, 0, -0.12),
                        right_skate=(6, -10, 14))
    poses = {
        'LowLeft': split.but(hand=(0.84, 0.26, 0.40), fingers=(2, 0, 0), fist=(-0.24, 0.58, 0.52)),
        'MiddleLeft': lunge.but(hand=(0.98, 0.72, 0.30), fingers=(1.5, 0.6, 0), fist=(-0.36, 0.66, 0.44)),
        'HighLeft': stretch.but(hand=(0.92, 1.42, 0.24), fist=(-0.42, 0.86, 0.32), grounded=0, stick=(40, 60)),
        'LowCentre': BUTTERFLY.but(hips=(0, 0.52, -0.14), pelvis=22, chest=42, head=26, hand=(0.30, 0.34, 0.56),
                                   fingers=(0.5, -0.5, 0), fist=(-0.42, 0.50, 0.56)),
        'MiddleCentre': BUTTERFLY.but(chest=26, head=18, shrug=(10, 10), hand=(0.24, 0.72, 0.52), fist=(-0.42, 0.58, 0.46)),
        'HighCentre': BUTTERFLY.but(hips=(0, 0.62, -0.06), pelvis=0, chest=0, head=-6, shrug=(14, 14), hand=(0.30, 1.28, 0.44),
                                    fist=(-0.50, 0.72, 0.38), grounded=0.5),
        'LowRight': split.mirrored().but(fist=(-0.76, 0.30, 0.44), stick=(20, 30), hand=(0.42, 0.94, 0.36)),
        'MiddleRight': lunge.mirrored().but(fist=(-0.92, 0.68, 0.34), stick=(52, 56), grounded=0, hand=(0.46, 0.98, 0.34)),
        'HighRight': stretch.mirrored().but(fist=(-0.88, 1.34, 0.30), stick=(46, 40), grounded=0, hand=(0.48, 0.92, 0.30)),
    }
    for name, pose in poses.items():
        yield loop(f'Save.{name}', 0.1, {0: pose})


def covering():
    hugging = BUTTERFLY.but(chest=(30, 0, 0, -8), head=30, shrug=(10, 6), hand=(0.06, 0.80, 0.50), fingers=(-1, 0.4, 0),
                            palm=(0, 0.5, -3), caught=1)
    smothering = BUTTERFLY.but(hips=(0, 0.52, -0.26), pelvis=54, chest=(76, 0, 0, -8), head=52, left_foot=(0.58, 0.02, -0.40),
                               right_foot=(-0.58, 0.02, -0.40), square=1, hand=(0.10, 0.12, 0.82), fingers=(-0.5, 0.3, 2),
                               palm=(0, -4, 0), fist=(-0.46, 0.24, 0.84), stick=(14, 62, 60), parked=1, puck=(0.06, 0, 0.60))
    yield Clip('HoldToChest', 1.5, breathing(hugging, 1.4))
    yield Clip('Smother', 1.5, breathing(smothering, 0.8))


def stickwork():
    for side, yaw in (('Left', 1), ('Ahead', 0), ('Right', -1)):
        drawn = UPRIGHT.plus(hips=(-0.04 * yaw, -0.07, -0.03), chest=(8, -10 * yaw, 0, -10), head=(10, 20 * yaw),
                             fist=(-0.06 * yaw, -0.04, -0.06), stick=(0, 10 - 22 * yaw))
        hit = UPRIGHT.plus(hips=(0.03 * yaw, -0.08, 0.04), chest=(10, 10 * yaw, 0, 6), head=(6, 40 * yaw),
                           fist=(0.10 * yaw, -0.04, 0.14))
        through = hit.plus(hips=(0.06 * yaw, 0.04, 0.04), chest=(-6, 18 * yaw, 0, 12), head=(-8, 16 * yaw),
                           hand=(0.06, 0.1, -0.3), fist=(0.22 * yaw, 0.22, 0.14), stick=(-28, -30 + 56 * yaw)).but(grounded=0)
        yield once(f'Pass.{side}', {0: UPRIGHT, 0.05: drawn, 0.10: hit, 0.22: through, 0.40: UPRIGHT})
    lunge = CROUCH.but(hips=(-0.04, 0.69, 0.06), pelvis=42, chest=(64, 0, 0, 28), head=10, right_foot=(-0.30, 0, 0.30),
                       left_foot=(0.46, 0, 0.10), square=0.4, fist=(-0.14, 0.50, 1.04), stick=(30, 8), choke=-0.42,
                       hand=(0.70, 0.86, 0.16))
    yield once('PokeCheck.Ahead', {0: CROUCH, 0.09: lunge, 0.20: lunge.plus(hips=(0, -0.02), stick=(0, 8)), 0.40: CROUCH})


def stick_in_the_right(clip):
    """A skater's one-handed clip, all of it mirrored."""
    return clip._replace(movement=lambda phase: swapped(clip.movement(phase)))


def swapped(pose):
    """The pose in a mirror, arms too; only the stick rolls as before, which keeps the blocker on top when he lies."""
    place = (-1, 1, 1)
    return pose.mirrored().but(fist=pose.fist * place, hand=pose.hand * place, stick=pose.stick * (1, -1, 1),
                               fingers=pose.fingers * place, palm=pose.palm * place)


def bowled_over():
    """Blown off his knees at once; most of the way out of the goal he slides on his back."""
    lifted = swapped(BUTTERFLY).plus(hips=(0, 0.06), left_foot=(0, 0.05), right_foot=(0, 0.05))
    struck = contact.REELING.but(hips=(0, 0.74, -0.20), pelvis=-24, chest=(-38, 8), head=-4, left_foot=(0.52, 0.30, 0.40),
                                 right_foot=(-0.50, 0.08, 0.14), fist=(0.74, 1.16, 0.04), hand=(-0.76, 1.24, -0.04))
    keys = contact.onto_the_back(lifted, struck, contact.FLYING_BACK.plus(hips=(0, -0.12)))
    return once('Fall.Back', dict(zip((0, 0.09, 0.25, 0.44, 0.62, 1.0, 1.25), keys.values())))


def over_the_mitt(rising):
    """He pushes himself up on a glove that is twice as long as a skater's."""
    return rising._replace(movement=lambda phase: rising.movement(phase).plus(
        hand=(0, np.interp(phase, (0, 0.1, 0.55, 0.8), (0, 0.13, 0.08, 0)))))


def warm_up():
    """Down into the butterfly and up again, then a reach to each side."""
    left = CROUCH.plus(hips=(0.16, -0.04), chest=(0, 10, 12), head=(0, 18), hand=(0.22, 0.34))
    right = CROUCH.plus(hips=(-0.16, -0.04), chest=(0, -10, -12), head=(0, -18), fist=(-0.18, 0.10))
    return loop('WarmUp', 2.0, {0: CROUCH, 0.22: BUTTERFLY, 0.50: BUTTERFLY.plus(chest=-4), 0.80: CROUCH,
                                1.16: left, 1.62: right})


def none_shall_pass():
    """He thumps his chest twice and spreads himself as wide as the goal."""
    tall = UPRIGHT.but(hips=(0, 0.94, -0.02), pelvis=2, chest=-4, head=-4, fist=(-0.54, 1.04, 0.24), stick=(60, 24), choke=-0.42,
                       hand=(0.72, 1.44, 0.44))
    thump = tall.but(chest=-10, hand=(0.14, 1.36, 0.40), palm=(0, 0, -4))
    wide = tall.but(hips=(0, 0.80, -0.06), chest=-14, head=-22, left_foot=(0.56, 0, 0), right_foot=(-0.56, 0, 0), grounded=0,
                    fist=(-0.92, 1.56, 0.10), stick=(-50, -60), hand=(0.94, 1.60, 0.10), **OPEN_GLOVE)
    return once('Taunt.0', {0: tall, 0.20: tall, 0.34: thump, 0.52: tall, 0.66: thump, 1.0: wide,
                            1.4: wide.plus(head=(0, 18)), 1.9: wide.plus(head=(0, -18)), 2.5: UPRIGHT})


def borrowed():
    stance = swapped(UPRIGHT)
    yield contact.stagger(stance)
    yield bowled_over()
    yield Clip('Lie.Back', 2.0, contact.dazed_on_back)
    yield over_the_mitt(contact.rise_from_back(stance))
    yield jumping_for_joy('Celebrate.0', TALL.but(chest=-10, head=-14, fist=(0.66, 2.0, 0.08), stick=(-50, 70), choke=-0.3,
                                                  hand=(-0.64, 2.04, 0.08), palm=(0, 0, 3)))
    yield Clip('Dejected.Idle', 2.0, skating.dejected(skating.idle))
    yield Clip('Dejected.Stride', 1.4, skating.dejected(upright(skating.LOOPS['StrideSlow'][1])))


def clips():
    yield Clip('Skate.Idle', 2.0, breathing(UPRIGHT, 1.4))
    for name in ('StrideSlow', 'Backwards', 'SidestepLeft', 'SidestepRight'):
        seconds, movement = skating.LOOPS[name]
        yield Clip(f'Skate.{name}', seconds, upright(movement))
    for name, stance, moving in (('Crouch', CROUCH, shuffle), ('Butterfly', BUTTERFLY, slide)):
        yield Clip(f'{name}.Idle', 1.2, breathing(stance, 1.3))
        yield Clip(f'{name}.Left', 0.6, moving)
        yield Clip(f'{name}.Right', 0.6, other_way(moving, shift=0))
    yield warm_up()
    yield none_shall_pass()
    yield from saves()
    yield from covering()
    yield from stickwork()
    yield from map(stick_in_the_right, borrowed())
    yield portrait(UPRIGHT.but(hips=(0, 0.95, -0.02), pelvis=2, chest=-3, head=-2, left_foot=(0.32, 0, 0),
                               right_foot=(-0.32, 0, 0), fist=(-0.52, 1.04, 0.22), stick=(60, 24), choke=-0.42,
                               hand=(0.58, 1.34, 0.30), **OPEN_GLOVE))
