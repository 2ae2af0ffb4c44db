"""The great shots, and the powers that change their own user. The moments at which they act are in content/abilities."""
import numpy as np

import sockets
from pose import READY
from skating import ONE_HANDED
from stickwork import CARRYING, DRIVING, KICKING, LOADED
from stunts import PLANTED
from timing import Clip, once, wave

# The puck waits on the ice, where a slap shot meets it.
STANDING = PLANTED.but(parked=1)
WOUND = LOADED.but(hips=(-0.06, 0.80, -0.22), pelvis=(18, -48), chest=(22, -66, 10, -28), head=(12, -16), grip=0.46,
                   left_foot=(0.22, 0, 0.30), left_skate=(0, -8), right_foot=(-0.32, 0, -0.54), right_skate=(0, -52),
                   fist=(-0.52, 1.40, 0.18), stick=(-68, -150), grounded=0, parked=1)
FALLING = WOUND.towards(DRIVING, 0.5).but(fist=(-0.26, 0.92, 0.44), stick=(20, -108), grounded=0, parked=1)
HIT = DRIVING.but(hips=(0.02, 0.62, -0.04), chest=(56, -20, -10), head=(20, -14), fist=(0.14, 0.74, 0.46), stick=(42, -68),
                  grip=0.46, parked=1)
THROUGH = KICKING.plus(pelvis=(4, 8), chest=(-10, 12, 0, 12), right_foot=(0, 0.26)).but(fist=(0.36, 1.26, 0.44),
                                                                                         stick=(-50, 24, -60))


def straining(clip, since, until):
    """Adds the tremble of somebody who gives all he has."""
    def movement(phase):
        seconds = phase * clip.seconds
        shake = np.interp(seconds, (since, since + 0.1, until - 0.05, until), (0, 1, 1, 0)) * wave(seconds, 0, 7.5)
        return clip.movement(phase).plus(fist=(0, 0.014 * shake), hand=(0, 0.014 * shake), head=(0, 3 * shake),
                                         stick=2.5 * shake, chest=(0, 0, 1.5 * shake))
    return Clip(clip.name, clip.seconds, movement)


def super_power_shot():
    """He flies up with a fist to the sky, hangs there, and comes down on the puck."""
    gathered = STANDING.but(hips=(0, 0.52, -0.16), pelvis=40, chest=58, head=24, fist=(0.5, 0.6, 0.1), stick=(10, 140),
                            hand=(-0.3, 0.3, 0.5))
    swept = CARRYING.towards(gathered, 0.5).but(fist=(0.44, 0.8, 0.62), stick=(36, 30))
    flying = STANDING.but(hips=(0, 1.95, 0), pelvis=-4, chest=(-12, 0, -8), head=-26, hand=(-0.3, 3.3, 0.12),
                          fist=(0.46, 1.96, -0.06), stick=(50, 120), left_foot=(0.14, 1.42, 0.08), left_skate=(56, 6),
                          right_foot=(-0.1, 0.98, -0.1), right_skate=(66, -6))
    lift = (0, 1.2)
    hanging = WOUND.plus(hips=lift, fist=lift, left_foot=(0, 1.5), right_foot=(0, 1.42), left_skate=30, right_skate=44)
    turning = flying.towards(hanging, 0.5).but(fist=(0.05, 2.3, 0.6))
    diving = FALLING.plus(hips=(0, 0.3), fist=(0, 0.4), left_foot=(0, 0.3), right_foot=(0, 0.4), stick=-30)
    keys = {0: CARRYING, 0.1: swept, 0.2: gathered, 0.45: flying, 0.66: flying.plus(hips=(0, 0.06), hand=(0, 0.06)),
            0.76: turning, 0.86: hanging, 0.95: hanging.plus(stick=(-10, -6)), 1.04: diving, 1.1: HIT, 1.2: THROUGH,
            1.36: THROUGH.plus(stick=(-12, 10)), 1.6: READY}
    return once('SuperPowerShot', keys)


