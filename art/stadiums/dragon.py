"""The castle's dragon, its clips and its shadow. It flies along z; its hide is grey, for the game to tint."""
import numpy as np

from building import Site
from drawing import Sheet
from paints import paint
from palette import WHITE
from puppet import Puppet
from sheets import pixels, save_picture

HIDE, BELLY, MEMBRANE = paint('#D8D8D8'), paint('#FFE0A0'), paint('#F0F0F0')
HORN, EYE, PUPIL = paint('#FFF4D0'), paint('#FFE838'), paint('#181020')

# From the snout to the tip of the tail: z, height and radius.
SPINE = np.array(((6.5, 1.15, 0), (6.35, 1.2, 0.42), (5.5, 1.25, 0.5), (4.8, 1.45, 0.78), (4.1, 1.3, 0.6),
                  (3.2, 0.8, 0.55),
                  (2.1, 0.25, 0.85), (0.9, 0, 1.25), (-0.6, -0.05, 1.2), (-2, 0, 0.8), (-3.6, 0.05, 0.5),
                  (-5.2, 0.15, 0.33),
                  (-6.8, 0.3, 0.18), (-8, 0.4, 0.05)))
SHOULDER, ELBOW, WRIST = (0.8, 0.7, 1.2), (2.6, 1.1, 1.3), (4.2, 1.3, 2.2)
FINGERS = ((9, 0.9, 0.6), (7.2, 0.7, -1.9), (4.6, 0.6, -2.8))
HIP = (0.6, 0.5, -1.8)
JOINTS = (('Neck', 2.4, 'Body'), ('Head', 4.3, 'Neck'), ('Tail1', -1.8, 'Body'), ('Tail2', -3.8, 'Tail1'),
          ('Tail3', -5.8, 'Tail2'))
SIDES = {'Left': -1, 'Right': 1}


def wing_edge():
    """The trailing edge, scalloped between the fingers."""
    tips = np.array((*FINGERS, HIP))
    hollows = (tips[1:] + tips[:-1]) / 2 * 0.8 + np.array(WRIST) * 0.2
    return np.vstack([tips[0], *np.stack((hollows, tips[1:]), axis=1)])


def hide(site):
    site.tube([(0, y, z) for z, y, _ in SPINE], SPINE[:, 2], HIDE, 8)
    site.sheet([[(side * half, 0.4, z) for side in (-1, 1)] for half, z in ((0.05, -7.4), (0.8, -7.9), (0.01, -9.3))],
               MEMBRANE)
    for side in SIDES.values():
        mirror = np.array((side, 1, 1))
        for z, size in ((1.3, 0.7), (-1.3, 1)):
            site.tube(np.array(((0.8, -0.4, z), (0.8, -1.3 * size - 0.3, z + 0.2),
                                (0.8, -1.5 * size - 0.3, z - 1))) * mirror,
                      np.array((0.6, 0.3, 0.12)) * size, HIDE, 5)


def wing(site, side):
    mirror = np.array((side, 1, 1))
    site.tube(np.array((SHOULDER, ELBOW, WRIST)) * mirror, (0.38, 0.24, 0.2), HIDE, 5)
    for tip in FINGERS:
        site.tube(np.array((WRIST, tip)) * mirror, (0.16, 0.04), HIDE.shade(0.8), 3)
    edge = wing_edge()
    lead = np.array([WRIST] * 5 + [ELBOW, SHOULDER]) + np.linspace(0.02, 0, 7)[:, None]
    site.sheet([lead * mirror, edge * mirror], MEMBRANE)


