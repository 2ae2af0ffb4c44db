"""How each of the cast stands in the menus, and his own taunt, which begins and ends in that stance."""
from ceremonies import CHEER_SECONDS, TALL
from taunts import STANDING
from timing import Clip, breathing, once, wave

IDLE_SECONDS = 4

# Legs and trunk.
WIDE = dict(hips=(0, 0.89, -0.02), left_foot=(0.42, 0, 0), right_foot=(-0.42, 0, -0.02))
SQUAT = dict(hips=(0, 0.76, -0.10), pelvis=14, left_foot=(0.46, 0, 0), right_foot=(-0.46, 0, 0))
HEELS_TOGETHER = dict(hips=(0, 0.97, 0), left_foot=(0.15, 0, 0), right_foot=(-0.15, 0, 0),
                      left_skate=(0, 28), right_skate=(0, -28))
AT_EASE = dict(hips=(0.07, 0.94, -0.02), pelvis=(0, -8, -6), left_foot=(0.20, 0, -0.02), right_foot=(-0.34, 0, 0.14))
LUNGE = dict(hips=(0, 0.82, 0.02), pelvis=(8, 16), left_foot=(0.34, 0, -0.30), right_foot=(-0.32, 0, 0.30))

# The arm with the stick.
SHOULDERED = dict(fist=(0.46, 1.36, 0.34), stick=(-24, 152), grounded=0, choke=0.10)
LOWERED = dict(fist=(0.52, 1.02, 0.16), stick=(44, 30), choke=0)
RAISED = dict(fist=(0.62, 1.98, 0.12), stick=(-72, 80), grounded=0, choke=0.20)
THRUST = dict(fist=(0.34, 1.46, 0.80), stick=(-8, 6), grounded=0, choke=0)
ACROSS = dict(fist=(0.34, 1.10, 0.34), stick=(4, -88), grounded=0, hold=1, grip=0.62)

# The free arm.
ON_HIP = dict(hand=(-0.36, 1.04, 0.04), elbows=(1, 0, -0.4))
ON_HEART = dict(hand=(-0.02, 1.38, 0.34), palm=(0, 0, -3))
CLENCHED = dict(hand=(-0.36, 1.44, 0.44), palm=(2, 0, -2))
SALUTING = dict(hand=(-0.26, 1.82, 0.30), elbows=(1.4, 0, 0), palm=(0, -4, 0))
OFFERING = dict(hand=(-0.66, 1.28, 0.46), palm=(0, 4, 0))
UP = dict(hand=(-0.62, 2.08, 0.12))
POINTING = dict(hand=(-0.24, 1.54, 0.94))
AT_CHIN = dict(hand=(-0.10, 1.52, 0.38), palm=(1, 0, -3))


def pose(*limbs, **controls):
    return STANDING.but(**{name: value for limb in (*limbs, controls) for name, value in limb.items()})


def beats(wind_up, first, second=None):
    """Gathers himself, then swings between two poses, or holds one."""
    second = second or first.plus(chest=-3, head=(-3, 8))
    return {0.26: wind_up, 0.55: first, 0.85: second, 1.15: first, 1.45: second, 1.95: first}


def leaping(aloft, height):
    up = (0, height)
    return aloft.plus(hips=up, fist=up, hand=up, left_foot=(0, height, -0.1), right_foot=(0, height, -0.1), left_skate=35,
                      right_skate=35)


