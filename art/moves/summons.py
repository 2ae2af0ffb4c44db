"""The powers that call things onto the rink, and their victims. The moments at which they act are in content/abilities/props."""
import numpy as np

import sockets
from ceremonies import TALL
from pose import READY
from stunts import PLANTED, REACHING
from timing import Clip, breathing, loop, once, wave

LEANING = TALL.but(fist=(0.58, 1.22, 0.26), stick=(86, 70), grounded=1, choke=0.06, elbows=(0.4, 0, -0.3),
                   hand=(-0.46, 1.02, 0.14))


def shield_wall():
    """He drums on his shield, lifts it to the sky, and rams it into the ice."""
    guard = PLANTED.but(pelvis=(4, -24), chest=(6, -66), head=(0, -44), wield=1, fist=(-0.5, 1.3, 0.5), stick=(0, -125),
                        hand=(-0.7, 1.6, -0.6))
    drummed = guard.but(hips=(0, 0.78, -0.04), chest=(12, -62, 0, 12), hand=(-0.66, 1.34, 0.24))
    raised = guard.but(hips=(0, 1.0, 0), pelvis=(-6, -16), chest=(-16, -24), head=(-28, -10), fist=(0.46, 2.3, 0.2),
                       stick=(-10, -150), hand=(-0.86, 1.7, -0.2))
    rammed = guard.but(hips=(0, 0.56, -0.12), pelvis=36, chest=(46, -36), head=(-6, -10), fist=(-0.44, 0.48, 0.74),
                       stick=(-6, -115), hand=(-0.7, 0.9, -0.3), left_foot=(0.46, 0, 0.24), right_foot=(-0.48, 0, -0.36))
    drawn, stowing = (REACHING.towards(pose, 0.5).but(fist=(0.3, 1.5, 0.56)) for pose in (guard, rammed))
    keys = {0: READY, 0.13: REACHING, 0.2: drawn, 0.27: guard, 0.36: drummed, 0.46: guard, 0.55: drummed, 0.78: raised,
            0.92: rammed, 1.26: rammed.plus(hips=(0, 0.03), head=-10), 1.35: stowing, 1.44: REACHING.but(wield=0.5), 1.55: READY}
    return once('ShieldWall', keys)._replace(socket=sockets.SHIELD)


def raise_the_chain():
    """She takes hold of something in the ice, strains, and hauls it over her head."""
    gripping = PLANTED.but(hips=(0, 0.56, -0.24), pelvis=44, chest=62, head=20, fist=(0.3, 0.3, 0.62), stick=(0, -90), hold=1,
                           grip=0.6, left_foot=(0.5, 0, 0), right_foot=(-0.5, 0, 0))
    straining = gripping.but(hips=(0, 0.62, -0.3), pelvis=30, chest=30, head=-26, fist=(0.3, 0.62, 0.56), shrug=(14, 14))
    hoisted = gripping.but(hips=(0, 0.96, 0), pelvis=-6, chest=-14, head=-22, fist=(0.44, 2.14, 0.08), grip=0.86)
    keyed = once('', {0: READY, 0.22: gripping, 0.4: straining, 0.68: straining.plus(fist=(0, 0.06)), 0.84: hoisted,
                      1.15: hoisted.plus(hips=(0, -0.04)), 1.4: READY}).movement

    def movement(phase):
        tremble = np.interp(phase * 1.4, (0.3, 0.4, 0.66, 0.74), (0, 1, 1, 0)) * wave(phase, 0, 14)
        return keyed(phase).plus(chest=(0, 0, 3 * tremble), head=(0, 6 * tremble))
    return Clip('RaiseTheChain', 1.4, movement)


