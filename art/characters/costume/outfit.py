"""A costume while it is put together: pieces on places of the body, and the bones that they add to the skeleton."""
from dataclasses import dataclass, field, replace

import numpy as np

import skeleton
from body import clothes, gear, head
from costume.forms import Form
from costume.paints import Paint, combed
from geometry.mesh import Detail, ramp

# Damping and elasticity of what swings. The greater their ratio, the flatter it trails at speed.
LOOSE, SPRINGY, HEAVY = (0.1, 0.11), (0.09, 0.26), (0.2, 0.4)

# What is carried swings as a pendulum of this length.
PENDULUM = 0.8

# From near, a hat's outline counts for more than a glove's.
NEAR_FINENESS = 2.2


@dataclass(frozen=True)
class Piece:
    form: Form
    paint: Paint
    place: 'Place'
    paired: bool
    small: bool    # only on the finest level


@dataclass(frozen=True)
class Bone:
    name: str
    parent: str
    position: np.ndarray
    extras: dict = field(default_factory=dict)


@dataclass(frozen=True)
class Place:
    """A space of its own on the body. What is put there follows `bone`, unless `weights` shares it among several."""
    outfit: 'Outfit'
    bone: str
    origin: tuple = (0, 0, 0)
    axes: tuple = tuple(map(tuple, np.eye(3)))
    scale: float = 1.0
    weights: object = None

    def add(self, form, paint, small=False, lining=None, paired=False):
        """What is open and can be looked into from near needs a lining, the paint of its inside."""
        self.outfit.pieces.append(Piece(form, paint, self, paired, small))
        if lining:
            self.outfit.pieces.append(Piece(form.inside_out(), lining, self, paired, small=True))

    def pair(self, form, paint, small=False, lining=None):
        """On the left, and mirrored on the right."""
        self.add(form, paint, small, lining, paired=True)

    def at(self, position=(0, 0, 0), pitch=0, yaw=0, roll=0, scale=1.0):
        """A space within this one, such as that of a tilted hat. The angles are those of `Form.at`."""
        return replace(self, origin=self.point(position), axes=Form.axes(pitch, yaw, roll) @ self.axes, scale=self.scale * scale)

    def swinging(self, name, path, manner=SPRINGY):
        """The same space, with a chain of bones along the path. A name that begins with 'L ' gets a twin on the right."""
        joints = np.array([self.point(point) for point in path])
        names = [f'{name}{index + 1}' for index in range(len(joints))]
        self.outfit.add_chain([skeleton.bone(name) for name in names], skeleton.bone(self.bone), joints, manner)
        if name.startswith('L '):
            parent = 'R' + self.bone[1:] if self.bone.startswith('L ') else self.bone
            twins = [skeleton.bone('R' + name[1:]) for name in names]
            self.outfit.add_chain(twins, skeleton.bone(parent), joints * (-1, 1, 1), manner)
        return replace(self, weights=lambda points: _chain_weights(points, [self.bone, *names[:-1]], joints))

    def point(self, own):
        return np.multiply(own, self.scale) @ self.axes + self.origin

    def holding(self, mesh):
        return mesh.placed(self.origin, self.axes, self.scale).bound(self.weights or self.bone)


class Outfit:
    """Places of paired limbs are the left ones."""

    def __init__(self, look):
        build = look.build
        self.look, self.build = look, build
        self.pieces, self.bones = [], []
        self.face = None       # a creature's own head, a solid of sculpt.py
        self.gloves = True
        self.glass = []        # see-through forms, in the head's space
        self.hair = combed(look.hair_colour)

        self.head = Place(self, 'Head', head.middle(build), scale=head.SIZE * build.head)
        self.chest = Place(self, 'Spine2')
        self.trunk = Place(self, 'Spine', weights=clothes.trunk_weights)
        self.hips = Place(self, 'Pelvis')
        self.shoulder = Place(self, 'L Clavicle', skeleton.SHOULDER + (0.015, 0.03, 0), scale=0.42 + 0.62 * build.shoulders,
                              weights=_shoulder_weights)
        self.forearm = Place(self, 'L Forearm', skeleton.ELBOW, clothes.ARM_AXES, build.arms)
        self.fist = Place(self, 'L Hand', skeleton.WRIST + skeleton.GRIP, gear.HAND_AXES, gear.GLOVE_SIZE * build.gloves)
        self.shin = Place(self, 'L Calf', skeleton.KNEE, scale=build.legs)
        self.skate = Place(self, 'L Foot', (skeleton.ANKLE[0], 0, 0))

    def carrying(self, socket):
        """The space of a thing on the back: its origin is the grip, and it points along +z."""
        joints = socket.position + np.outer((0, PENDULUM), socket.axes[2])
        self.add_chain([socket.bone, socket.bone + '_tip'], skeleton.bone('Spine2'), joints, HEAVY)
        return Place(self, socket.bone, socket.position, socket.axes)

    def hinged(self, visor):
        """The head's space for a visor that is modelled shut."""
        self.bones.append(Bone(visor.bone, skeleton.bone('Head'), np.array(visor.position)))
        raised = Form.axes(pitch=-visor.travel)
        origin = np.subtract(self.head.origin, visor.position) @ raised + visor.position
        return replace(self.head, bone=visor.bone, origin=origin, axes=raised)

    def add_chain(self, names, parent, joints, manner):
        damping, elasticity = manner
        extras = {'spring': {'damping': damping, 'elasticity': elasticity}}
        for name, joint in zip(names, joints):
            self.bones.append(Bone(name, parent, joint, extras))
            parent, extras = name, {}

    def girth(self, y, room=0.0):
        """The shirt's cross-section at a height, as a row for a form: (y, half width, half depth, z of the middle)."""
        rings = clothes.trunk_shape(self.build).grid[12:]
        x, _, z = rings[np.abs(rings[:, 0, 1] - y).argmin()].T
        return y, x.max() + room, np.ptp(z) / 2 + room, (z.max() + z.min()) / 2

    def front(self, y):
        _, _, depth, middle = self.girth(y)
        return middle + depth

    def back(self, y):
        _, _, depth, middle = self.girth(y)
        return middle - depth

    def meshes(self, page, detail):
        """Yields (piece, its painted and skinned meshes)."""
        for piece in self.pieces:
            if piece.small and detail.share < 1:
                continue
            fineness = NEAR_FINENESS if detail.share == 1 and not piece.small else 1
            bare = piece.form.cut(Detail(detail.tolerance / piece.place.scale / fineness, detail.share))
            mesh = piece.place.holding(page.painted(bare, piece.paint))
            yield piece, mesh.pair() if piece.paired else [mesh]


def _shoulder_weights(points):
    return {'L Clavicle': np.full(len(points), 0.6), 'L UpperArm': np.full(len(points), 0.4)}


def _chain_weights(points, bones, joints):
    """The first of the bones holds the chain; each other one begins at a joint."""
    starts, lines = joints[:-1], np.diff(joints, axis=0)
    offsets = points[:, None] - starts
    shares = np.clip((offsets * lines).sum(axis=2) / (lines * lines).sum(axis=1), 0, 1)
    nearest = np.linalg.norm(offsets - shares[..., None] * lines, axis=2).argmin(axis=1)
    along = nearest + shares[np.arange(len(points)), nearest]
    past = [np.ones(len(points)), ramp(along, 0, 0.4),
            *(ramp(along, joint - 0.4, joint + 0.4) for joint in range(1, len(lines))), 0]
    return {bone: past[index] - past[index + 1] for index, bone in enumerate(bones)}