def manners():
    """A name, a stance and the keys of a taunt for each."""
    crouched = pose(SQUAT, LOWERED, chest=26, head=-14, hand=(-0.40, 0.90, 0.30))
    roaring = pose(WIDE, RAISED, UP, chest=-18, head=-26)

    yield 'Viking', pose(WIDE, SHOULDERED, ON_HIP, chest=-8), beats(
        crouched, roaring, roaring.plus(hips=(0, -0.08), fist=(0, -0.3), hand=(0, -0.35), chest=14, head=14))

    hailing = pose(LUNGE, OFFERING, chest=(-12, 6), head=(-14, -14)).plus(hand=(-0.14, 0.36, 0.1))
    yield 'Roman', pose(HEELS_TOGETHER, ON_HEART, chest=-10, head=(-8, 10)), beats(
        pose(HEELS_TOGETHER, ON_HEART, chest=8, head=12), hailing, hailing.plus(head=(0, 30), hand=(0.2, 0.04, 0.2)))

    sign = dict(hand=(-0.02, 1.34, 0.50), fingers=(0, 4, 0), palm=(4, 0, 0))
    crane = pose(RAISED, hips=(0.14, 0.94, 0), right_foot=(-0.14, 0.46, 0.30), right_skate=(40, -10), hand=(-0.92, 1.76, 0.10))
    yield 'Ninja', pose(LUNGE, sign, fist=(0.56, 1.06, 0.04), stick=(12, 150), grounded=0, chest=(12, 10), head=(6, -10)), beats(
        crouched, crane, crane.plus(right_foot=(0, 0.22, 0.36), chest=-10))

    en_garde = pose(THRUST, hips=(0, 0.80, 0.06), pelvis=(6, -24), chest=(6, -20), left_foot=(0.26, 0, 0.42),
                    right_foot=(-0.34, 0, -0.34), hand=(-0.60, 1.76, -0.26))
    yield 'Pirate', pose(AT_EASE, SHOULDERED, ON_HIP, chest=(-6, 8, 6), head=(-4, -8, -8)), beats(
        pose(AT_EASE, RAISED, ON_HIP), en_garde, en_garde.plus(hips=(0, 0.04, -0.14), fist=(0.1, 0.1, -0.3), stick=(-40, 30)))

    guard = pose(LUNGE, CLENCHED, fist=(0.32, 1.42, 0.44), stick=(70, 60), grounded=0, chest=(12, 8), head=(6, -8), shrug=(8, 8))
    yield 'Boxer', guard, beats(guard.plus(hips=(0.08, -0.08), chest=(10, 0, 12)), guard.but(chest=(12, 10, 0, 30), **POINTING),
                                guard.but(chest=(12, 0, 0, -24), fist=(0.22, 1.52, 0.84)))

    aiming = pose(WIDE, fist=(0.14, 1.46, 0.26), stick=(-10, -10), grounded=0, hold=1, grip=0.4,
                  chest=(8, 0, 0, 24), head=(6, 0, -12))
    yield 'Gunner', pose(WIDE, SHOULDERED, hand=(-0.52, 1.36, 0.40), palm=(4, 0, 0), head=(-2, 0, 6)), beats(
        pose(WIDE, ACROSS), aiming, aiming.plus(hips=(0, 0, -0.12), chest=-20, stick=-26, fist=(0, 0.08, -0.1)))

    thumping = pose(SQUAT, RAISED, ON_HEART, chest=-14, head=-24)
    yield 'Caveman', pose(SQUAT, LOWERED, chest=22, head=(-14, 0, 10), hand=(-0.56, 0.80, 0.30), shrug=(10, 10)), beats(
        crouched, thumping, thumping.but(hand=(-0.62, 1.46, 0.52), chest=(-6, 0, 8)))

    steering = pose(SQUAT, ACROSS, chest=(2, 0, 14), head=(0, 14, 8), fist=(0.32, 1.20, 0.58), stick=(-26, -88))
    yield 'RacingDriver', pose(AT_EASE, hand=(-0.44, 1.48, 0.42), palm=(4, 0, 0), chest=(-8, 10), head=(-6, -6, 6)), beats(
        pose(WIDE, ACROSS), steering, steering.mirrored().but(fist=(0.32, 1.48, 0.58), stick=(26, -88)))

    wagging = pose(AT_EASE, chest=(14, 6), head=(-4, 0, 12), hand=(-0.46, 1.66, 0.52), fingers=(0, 4, 0))
    yield 'Medic', pose(HEELS_TOGETHER, hand=(-0.62, 1.62, 0.24), fingers=(0, 4, 0), palm=(0, 0, 4), head=(-2, 0, 8)), beats(
        pose(AT_EASE, ON_HIP), wagging, wagging.plus(hand=(0.26, 0, 0.04), head=(0, 0, -20)))

    holster = pose(WIDE, LOWERED, hand=(-0.56, 1.02, 0.02), elbows=(1, 0, -1), head=8)
    yield 'Sheriff', holster, {0.5: holster.plus(hips=(0, -0.06), head=4),
                               0.66: pose(WIDE, LOWERED, POINTING, chest=(0, 0, 0, 20)),
                               0.80: pose(WIDE, LOWERED, hand=(-0.28, 1.74, 0.74), chest=(-8, 0, 0, 16)),
                               1.25: pose(WIDE, LOWERED, AT_CHIN, head=(0, -16)), 1.9: pose(WIDE, LOWERED, SALUTING, head=14)}

    vow = dict(fist=(0.12, 1.30, 0.46), stick=(-86, 0), grounded=0)
    yield 'Knight', pose(WIDE, fist=(0.08, 1.30, 0.52), stick=(86, 20), hand=(-0.08, 1.34, 0.50), chest=-8, head=-6), beats(
        pose(HEELS_TOGETHER, vow, ON_HIP), pose(LUNGE, RAISED, ON_HIP, chest=-12, head=(-20, 16)))

    fifth = pose(HEELS_TOGETHER, hand=(-0.26, 2.14, 0.12), elbows=(1.5, 0, 0), chest=(-10, 0, 8), head=(-10, -14, 8))
    arabesque = pose(hips=(0.08, 0.96, 0), pelvis=42, chest=22, head=-16, left_foot=(0.12, 0, 0), right_foot=(-0.24, 0.74, -0.82),
                     right_skate=(110, -10), hand=(-0.44, 1.78, 0.86), fist=(0.92, 1.42, 0.10), stick=(0, 110), grounded=0)
    yield 'Dancer', fifth.but(right_foot=(-0.10, 0.06, 0.26), right_skate=(36, -30)), beats(
        fifth.but(hips=(0, 0.82, 0), **OFFERING), arabesque, arabesque.plus(hand=(-0.3, 0.14, -0.14), head=(0, -20)))

    hammer_up = pose(WIDE, RAISED, CLENCHED, chest=(-12, 0, -6), stick=(-50, 160))
    yield 'Smith', pose(WIDE, SHOULDERED, hand=(-0.62, 1.62, 0.06), elbows=(2, -1, 0), palm=(2, -1, 0), head=(-2, -14)), beats(
        hammer_up, pose(SQUAT, LOWERED, CLENCHED, chest=32, head=4, fist=(0.30, 0.90, 0.54), stick=(34, 0)), hammer_up)

    conjuring = pose(AT_EASE, THRUST, UP, chest=(6, -10), stick=(-24, 24))
    yield 'Magician', pose(HEELS_TOGETHER, OFFERING, chest=(-8, -10), head=(-4, 12, -6)), {
        0.3: conjuring, 0.55: conjuring.plus(stick=(26, -40)), 0.8: conjuring.plus(stick=(-20, -30)), 1.0: conjuring,
        1.2: crouched.but(**ON_HEART), 1.45: pose(LUNGE, RAISED, UP, chest=-12), 2.0: pose(LUNGE, RAISED, OFFERING, chest=-12)}

    stroke = pose(AT_EASE, THRUST, OFFERING, chest=(-6, -12, 8), head=(-4, 0, 12), stick=(-40, 36))
    yield 'Painter', pose(AT_EASE, AT_CHIN, chest=(-6, 6), head=(2, -6, 14)), beats(
        pose(AT_EASE, POINTING, head=(0, 0, -14)), stroke, stroke.plus(stick=(46, -70), fist=(-0.24, -0.16), chest=(10, 16, -12)))

    claws = pose(SQUAT, chest=8, head=-16, shrug=(14, 14), fist=(0.78, 1.72, 0.40), stick=(-60, 90), grounded=0,
                 hand=(-0.78, 1.72, 0.40), palm=(0, -2, 4))
    yield 'Yeti', pose(WIDE, LOWERED, chest=14, head=(-12, 0, -8), hand=(-0.66, 0.92, 0.20), shrug=(12, 12)), beats(
        crouched, claws.plus(chest=(0, 0, 10), head=(0, 18)), claws.plus(chest=(0, 0, -10), head=(0, -18)))

    ordering = pose(LUNGE, THRUST, ON_HIP, chest=(-6, -14), head=-10, stick=(-22, 10))
    yield 'Admiral', pose(HEELS_TOGETHER, ON_HEART, chest=-14, head=(-10, -14), hand=(0.02, 1.22, 0.34)), {
        0.3: pose(HEELS_TOGETHER, SALUTING, chest=-14), 0.9: pose(HEELS_TOGETHER, SALUTING, chest=-16, head=(-8, 16)),
        1.15: pose(HEELS_TOGETHER, RAISED, ON_HIP), 1.4: ordering, 2.0: ordering.plus(chest=4)}

    spraying = pose(WIDE, fist=(0.26, 1.06, 0.10), stick=(-4, -36), grounded=0, hold=1, grip=0.46, chest=(-8, -22), head=(0, -22))
    yield 'Gangster', pose(WIDE, ACROSS, chest=(-6, 8), head=(8, -10, -6), stick=(-22, -84)), beats(
        pose(WIDE, LOWERED, SALUTING, head=16), spraying, spraying.plus(stick=(0, 54), chest=(0, 44), head=(0, 44)))

    paws = pose(HEELS_TOGETHER, hips=(0, 0.88, -0.08), pelvis=12, chest=4, head=(-6, 0, 12), hand=(-0.16, 1.34, 0.46),
                fingers=(0, -3, 1))
    hop = leaping(paws.but(**RAISED, **UP), 0.34)
    landed = paws.but(hips=(0, 0.72, -0.16), chest=20)
    yield 'Rabbit', paws, {0.2: landed, 0.45: hop, 0.75: landed, 1.0: hop.plus(chest=(0, 0, 14)), 1.3: landed,
                           1.55: hop.plus(chest=(0, 0, -14)), 1.9: landed}

    swinging = pose(LUNGE, POINTING, chest=(12, 8, 8), head=(0, 0, 14), fingers=(0, -3, 0))
    yield 'Hypnotist', pose(AT_EASE, hand=(-0.36, 1.78, 0.22), elbows=(1.4, 0, 0.4), head=(8, 6, -8), chest=(-6, -8)), beats(
        pose(AT_EASE, UP), swinging, swinging.plus(hand=(-0.40, 0, -0.1), chest=(0, 0, -16), head=(0, 0, -28)))

    pawing = crouched.but(chest=44, head=16, shrug=(14, 14), left_foot=(0.30, 0, 0), right_foot=(-0.32, 0.02, 0.24))
    yield 'Bull', pose(WIDE, LOWERED, CLENCHED, chest=12, head=6, shrug=(12, 12), hand=(-0.58, 1.08, 0.30)), beats(
        roaring, pawing, pawing.but(right_foot=(-0.32, 0.22, -0.62), right_skate=(60, -10)))

    lift_off = leaping(pose(HEELS_TOGETHER, LOWERED, UP, head=-26, grounded=0), 0.44)
    yield 'Rocketeer', pose(AT_EASE, SHOULDERED, SALUTING, chest=(-10, -8), head=(-14, -16)), {
        0.25: crouched, 0.55: crouched.plus(hips=(0, -0.08)), 0.8: lift_off, 1.2: lift_off.plus(chest=(0, 0, 6)), 1.5: crouched,
        1.9: pose(WIDE, RAISED, CLENCHED)}

    showering = pose(WIDE, OFFERING, chest=-18, head=-22).plus(hand=(-0.1, 0.6, 0.1))
    yield 'Tycoon', pose(HEELS_TOGETHER, hand=(-0.22, 1.42, 0.30), elbows=(1, -1, 0), pelvis=-6,
                         chest=-14, head=(-10, 12)), beats(
        pose(WIDE, ON_HEART), showering, pose(WIDE, ON_HEART, chest=-8, head=(-14, 10)))

    pondering = pose(AT_EASE, AT_CHIN, chest=12, head=(14, 14, -8))
    idea = pose(HEELS_TOGETHER, UP, chest=-10, head=(-14, -10), fingers=(0, 4, 0))
    yield 'Inventor', pose(AT_EASE, SHOULDERED, hand=(-0.50, 1.64, 0.34), fingers=(0, 4, 0), head=(-6, -8, -6)), {
        0.25: pondering, 0.8: pondering.plus(head=(0, -26)), 1.0: leaping(idea.but(grounded=0), 0.16), 1.25: idea, 2.0: idea}

    adrift = leaping(pose(WIDE, LOWERED, hand=(-0.86, 1.56, 0.20), chest=(-8, 0, 12), grounded=0), 0.36)
    flag = pose(LUNGE, SALUTING, chest=-10, head=-10)
    yield 'Astronaut', pose(WIDE, ON_HIP, chest=-10, head=(-16, 14)), {
        0.25: crouched, 0.7: adrift, 1.1: adrift.plus(chest=(0, 0, -22), hand=(0, 0.3)), 1.55: flag, 2.05: flag}

    soaring = pose(LUNGE, LOWERED, hand=(-0.34, 2.14, 0.44), chest=(-10, 0, 8), head=(-24, -10))
    yield 'Superhero', pose(WIDE, LOWERED, ON_HIP, chest=-16, head=(-8, -20), shrug=(4, 4)), beats(
        crouched.but(hand=(-0.30, 0.36, 0.40), chest=48), soaring, leaping(soaring.but(grounded=0), 0.14))


