"""Nico Redline: a finned racing helmet, a rear wing over his shoulders and exhaust pipes on his skates."""
import numpy as np

import sockets
from cast.builds import LANKY
from costume.forms import block, disc, ring, rod, sheet, slab
from costume.hairdos import face_opening, shell
from costume.paints import BLACK, IRON, RED, STEEL, TEAM_LACQUER, WHITE, shiny
from geometry.mesh import ramp
from geometry.sculpt import blend, both_sides, carve, common, egg, limb
from looks import BROWN, COFFEE, HAZEL, Expression, Head, Look
from palette import rgb

LOOK = Look(LANKY, Head(jaw=0.9, chin=0.7, chin_drop=-0.006, nose=0.85, brow=0.8),
            Expression(eyes=1.15, lids=0.18, frown=0.4, cocked=1, brows=1.1, open=0.55, smirk=0.9), BROWN, COFFEE, HAZEL,
            hair=None)


def chequers(area):
    area.fill((np.floor(area.x * 8) + np.floor(area.y * 2)) % 2 == 0, BLACK.colour)


def glint(area):
    area.fill(ramp(area.y, 0.8, 0.1), rgb('#FFA82C'))
    area.fill(0.6 * (np.abs(area.x + 0.15 * area.y - 0.42) % 0.07 < 0.03) * (np.abs(area.x + 0.15 * area.y - 0.47) < 0.06),
              WHITE.colour)


def helmet(points):
    chin_bar = limb(both_sides(points), (0.1, -0.11, 0.0, 0.07), (0.02, -0.175, 0.14, 0.045))
    whole = common(0.02, blend(0.05, egg(points, (0, 0.025, -0.005), (0.178, 0.19, 0.2)), chin_bar), -0.215 - points[:, 1])
    return carve(0.014, whole, face_opening(points, top=0.092, half_width=0.122, bottom=-0.145, squareness=3.5))


def visor(u, v):
    around, up = (u - 0.5) * np.radians(170), np.radians(-30 + 54 * v)
    up = up * (1 - 0.7 * np.abs(2 * u - 1) ** 3)
    return 0.196 * np.sin(around), 0.015 + 0.235 * np.sin(up), 0.235 * np.cos(around) * np.cos(up)


def dress(outfit):
    head = outfit.head
    head.add(shell(helmet, 700), TEAM_LACQUER)
    head.add(ring((0.188, 0.198), (0.008, 0.04), turn=(40, 220)).finer_afar(2).at((0, 0.025, -0.005), roll=90), WHITE)
    head.add(block(0.07, 0.04, 0.02).at((0, -0.18, 0.178), pitch=12), WHITE.with_pattern(chequers), small=True)
    head.add(slab([(0.02, 0.2), (0.2, 0.33), (0.3, 0.33), (0.19, 0.05)], 0.022).at(yaw=90), RED)
    head.pair(disc(0.036, 0.03).at((0.188, 0.015, 0), yaw=90), STEEL, small=True)
    glass = sheet(visor, (0, 0, 0), fineness=1.4)
    hinged = outfit.hinged(sockets.RACING_VISOR)
    hinged.add(glass, shiny('#20305C').with_pattern(glint), lining=BLACK)

    wing = outfit.chest.at((0, 1.64, -0.5), pitch=20, scale=1.15)
    wing.add(block(0.94, 0.2, 0.03).at(pitch=-70), WHITE.with_pattern(chequers))
    wing.pair(slab([(-0.12, -0.08), (0.14, -0.05), (0.19, 0.13), (-0.05, 0.07)], 0.025).at((0.48, 0, 0), yaw=90), RED)
    outfit.chest.pair(rod((0.17, 1.52, -0.14), (0.24, 1.63, -0.49), 0.022), IRON)
    outfit.skate.pair(rod((0.06, 0.15, -0.02), (0.09, 0.21, -0.24), 0.028, 0.052), STEEL)
    outfit.skate.pair(disc(0.04, 0.006).at((0.09, 0.21, -0.241), pitch=15, yaw=-8), shiny('#FF7A1E'), small=True)