def jail_time():
    """A touch of the hat, a hand that hovers at the hip, and the fastest finger in the west."""
    tipping = LEANING.but(head=14, hand=(-0.22, 1.84, 0.34), elbows=(1, 0, 0))
    hovering = LEANING.but(hips=(0, 0.82, 0), head=4, hand=(-0.56, 0.98, 0), left_foot=(0.42, 0, 0), right_foot=(-0.42, 0, 0))
    pointing = hovering.but(pelvis=(4, 14), chest=(4, 12, 0, 26), head=(0, -4), hand=(-0.2, 1.5, 0.98))
    recoiling = pointing.but(chest=(-8, 12, 0, 20), hand=(-0.26, 1.84, 0.66))
    return once('JailTime', {0: READY, 0.2: tipping, 0.36: tipping, 0.54: hovering, 0.7: hovering.plus(hips=(0, -0.03)),
                             0.8: pointing, 0.92: recoiling, 1.2: recoiling.but(hand=(-0.2, 1.6, 0.4)), 1.45: READY})


def call_the_parrot():
    """She whistles, sends the bird off, watches it at work, and holds out her hand for the loot."""
    whistling = LEANING.but(chest=-12, head=-14, hand=(-0.06, 1.66, 0.34), elbows=(1, 0, 0))
    sending = LEANING.but(hips=(0, 0.88, 0.04), pelvis=(8, 12), chest=(10, 10, 0, 24), head=-8, hand=(-0.26, 1.7, 0.94))
    watching = LEANING.but(hips=(0, 0.88, -0.04), chest=(18, -12), head=(-4, -22), hand=(-0.1, 1.76, 0.48), elbows=(1, 0, 0),
                           palm=(0, -4, 0))
    laughing = LEANING.but(chest=-22, head=-30, hand=(-0.5, 2.04, 0.1))
    asking = LEANING.but(head=-10, hand=(-0.44, 1.3, 0.72), palm=(0, 4, 0))
    return once('PrettyPollyStrikesAgain', {0: READY, 0.18: whistling, 0.48: whistling, 0.66: sending, 0.95: sending,
                                            1.2: watching, 1.6: watching.plus(chest=(0, 24), head=(0, 44)), 1.85: laughing,
                                            2.02: laughing.plus(hand=(0, -0.3), chest=10), 2.2: laughing, 2.55: asking,
                                            2.85: asking, 3.15: READY})


def happy_easter():
    """Two hops with tucked paws, and a third that flings the eggs into the sky."""
    tucked = PLANTED.but(hips=(0, 0.62, -0.12), pelvis=26, chest=22, head=-4, left_foot=(0.2, 0, 0), right_foot=(-0.2, 0, 0),
                         fist=(0.2, 1.02, 0.5), stick=(20, 110), hand=(-0.18, 1.02, 0.5))
    hop = tucked.but(hips=(0, 1.3, 0), pelvis=4, chest=0, left_foot=(0.18, 0.5, -0.1), right_foot=(-0.18, 0.5, -0.1),
                     left_skate=(46, 8), right_skate=(46, -8)).plus(fist=(0, 0.7), hand=(0, 0.7))
    flung = hop.but(hips=(0, 1.5, 0), chest=-16, head=-26, left_foot=(0.6, 0.72, -0.1), right_foot=(-0.6, 0.72, -0.1),
                    fist=(0.72, 2.6, 0.06), stick=(-66, 70), hand=(-0.72, 2.6, 0.06))
    return once('HappyEaster', {0: READY, 0.1: tucked, 0.23: hop.plus(chest=(0, 0, 12)), 0.36: tucked,
                                0.49: hop.plus(chest=(0, 0, -12)), 0.63: tucked, 0.86: flung, 1.14: tucked, 1.45: READY})


def fireworks():
    """She lights the fuses with a sweep of her stick, ducks, and cheers them off."""
    lighting = READY.but(hold=0, chest=(44, -40), head=(20, -50), fist=(-0.1, 0.86, 0.6), stick=(36, -80), hand=(-0.7, 1.1, -0.1))
    lit = lighting.but(chest=(44, 40), head=(20, 50), fist=(0.66, 0.86, 0.4), stick=(36, 80))
    ducking = PLANTED.but(hips=(0, 0.6, -0.16), pelvis=30, chest=34, head=22, shrug=(18, 18), fist=(0.32, 1.3, 0.4),
                          stick=(-50, 120), hand=(-0.3, 1.3, 0.4), elbows=(1, 0, 0))
    cheering = TALL.but(hips=(0, 1.0, 0), chest=-20, head=-40, fist=(0.7, 2.1, 0), stick=(-70, 60), hand=(-0.7, 2.1, 0))
    return once('FestivalFireworks', {0: READY, 0.2: lighting, 0.72: lit, 0.96: ducking, 1.26: ducking.plus(hips=(0, -0.04)),
                                      1.46: cheering, 1.7: cheering, 1.9: READY})