def trimmings(site):
    """What is the same colour on every dragon."""
    site.tube([(0, y - radius * 0.36, z) for z, y, radius in SPINE[4:11]], SPINE[4:11, 2] * 0.8, BELLY, 6)
    site.tube([(0, 0.55, 6), (0, 0.62, 5.8), (0, 1, 4.5)], (0, 0.28, 0.5), BELLY, 5)
    for z, y, radius in SPINE[4:-1]:
        site.tube([(0, y + radius * 0.8, z), (0, y + radius + 0.65, z - 0.45)], (0.3, 0), HORN, 3)
    for side in SIDES.values():
        site.tube([(side * 0.4, 1.9, 4.6), (side * 0.62, 2.5, 4), (side * 0.84, 2.7, 3.1)], (0.22, 0.15, 0), HORN)
        site.ball((side * 0.52, 1.8, 5.15), 0.27, EYE, 6)
        site.ball((side * 0.66, 1.82, 5.28), 0.14, PUPIL, 4)
        for z in (5.6, 6.1):
            site.tube([(side * 0.32, 1, z), (side * 0.32, 0.62, z)], (0.09, 0), HORN, 3)


def bone_along(z):
    ahead = [name for name, joint, _ in JOINTS if 0 < joint <= z or z <= joint < 0]
    return ahead[-1] if ahead else 'Body'


def wing_bone(point):
    x = point[0]
    return 'Body' if abs(x) < 1 else ('Right' if x > 0 else 'Left') + ('Hand' if abs(x) > WRIST[0] + 0.3 else 'Wing')


def beating(arm, hand, lift, sway):
    """The wings swing so many degrees about a lift; the hands follow late, and a wave runs down the tail."""
    def wave(phase, delay=0.0):
        return np.sin(2 * np.pi * (phase - delay))

    turns = {'Neck': lambda phase: (arm * 0.14 * wave(phase, 0.1), 0, 0),
             'Head': lambda phase: (-arm * 0.14 * wave(phase, 0.2), 0, 0)}
    for name, side in SIDES.items():
        turns[name + 'Wing'] = lambda phase, side=side: (0, 0, side * (lift + arm * wave(phase)))
        turns[name + 'Hand'] = lambda phase, side=side: (0, 0, side * (hand * wave(phase, 0.16) - lift))
    for number in (1, 2, 3):
        turns[f'Tail{number}'] = lambda phase, late=number * 0.17: (arm * 0.2 * wave(phase, late),
                                                                    sway * wave(phase, late), 0)
    return turns, {'Body': lambda phase: (0, -arm * 0.012 * wave(phase, 0.05), 0)}


def shadow():
    """Seen from above, with the snout to the right."""
    s = Sheet(256, across=20)
    body = s.oval(10.2, 10, 2.4, 1.2) | s.oval(15.2, 10, 1.3,
                                               0.7) | s.area('10 9.2, 15 9.6, 15 10.4, 10 10.8, 2 10.1, 2 9.9')
    body |= s.area('2.6 10, 2.1 9.2, 0.7 10, 2.1 10.8')
    for side in SIDES.values():
        body |= s.area([(10 + z, 10 + side * x) for x, _, z in (SHOULDER, ELBOW, WRIST, *wing_edge())])
    s.fill(body, WHITE, blur=0.12)
    save_picture('Stadiums/castle/dragon_shadow', pixels(s) * (0.1, 0.05, 0.25, 1))


def build():
    puppet = Puppet()
    puppet.bone('Dragon')
    puppet.bone('Body', parent='Dragon')
    for name, z, parent in JOINTS:
        puppet.bone(name, (0, np.interp(-z, -SPINE[:, 0], SPINE[:, 1]), z), parent)
    trunk, wings, trim = Site('dragon'), Site('dragon'), Site('dragon')
    hide(trunk)
    trimmings(trim)
    for name, side in SIDES.items():
        puppet.bone(name + 'Wing', np.multiply(SHOULDER, (side, 1, 1)), 'Body')
        puppet.bone(name + 'Hand', np.multiply(WRIST, (side, 1, 1)), name + 'Wing')
        wing(wings, side)
    for material, site, bone_at in (('Hide', trunk, lambda point: bone_along(point[2])), ('Wings', wings, wing_bone),
                                    ('Trimmings', trim, lambda point: bone_along(point[2]))):
        puppet.skin(material, site.patches, bone_at)
    puppet.clip('Flap', 1.2, *beating(arm=36, hand=30, lift=6, sway=3))
    puppet.clip('Glide', 3, *beating(arm=4, hand=5, lift=12, sway=9))
    puppet.save('Stadiums/castle/dragon')
    shadow()
