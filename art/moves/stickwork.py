"""Passes, shots and poke checks. The forehand plays ahead and to his left, the backhand to his right."""
from pose import READY
from timing import Clip, once, wave

CARRYING = READY.but(chest=(42, -14, 0, -10), head=9, fist=(0.14, 0.85, 0.48), stick=(42, -54))

# Weight on the back leg, and then driven over the front one with the back leg kicking up.
LOADED = READY.but(hips=(-0.08, 0.73, -0.26), pelvis=(28, -24), chest=(42, -34, 0, -12), head=(12, -14),
                   left_foot=(0.26, 0, 0.10), right_foot=(-0.40, 0, -0.30), right_skate=(0, -36))
DRIVING = LOADED.but(hips=(0.02, 0.69, -0.08), pelvis=(32, -6), chest=(48, -16, -8, -2), head=(10, -4),
                     left_foot=(0.20, 0, 0.16), right_foot=(-0.44, 0, -0.46))
KICKING = DRIVING.but(hips=(0.10, 0.80, 0.02), pelvis=(40, 14, 4), chest=(42, 16, 0, 24), head=(0, 2),
                      left_foot=(0.16, 0, 0.12), right_foot=(-0.34, 0.36, -0.74), right_skate=(78, -16), grounded=0)

# The three moments of a stroke towards each side: drawn back, as the puck leaves, followed through.
STROKES = {
    'Ahead': (LOADED.but(fist=(0, 0.82, 0.46), stick=(42, -82, -8)),
              DRIVING.but(fist=(0.14, 0.78, 0.50), stick=(42, -54, -6)),
              KICKING.but(fist=(0.32, 1.02, 0.42), stick=(-8, -4, -50))),
    'Left': (LOADED.plus(pelvis=(0, 12), chest=(0, 14), head=(0, 26)).but(fist=(0.16, 0.82, 0.50), stick=(42, -50, -8)),
             DRIVING.plus(hips=0.04, pelvis=(0, 16), chest=(0, 26), head=(0, 40)).but(fist=(0.32, 0.80, 0.46),
                                                                                      stick=(42, -12, -6)),
             KICKING.plus(pelvis=(0, 16), chest=(0, 26), head=(0, 66), left_skate=(0, 24))
             .but(fist=(0.50, 1.00, 0.10), stick=(-4, 66, -50))),
    'Right': (READY.but(hips=(0.06, 0.74, -0.20), chest=(46, 4, 0, 6), head=(10, -24), fist=(0.28, 0.82, 0.46), stick=(42, -20),
                        puck_side=-1),
              READY.but(hips=(-0.06, 0.70, -0.18), pelvis=(30, -14), chest=(46, -24, 0, -10), head=(8, -48),
                        fist=(0.06, 0.80, 0.52), stick=(42, -44), puck_side=-1, left_foot=(0.40, 0, -0.10)),
              READY.but(hips=(-0.16, 0.79, -0.16), pelvis=(28, -30, -8), chest=(32, -52, -4, -18), head=(0, -74),
                        fist=(-0.28, 1.00, 0.44), stick=(-6, -104, 30), grounded=0, puck_side=-1, left_foot=(0.50, 0.16, -0.32),
                        left_skate=(44, 10), right_skate=(0, -40))),
}


def strokes(side, drawn, hit, through):
    soft = hit.towards(through, 0.5).but(grounded=0.2, left_foot=hit.left_foot, right_foot=hit.right_foot)
    yield once(f'Pass.{side}', {0: CARRYING, 0.045: CARRYING.towards(drawn, 0.7), 0.10: hit, 0.19: soft, 0.25: soft, 0.40: READY})
    yield once(f'WristShot.{side}', {0: CARRYING, 0.06: drawn, 0.12: hit, 0.21: through,
                                     0.30: through.plus(stick=(-8, 4), hips=(0, 0.01)), 0.50: READY})


def slap_shot():
    wound = LOADED.but(hips=(-0.06, 0.80, -0.22), pelvis=(22, -42), chest=(30, -58, 8, -24), head=(14, -16), grip=0.46,
                       left_foot=(0.20, 0, 0.24), left_skate=(0, -8), right_foot=(-0.30, 0, -0.50), right_skate=(0, -52),
                       fist=(-0.52, 1.26, 0.22), stick=(-52, -146), grounded=0, parked=1)
    lifting = READY.towards(wound, 0.55).but(hips=(-0.06, 0.73, -0.24), fist=(-0.22, 0.92, 0.46), stick=(14, -104), grounded=0,
                                             parked=1)
    falling = wound.towards(DRIVING, 0.5).but(fist=(-0.26, 0.92, 0.44), stick=(20, -108), grounded=0, parked=1)
    hit = DRIVING.but(hips=(0.02, 0.66, -0.06), chest=(54, -20, -10), head=(20, -14), fist=(0.14, 0.76, 0.46), stick=(42, -68),
                      grip=0.46, parked=1)
    through = KICKING.plus(pelvis=(4, 8), chest=(-6, 10, 0, 10), right_foot=(0, 0.16)).but(fist=(0.36, 1.16, 0.44),
                                                                                           stick=(-34, 18, -60))

    def trembling(phase):
        strain = wave(phase, 0, 7) - 1
        return wound.plus(hips=(0, 0.012 * (wave(phase) - 1)), fist=(0, 0.005 * strain),
                          stick=(1.2 * strain, 2 * (wave(phase) - 1)))

    yield once('SlapShot.Raise', {0: CARRYING, 0.14: lifting, 0.29: wound.plus(stick=(-7, -4), chest=(0, -4)), 0.35: wound})
    yield Clip('SlapShot.Hold', 1.0, trembling)
    yield once('SlapShot.Release', {0: wound, 0.04: falling, 0.075: hit, 0.17: through,
                                    0.31: through.plus(stick=(-14, 12), fist=(0.02, 0.06), hips=(0, 0.02)), 0.55: READY})
    yield once('SlapShot.Cancel', {0: wound, 0.14: lifting, 0.30: CARRYING})


def pokes():
    """A fencer's lunge, with the top hand alone."""
    lunge = READY.but(hips=(0.04, 0.62, 0.08), pelvis=(42, -14), chest=(60, 0, 0, -30), head=8, hold=0,
                      left_foot=(0.20, 0, 0.40), right_foot=(-0.34, 0, -0.58), right_skate=(16, -44),
                      fist=(0.12, 0.58, 1.05), stick=(30, -4), hand=(-0.62, 0.98, -0.10))
    left = lunge.but(hips=(0.24, 0.62, -0.10), pelvis=(36, 34, 10), chest=(56, 66, 0, -26), head=(8, 76),
                     left_foot=(0.56, 0, 0.02), left_skate=(0, 56), right_foot=(-0.50, 0, -0.24), right_skate=(10, -8),
                     fist=(1.02, 0.58, 0.16), stick=(30, 82), hand=(-0.30, 0.96, 0.50))
    right = left.mirrored().but(chest=(56, -62, 0, -30), fist=(-0.86, 0.60, 0.42), stick=(30, -84), hand=(-0.22, 0.98, -0.60))
    for side, reach in (('Left', left), ('Ahead', lunge), ('Right', right)):
        yield once(f'PokeCheck.{side}', {0: READY, 0.09: reach, 0.20: reach.plus(hips=(0, -0.02), stick=(0, -6)), 0.40: READY})


def clips():
    for side, moments in STROKES.items():
        yield from strokes(side, *moments)
    yield from slap_shot()
    yield from pokes()
