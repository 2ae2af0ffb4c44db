"""Faceoffs, celebrations and the portrait pose."""
from contact import LOOSE, ON_ONE_KNEE
from pose import READY
from timing import Clip, breathing, loop, once, wave

CHEER_SECONDS = 2.5
TALL = LOOSE.but(hips=(0, 0.94, -0.02), pelvis=0, chest=-6, head=-4, left_foot=(0.28, 0, 0), right_foot=(-0.28, 0, -0.04),
                 left_skate=(0, 16), right_skate=(0, -18))


def faceoffs():
    take = READY.but(hips=(0, 0.68, -0.42), pelvis=44, chest=(62, -2, 0, -4), head=22, left_foot=(0.46, 0, -0.26),
                     right_foot=(-0.46, 0, -0.30), fist=(0.26, 0.66, 0.52), stick=(42, -28), choke=0.30, grip=0.32)
    watch = READY.but(hips=(0, 0.79, -0.26), pelvis=38, chest=54, head=2, shrug=(8, 8), left_foot=(0.34, 0, -0.08),
                      right_foot=(-0.34, 0, -0.10), fist=(0.28, 0.68, 0.46), stick=(6, -84, 20), grounded=0, grip=0.56)
    stab = take.plus(hips=(0, -0.03, 0.08), fist=(0, -0.02, 0.06), stick=(0, 16))
    swept = take.but(hips=(-0.06, 0.68, -0.34), pelvis=(38, -20), chest=(52, -34, 0, -20), head=(22, -36),
                     fist=(-0.10, 0.70, 0.50), stick=(42, -104))
    yield Clip('Faceoff.Take', 1.5,
               lambda phase: breathing(take)(phase).plus(stick=(0, 3 * wave(phase, 0, 3)), hips=0.015 * wave(phase)))
    yield Clip('Faceoff.Watch', 1.5, lambda phase: breathing(watch, 1.5)(phase).plus(hips=0.025 * wave(phase)))
    yield once('Faceoff.Draw', {0: take, 0.06: stab, 0.18: swept, 0.35: READY})


def jumping_for_joy(name, high):
    """A leap with both arms flung up, and a wave to each side of the stands."""
    low = high.but(hips=(0, 0.72, -0.14), pelvis=20, chest=18, head=0, fist=(0.54, 1.36, 0.34),
                   hand=(-0.54, 1.30, 0.36)).plus(stick=22)
    leap = high.plus(hips=(0, 0.34), chest=-8, head=-8, fist=(0, 0.36), hand=(0, 0.36)).but(
        left_foot=(0.40, 0.46, -0.24), right_foot=(-0.40, 0.52, -0.28), left_skate=(50, 16), right_skate=(56, -18))
    waving = high.plus(hips=(0.06, -0.03), chest=(0, 10, 10), head=(0, 20), fist=0.14, hand=0.18)
    return loop(name, CHEER_SECONDS, {0: high, 0.22: low, 0.36: high, 0.56: leap, 0.76: high, 0.90: low, 1.20: high, 1.55: waving,
                                      1.82: high.plus(hips=(0, -0.08), fist=(0, -0.2), hand=(0, -0.2)),
                                      2.12: waving.mirrored().plus(fist=-0.3, hand=-0.3)})


def fist_pumps():
    """Sliding on one knee, he sweeps the ice with his glove and hauls in three times."""
    kneeling = ON_ONE_KNEE.but(pelvis=6, fist=(0.66, 0.96, 0.10), stick=(-24, 50))
    out = kneeling.but(chest=(10, 0, 0, 20), head=-6, hand=(-0.30, 1.52, 0.56))
    pulled = kneeling.but(hips=(0, 0.54, -0.18), chest=(24, -6, -6, -30), head=(12, -10), hand=(-0.46, 0.72, 0.06))
    sweep = kneeling.but(pelvis=26, chest=(56, -14, -18), head=(22, -10), hand=(-0.56, 0.14, 0.46))
    roar = kneeling.but(pelvis=-6, chest=-24, head=-34, hand=(-0.50, 1.72, -0.10), fist=(0.64, 1.40, -0.10), stick=(-60, 70))
    return loop('Celebrate.1', CHEER_SECONDS, {0: sweep, 0.34: out, 0.50: pulled, 0.74: out, 0.90: pulled, 1.14: out,
                                               1.30: pulled, 1.66: roar, 2.10: roar.plus(chest=-4, head=(0, 14))})


def guitar(phase):
    beat, back = wave(phase, 0, 5), (1 - wave(phase)) / 2
    return TALL.but(hips=(0, 0.79 - 0.035 * beat, 0.02), pelvis=(-4 - 12 * back, -12), chest=(12 - 38 * back + 5 * beat, -6, -6),
                    head=(14 - 40 * back + 16 * wave(phase, 0.03, 5), 18), left_foot=(0.38, 0, 0.28),
                    right_foot=(-0.40, 0, -0.26), left_skate=(-10 + 10 * beat, 24), right_skate=(0, -40),
                    fist=(0.56, 1.18 + 0.20 * back, 0.40 - 0.1 * back), stick=(22 + 16 * back, -92), choke=0.08,
                    hand=(-0.14, 0.98 + 0.13 * wave(phase, 0, 10), 0.44 - 0.1 * back))


