"""What spectators do, and how players sit. Both sit with their hips above their own place."""
from clipfile import ClipFile
from pose import READY
from surfaces import write
from timing import Clip, breathing, loop, once, wave

FREE = READY.but(hold=0, grounded=0, stick=(-60, 0))
SEATED = FREE.but(hips=(0, 0.60, -0.04), pelvis=2, chest=6, head=0, left_foot=(0.22, 0, 0.40), right_foot=(-0.22, 0, 0.40),
                  left_skate=(0, 10), right_skate=(0, -10))
STANDING = SEATED.but(hips=(0, 0.98, 0.10), pelvis=0, chest=-4, head=-6, left_foot=(0.2, 0, 0.14), right_foot=(-0.2, 0, 0.14))


def hands(pose, apart, height, ahead):
    return pose.but(fist=(apart, height, ahead), hand=(-apart, height, ahead))


def spectator():
    watching = hands(SEATED, 0.2, 0.74, 0.36)
    leaning = hands(SEATED.but(pelvis=12, chest=22, head=-4), 0.1, 1.06, 0.46)
    cheering = hands(STANDING, 0.48, 2.1, 0.12)
    crouched = hands(STANDING.but(hips=(0, 0.84, 0.04), chest=8), 0.44, 1.6, 0.28)
    leap = hands(STANDING.plus(hips=(0, 0.2), left_foot=(0, 0.2), right_foot=(0, 0.2)), 0.58, 2.3, 0.06)
    pumping = STANDING.but(fist=(0.40, 2.12, 0.2), hand=(-0.36, 1.16, 0.24))
    yield Clip('Watch', 4, lambda phase: breathing(watching, 2)(phase).plus(head=(0, 22 * wave(phase, 0.25))))
    yield Clip('Lean', 4, lambda phase: breathing(leaning, 2)(phase).plus(head=(0, 12 * wave(phase, 0.6))))
    yield loop('Clap', 0.4, {0: hands(SEATED, 0.32, 1.08, 0.36), 0.2: hands(SEATED.plus(chest=3), 0.08, 1.1, 0.44)})
    yield loop('Jump', 0.7, {0: crouched, 0.35: leap})
    yield loop('Pump', 0.6, {0: pumping, 0.3: pumping.plus(hips=(0, -0.08), chest=8, fist=(0, -0.5, 0.14))})
    yield Clip('Sway', 1.4, lambda phase: cheering.plus(hips=0.06 * wave(phase), chest=(0, 0, 10 * wave(phase)),
                                                        fist=0.24 * wave(phase, 0.08), hand=0.24 * wave(phase, 0.08)))
    yield once('StandUp', {0: watching, 0.2: hands(STANDING.but(hips=(0, 0.72, 0.04), pelvis=24, chest=34), 0.34, 0.9, 0.4),
                           0.5: crouched})
    yield once('SitDown', {0: crouched, 0.4: hands(SEATED.but(hips=(0, 0.72, 0), pelvis=20, chest=28), 0.3, 0.86, 0.36),
                           0.7: watching})


def bench(side):
    """The fist that owns the stick is on this side; it stands upright between the knees."""
    upright = SEATED.but(chest=10, head=2, fist=(0.26 * side, 0.84, 0.50), stick=(-84, 0, 60), choke=0.5,
                         hand=(-0.30 * side, 0.80, 0.38))
    slumped = upright.but(pelvis=10, chest=24, head=16, fist=(0.2 * side, 0.78, 0.52), hand=(-0.2 * side, 0.78, 0.52))
    protesting = upright.but(chest=-2, head=(-6, 10), shrug=(14, 14),
                             fist=(0.62 * side, 1.22, 0.3), hand=(-0.62 * side, 1.22, 0.3))
    yield loop('sit_idle', 2, {0: upright.plus(head=(0, 34)), 0.7: slumped.plus(head=-14), 1.4: upright.plus(head=(0, -34))})
    yield Clip('sit_sulk', 1, breathing(slumped))
    yield Clip('sit_protest', 1, breathing(protesting))


LIBRARIES = ('spectator', False, spectator()), ('bench_skater', False, bench(1)), ('bench_goalie', True, bench(-1))
for name, goalie, clips in LIBRARIES:
    file = ClipFile(name, goalie)
    for clip in clips:
        file.add_clip(clip)
    write(f'Moves/{name}.glb', file.bytes())