def idling(stance, turn):
    """He breathes, shifts his weight and looks about; no two neighbours do so in step."""
    def movement(phase):
        sway, look = wave(phase, turn * 0.37), wave(phase, turn * 0.37 + 0.15)
        return breathing(stance, 1.3)(2 * phase + turn * 0.3).plus(
            hips=0.018 * sway, chest=(0, 0, -1.5 * sway), head=(0, 5 * look))
    return movement


def upgrade():
    """He gathers his new strength, and it lifts him off the ice."""
    gathered = pose(SQUAT, LOWERED, ON_HEART, chest=34, head=24, shrug=(14, 14), hand=(-0.04, 1.04, 0.48))
    burst = pose(WIDE, RAISED, UP, chest=-16, head=-22)
    flexing = pose(WIDE, RAISED, hand=(-0.56, 1.74, 0.02), elbows=(2, -1, 0), palm=(2, -1, 0), chest=-10, head=(-4, -14))
    return once('Upgrade', {0: TALL, 0.3: gathered, 0.5: gathered.plus(hips=(0, -0.05)), 0.72: leaping(burst, 0.36),
                            0.95: leaping(burst, 0.30), 1.2: burst.but(**SQUAT), 1.45: flexing, 2.0: flexing, 2.4: STANDING})


def clips():
    for turn, (name, stance, taunt) in enumerate(manners()):
        yield Clip(f'{name}.Idle', IDLE_SECONDS, idling(stance, turn))
        yield once(f'{name}.Taunt', {0: stance, **taunt, CHEER_SECONDS: stance})
    yield upgrade()
