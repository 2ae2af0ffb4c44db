"""The bones that only one character has and that clips move: what he carries on his back, and visors. Needs numpy only."""
from dataclasses import dataclass

import numpy as np


@dataclass(frozen=True)
class Socket:
    """A bone below Spine2, at the grip of the thing that it carries. Like every bone it rests unrotated.

    The thing's own +z (muzzle, head of the club, face of the shield) points `ahead` at rest, and its own +y towards `up`.
    """
    bone: str
    position: tuple
    ahead: tuple
    up: tuple

    @property
    def axes(self):
        """Rows: where the thing's own x, y and z point at rest."""
        z = np.array(self.ahead) / np.linalg.norm(self.ahead)
        x = np.cross(self.up, z) / np.linalg.norm(np.cross(self.up, z))
        return np.array([x, np.cross(z, x), z])


@dataclass(frozen=True)
class Visor:
    """A bone below Head, at the hinge. The visor rests raised, and shuts by turning `travel` degrees about +x."""
    bone: str
    position: tuple
    travel: float


SHIELD = Socket('bruiser_viking_male_shield_Bone', (0, 1.33, -0.33), ahead=(0, 0.1, -1), up=(0, 1, 0))
CANNON = Socket('WeaponBone_01', (-0.42, 1.42, -0.32), ahead=(-0.36, 1, -0.1), up=(0, 0, -1))
CLUB = Socket('BruiserCaveman_club_Bone001', (-0.28, 1.06, -0.3), ahead=(-0.38, 1, -0.05), up=(0, 0, -1))
TOMMY_GUN = Socket('BruiserGangsterMale_tommy_gun_Bone001', (-0.42, 1.42, -0.3), ahead=(-0.3, 1, 0), up=(1, 0, 0))

RACING_VISOR = Visor('trickster_racingdriver_male_visor_bone', (0, 1.89, 0.026), travel=52)
KNIGHT_VISOR = Visor('trickster_knight_male_visor_Bone001', (0, 1.89, 0.026), travel=62)
