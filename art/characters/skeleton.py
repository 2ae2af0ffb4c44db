"""The one skeleton of all skaters and goalies, and the sticks' measures. Needs numpy only.

Space is glTF's: metres, y up, the character faces +z and +x is his LEFT (the game's x is the negative of it).
Every bone's rest rotation is the identity, so a bone's local translation is its position minus its parent's.
The rest pose stands upright with the arms 45 degrees down, palms to the thighs, thumbs ahead.
"""
import numpy as np

ROOT = 'Bip001'
PROP = 'Bip001 Prop2'
PUCK = 'PuckBone'
STICK = 'Stick'
SIDES = {'L': 1, 'R': -1}

UPPER_ARM, FOREARM = 0.33, 0.30

# The left hand at rest: where the fingers, the back of the hand and the thumb point.
ARM = np.array([1, -1, 0]) / np.sqrt(2)
BACK_OF_HAND = np.array([1, 1, 0]) / np.sqrt(2)
THUMB = np.array([0., 0, 1])

SHOULDER = np.array([0.27, 1.49, 0])
ELBOW = SHOULDER + ARM * UPPER_ARM
WRIST = ELBOW + ARM * FOREARM
HIP = np.array([0.14, 0.95, 0])
KNEE = np.array([0.14, 0.55, 0.02])
ANKLE = np.array([0.14, 0.14, 0])

# From the left wrist to the middle of the closed fist. A held shaft runs through there along THUMB, blade on the thumb's side.
GRIP = ARM * 0.115 - BACK_OF_HAND * 0.025

# The steel touches the ice (y = 0) between these distances ahead of the ankle.
SKATE_HEEL, SKATE_TOE = -0.11, 0.25


def bone(name):
    """'L Hand' as the files spell it."""
    return f'{ROOT} {name}'


def on_side(point, side):
    """A point or direction of the left side, as it is on side 'L' or 'R'."""
    return np.asarray(point) * (SIDES[side], 1, 1)


class Stick:
    """A stick in the space of PROP, whose origin is the holding fist.

    The shaft runs along +z from `butt` to `heel`. The blade bends towards +y, so that it lies flat on the ice when the shaft
    points `lie` degrees below the horizon. The forehand face looks to +x.
    """

    def __init__(self, hand, butt, heel, lie, blade_length, blade_height):
        self.hand, self.lie, self.blade_length, self.blade_height = hand, lie, blade_length, blade_height
        self.butt = np.array([0, 0, butt])
        self.heel = np.array([0, 0, heel])      # on the blade's lower edge
        angle = np.radians(lie)
        self.along_blade = np.array([0, np.sin(angle), np.cos(angle)])
        self.blade_up = np.array([0, np.cos(angle), -np.sin(angle)])
        self.toe = self.heel + self.along_blade * blade_length
        # Where the middle of a carried puck's underside belongs.
        self.puck = self.heel + self.along_blade * blade_length * 0.5 + (0.08, 0, 0)


SKATER_STICK = Stick('L', butt=-0.13, heel=1.27, lie=45, blade_length=0.38, blade_height=0.095)
GOALIE_STICK = Stick('R', butt=-0.60, heel=0.80, lie=48, blade_length=0.44, blade_height=0.11)

# How far down a skater's shaft the right fist may hold: the gloves touch at the first, and the usual hold is the second.
LOWER_GRIP_NEAREST, LOWER_GRIP = 0.24, 0.42


def stick(goalie=False):
    return GOALIE_STICK if goalie else SKATER_STICK


def bones(goalie=False):
    """Rows of (name, parent's name, rest position in the character's space), parents first, in the files' order."""
    rows = [(ROOT, None, np.zeros(3))]

    def chain(parent, *links):
        for name, position in links:
            rows.append((bone(name), parent, np.array(position, float)))
            parent = bone(name)

    chain(ROOT, ('Pelvis', (0, 1.00, 0)), ('Spine', (0, 1.10, 0)), ('Spine1', (0, 1.25, 0)), ('Spine2', (0, 1.40, 0)),
          ('Neck', (0, 1.58, 0)), ('Head', (0, 1.68, 0)))
    for side in SIDES:
        arm = ('Clavicle', (0.06, 1.51, 0)), ('UpperArm', SHOULDER), ('Forearm', ELBOW), ('Hand', WRIST)
        chain(bone('Spine2'), *((f'{side} {name}', on_side(at, side)) for name, at in arm))
        if side == stick(goalie).hand:
            chain(bone(f'{side} Hand'), ('Prop2', on_side(WRIST + GRIP, side)))
    for side in SIDES:
        leg = ('Thigh', HIP), ('Calf', KNEE), ('Foot', ANKLE)
        chain(bone('Pelvis'), *((f'{side} {name}', on_side(at, side)) for name, at in leg))
    rows.append((PUCK, ROOT, np.array([-0.35, 0.013, 0.95])))
    return rows