def howitzer():
    """She sights along her thumb like a gunner, winds up further than anybody, and is thrown back by the recoil."""
    sighting = STANDING.but(hips=(0, 0.76, -0.08), pelvis=(12, 14), chest=(14, 12, 0, 20), head=(2, 0, -12),
                            hand=(-0.08, 1.46, 0.96), fist=(0.5, 1.1, 0.1), stick=(-70, 40))
    recoil = THROUGH.but(hips=(0, 0.84, -0.40), pelvis=(-6, 10), chest=(-22, 14), head=4, fist=(0.3, 1.5, 0.36),
                         stick=(-70, 30, -60), left_foot=(0.3, 0.3, 0.2), left_skate=(-36, 10), right_foot=(-0.3, 0, -0.5),
                         right_skate=(0, -40))
    passing = sighting.towards(WOUND, 0.5).but(fist=(0, 1.3, 0.6))
    keys = {0: CARRYING, 0.18: sighting, 0.38: sighting, 0.49: passing, 0.6: WOUND,
            0.9: WOUND.plus(hips=(0, -0.06), stick=(-14, -8)), 0.96: FALLING, 1: HIT, 1.08: THROUGH, 1.22: recoil, 1.5: READY}
    return straining(once('Howitzer', keys), 0.58, 0.92)


def rainbow_shot():
    """She paints a bow over her head with the stick, and sweeps the puck away with the end of the same stroke."""
    def painting(side):
        lean = STANDING.but(hips=(0.1 * side, 0.86, 0), chest=(-6, 0, 16 * side), head=(-18, 30 * side), hand=(-0.7, 1.2, 0))
        return lean.but(fist=(0.1 + 0.6 * side, 1.95 - 0.5 * side ** 2, 0.3), stick=(-84 + 70 * side ** 2, 90 * side))
    keys = {0: CARRYING, 0.2: painting(1), 0.34: painting(0.6), 0.46: painting(0), 0.58: painting(-0.6), 0.76: WOUND,
            0.88: WOUND.plus(stick=-6), 0.95: FALLING, 1: HIT, 1.1: THROUGH, 1.26: THROUGH.plus(stick=(-16, 14)), 1.5: READY}
    return once('RainbowShot', keys)


def rocket_skates():
    """He knocks his visor down and waits in a sprinter's crouch while the rockets run up."""
    reaching = ONE_HANDED.but(hips=(0, 0.88, -0.06), pelvis=8, chest=6, head=-4, hand=(-0.16, 2.0, 0.34), elbows=(0.6, 0.4, 0.4))
    shut = reaching.but(head=12, hand=(-0.14, 1.56, 0.46), wield=1)
    crouched = ONE_HANDED.but(hips=(0, 0.62, -0.12), pelvis=56, chest=72, head=8, wield=1, hand=(-0.5, 1.1, -0.4),
                              fist=(0.4, 0.62, 0.6), left_foot=(0.22, 0, 0.2), right_foot=(-0.24, 0, -0.52),
                              right_skate=(24, -10))
    keys = {0: CARRYING, 0.2: reaching, 0.28: reaching, 0.38: shut, 0.6: crouched, 1: crouched.plus(hips=(0, -0.04, -0.06))}
    return straining(once('RocketSkates', keys), 0.58, 1)._replace(socket=sockets.RACING_VISOR)