def aeroplane(phase):
    bank = wave(phase, 0.25)
    late = wave(phase, 0.30)
    return TALL.but(hips=(0.08 + 0.06 * bank, 0.88, -0.12), pelvis=(58, 0, 8 * bank), chest=(54, 0, 10 * bank, -18 * late),
                    head=(-2, 12 * bank, 10 * late), left_foot=(0.10, 0, 0), left_skate=(0, 8 * bank),
                    right_foot=(-0.16 - 0.1 * late, 0.74, -0.92), right_skate=(112, 0),
                    fist=(0.95, 1.24 - 0.36 * late, 0.34), stick=(-8 + 26 * late, 76), hand=(-0.95, 1.24 + 0.36 * late, 0.34))


def canoe():
    """Down on a knee, he paddles himself along."""
    boat = ON_ONE_KNEE.but(hold=1, grip=0.44, pelvis=10)
    catch = boat.but(chest=(36, -6, 0, 10), head=4, fist=(-0.08, 1.00, 0.62), stick=(44, -26))
    drawn = boat.but(chest=(28, -24, -10, -20), head=(0, -8), fist=(-0.18, 0.98, 0.54), stick=(54, -96))
    finish = boat.but(pelvis=0, chest=(6, -34, -6, -30), head=(-10, -6), fist=(-0.26, 0.92, 0.44), stick=(34, -146))
    lifted = boat.but(chest=(4, -12, 4, -8), head=(-12, 10), fist=(0.06, 1.00, 0.50), stick=(4, -76))
    stroke = {0: catch, 0.26: drawn, 0.52: finish, 0.88: lifted}
    return loop('Celebrate.4', CHEER_SECONDS, {start + time: pose for start in (0, 1.25) for time, pose in stroke.items()})


def jig():
    """The stick over his head like a trophy, and a kick to each side in turn."""
    down = TALL.but(hips=(0, 0.78, -0.08), pelvis=12, chest=4, hold=1, grip=0.84, fist=(0.42, 1.94, 0.16), stick=(0, -90),
                    left_foot=(0.18, 0, 0), right_foot=(-0.18, 0, 0))
    kick = down.but(hips=(-0.10, 0.96, 0), pelvis=(-8, 0, -10), chest=(-10, 10, 8), head=(-14, 14, 8),
                    left_foot=(0.52, 0.52, 0.52), left_skate=(-48, 30))
    left = kick.but(fist=(0.52, 2.02, 0.06), stick=(-12, -90))
    right = kick.mirrored().but(fist=(0.30, 2.16, 0.06), stick=(12, -90))
    steps = [down, left, down, right] * 2
    return loop('Celebrate.5', CHEER_SECONDS, {CHEER_SECONDS * i / len(steps): pose for i, pose in enumerate(steps)})


def worship():
    """Arms to heaven, and down to the ice before a greater man."""
    praise = TALL.but(hips=(0, 0.90, -0.02), chest=-14, head=-12, fist=(0.50, 2.02, 0.16), stick=(-60, 40), hand=(-0.50, 2.04, 0.16))
    bow = TALL.but(hips=(0, 0.70, -0.36), pelvis=50, chest=74, head=-4, left_foot=(0.30, 0, 0.04), right_foot=(-0.30, 0, 0),
                   fist=(0.46, 0.62, 0.74), stick=(-10, 30), hand=(-0.46, 0.58, 0.78))
    low = bow.plus(hips=(0, -0.05), fist=(0, -0.12), hand=(0, -0.14))
    beats = {0: praise, 0.42: bow, 0.62: low, 1.04: praise.plus(hips=(0, 0.02))}
    return loop('Celebrate.6', CHEER_SECONDS, {start + time: pose for start in (0, 1.25) for time, pose in beats.items()})


def portrait(pose):
    """Chest out, chin up, a slow look along the stands."""
    return Clip('Portrait', 4.0,
                lambda phase: breathing(pose)(phase * 2).plus(hips=0.012 * wave(phase), head=(0, 9 * wave(phase, 0.3))))


def clips():
    yield from faceoffs()
    arms_up = TALL.but(chest=-10, head=-14, fist=(0.62, 2.08, 0.04), stick=(-72, 60), hand=(-0.66, 2.10, 0.04))
    yield jumping_for_joy('Celebrate.0', arms_up)
    yield fist_pumps()
    yield Clip('Celebrate.2', CHEER_SECONDS, guitar)
    yield Clip('Celebrate.3', CHEER_SECONDS, aeroplane)
    yield canoe()
    yield jig()
    yield worship()
    yield portrait(TALL.but(hips=(-0.03, 0.965, 0), pelvis=(0, -6, 3), chest=(-6, 4, -2), head=(-3, 0, 2),
                            left_foot=(0.33, 0, 0.08), fist=(0.58, 1.24, 0.26), stick=(86, 70), grounded=1, choke=0.06,
                            elbows=(0.4, 0, -0.3), hand=(-0.35, 1.08, 0.07), fingers=(0.6, 0, 0.3)))