def riches():
    """He digs deep in his pocket, and throws what he finds over his shoulder."""
    proud = TALL.but(chest=-14, head=-14, fist=(0.34, 1.3, 0.3), stick=(-60, 0), hand=(-0.46, 1.02, 0.1))
    digging = proud.but(hips=(0.06, 0.82, -0.04), chest=(10, -16, -16), head=(24, -34), hand=(-0.42, 0.72, 0.06))
    thrown = proud.but(hips=(0, 0.98, 0), chest=(-20, 0, 8), head=(-26, -10), fist=(0.9, 1.5, 0.1), hand=(-0.56, 2.12, 0.2),
                       palm=(0, 3, 1))
    return once('RichesBeyondCompare', {0: READY, 0.16: proud, 0.28: digging, 0.36: digging.plus(hand=(0, 0.08)), 0.44: digging,
                                        0.6: thrown, 1.05: thrown.plus(hand=(-0.16, -0.08)), 1.3: READY})


def tommy_gun():
    """He shows the gun off, drops it to his hip, and is shaken by it for as long as it fires."""
    resting = dict(parked=1, puck=(-0.5, 0, 0.9), wield=1)
    shown = PLANTED.but(chest=(-10, 8), head=(-6, 14), fist=(0.56, 1.8, 0.2), stick=(-56, 80), hand=(-0.46, 1.02, 0.1), **resting)
    # Side on, so that the camera behind his right shoulder sees the gun.
    aimed = PLANTED.but(hips=(0, 0.78, -0.06), pelvis=(6, -44), chest=(4, -62), head=(4, -14), fist=(-0.42, 1.1, 0.42),
            stick=(0, 0),
                        hand=(-0.48, 1.06, 0.02), left_foot=(0.22, 0, 0.34), right_foot=(-0.3, 0, -0.42), left_skate=(0, -16),
                        right_skate=(0, -66), **resting)
    kicked = aimed.plus(hips=(0, 0.015, -0.05), chest=-7, head=5, fist=(0, 0.04, -0.07), stick=-6)
    drawn = once('MyLittleFriend', {0: READY, 0.14: REACHING, 0.3: shown, 0.48: shown.plus(head=(0, -14)),
                                    0.62: aimed.plus(hips=(0, -0.06), stick=8), 0.75: aimed})
    return [clip._replace(socket=sockets.TOMMY_GUN)
            for clip in (drawn, loop('MyLittleFriend.Fire', 0.2, {0: aimed, 0.04: kicked}))]


def jailed():
    """Slumped over his stick, one glove on the bars."""
    slumped = LEANING.but(hips=(0, 0.88, -0.06), pelvis=8, chest=20, head=26, shrug=(-8, -8), fist=(0.46, 1.2, 0.3),
            stick=(88, 40),
                          hand=(-0.24, 1.4, 0.86))
    return Clip('Jailed', 2.0, lambda phase: breathing(slumped, 2.5)(phase).plus(head=(0, 14 * wave(phase, 0, 2))))


def egged():
    """He beats on the shell with one fist after the other."""
    cramped = PLANTED.but(hips=(0, 0.74, -0.06), pelvis=14, chest=12, head=-14, left_foot=(0.26, 0, 0), right_foot=(-0.26, 0, 0),
                          fist=(0.3, 1.3, 0.3), stick=(-60, 0), hand=(-0.3, 1.3, 0.3))
    return loop('Egged', 0.6, {0: cramped.but(fist=(0.3, 1.66, 0.6), chest=(12, 0, 0, -18)),
                               0.3: cramped.but(hand=(-0.3, 1.66, 0.6), chest=(12, 0, 0, 18))})


def clips():
    return (shield_wall(), raise_the_chain(), jail_time(), call_the_parrot(), happy_easter(), fireworks(), riches(),
            *tommy_gun(), jailed(), egged())