def shinobi_skills():
    """Hands joined for a sign, a pellet held high, and down with it."""
    sign = STANDING.but(hips=(0, 0.88, 0), pelvis=2, chest=4, head=12, fist=(0.07, 1.4, 0.4), stick=(-80, 0),
                        hand=(-0.07, 1.42, 0.4),
                        left_foot=(0.12, 0.4, 0.04), left_knee=(1, 0, 0), left_skate=(50, 60), right_foot=(-0.06, 0, 0),
                        elbows=(1, 0.3, 0))
    raised = STANDING.but(chest=(-10, -16, 0, -20), head=-10, hand=(-0.44, 2.1, -0.08), fist=(0.4, 1.3, 0.5))
    thrown = STANDING.but(hips=(0.1, 0.46, -0.1), pelvis=40, chest=(56, 14, 0, 22), head=6, hand=(-0.1, 0.16, 0.6),
                          fist=(0.74, 1.04, -0.3), stick=(0, 120), left_foot=(0.3, 0, 0.14), right_foot=(-0.76, 0, -0.2))
    return once('ShinobiSkills', {0: CARRYING, 0.22: sign, 0.5: sign.plus(head=6), 0.7: raised, 0.83: thrown, 1.02: thrown,
                                  1.2: CARRYING})


def mighty_shout():
    """He curls up round a breath and bursts open, stick to the sky."""
    curled = STANDING.but(hips=(0, 0.62, -0.14), pelvis=34, chest=56, head=50, fist=(0.14, 0.72, 0.56), stick=(0, -70),
                          hand=(-0.12, 0.76, 0.56), shrug=(12, 12))
    shouting = STANDING.but(hips=(0, 0.84, 0.04), pelvis=-8, chest=-20, head=-22, fist=(0.66, 1.86, 0.1), stick=(-76, 60),
                            hand=(-0.7, 1.72, 0.1), elbows=(1, -0.6, 0), left_foot=(0.5, 0, 0.1), right_foot=(-0.5, 0, -0.1))
    keys = {0: CARRYING, 0.26: curled, 0.48: curled.plus(hips=(0, -0.05)), 0.62: shouting, 1.18: shouting, 1.4: CARRYING}
    return straining(once('MightyShout', keys), 0.6, 1.2)


def flesh_wound():
    """He salutes, slams his visor shut, and beats his breastplate twice."""
    salute = STANDING.but(hips=(0, 0.94, 0), fist=(0.16, 1.34, 0.46), stick=(-88, 0), hand=(-0.18, 2.04, 0.32),
                          elbows=(0.7, 0.3, 0.3), left_foot=(0.18, 0, 0), right_foot=(-0.18, 0, 0))
    shut = salute.but(hips=(0, 0.82, -0.04), head=16, hand=(-0.12, 1.5, 0.44), wield=1)
    open_arm = STANDING.but(chest=-14, head=-10, fist=(0.62, 1.3, 0.24), stick=(-70, 50), hand=(-0.62, 1.4, 0.44), wield=1)
    beat = open_arm.but(chest=-4, hand=(0, 1.34, 0.26))
    keys = {0: CARRYING, 0.24: salute, 0.52: salute.plus(head=-6), 0.66: shut, 0.7: shut, 0.8: open_arm, 0.88: beat,
            0.97: open_arm, 1.05: beat, 1.3: CARRYING.but(wield=1)}
    return once('TisButAFleshWound', keys)._replace(socket=sockets.KNIGHT_VISOR)


def healing_wave():
    """She waves play to a halt, and shows everybody how to take a deep breath."""
    def waving(side):
        return STANDING.but(hips=(0, 0.92, 0), chest=(-4, 0, 8 * side), hand=(-0.46 + 0.3 * side, 2.14, 0.14), palm=(0, 0, 2))
    filled = STANDING.but(hips=(0, 0.96, 0), chest=-20, head=-24, fist=(0.76, 1.76, 0.06), stick=(-50, 80),
                          hand=(-0.76, 1.76, 0.06))
    relieved = STANDING.but(hips=(0, 0.8, -0.06), chest=16, head=16, shrug=(-6, -6))
    return once('HealingWave', {0: READY, 0.18: waving(-1), 0.33: waving(1), 0.48: waving(-1), 0.63: waving(1), 0.92: filled,
                                1.08: filled, 1.36: relieved, 1.6: READY})


def clips():
    return (super_power_shot(), howitzer(), rainbow_shot(), rocket_skates(), shinobi_skills(), mighty_shout(), flesh_wound(),
            healing_wave())
