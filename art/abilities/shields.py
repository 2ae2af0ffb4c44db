"""The viking's two walls: round shields and spears that come down from the sky and stick in the ice. Their front is -z."""
from dataclasses import replace

import numpy as np

from drawing import Shape, Sheet, mix, polar
from palette import BLUE, GOLD, GREEN, NIGHT, RED, WHITE, rgb
from propfile import PropFile, swing
from shapes import IRON, STEEL, WOOD, circle, gem, hoop, moved, painted, rod, turned

RADIUS, SIDES = 0.98, 26
DROP_SECONDS, FIRST_LANDS, NEXT_LANDS, SPEED = 1.0, 0.2, 0.025, 42

# The game knows these measures too, for the colliders.
LINE_SHIELDS, LINE_SPACING = 15, 1.72
GOAL_SHIELDS, GOAL_RADIUS, GOAL_STEP_DEGREES = 5, 2.9, 34

CREAM = rgb('#FFF3D6')
# Ground, figure, number of arms, and how far the arms curl.
DESIGNS = [(CREAM, RED, 4, 1.0), (GOLD, BLUE, 3, -1.7), (CREAM, mix(GREEN, NIGHT, 0.25), 6, 0), (RED, GOLD, 4, 0)]


def middle_of(design):
    return 0.25 + design % 2 * 0.5, 0.25 + design // 2 * 0.5


def paint_faces():
    """Four faces on one picture, whose corner stays white for the parts that have a colour of their own."""
    sheet = Sheet(1024, across=1, samples=2)
    sheet.fill(sheet.box(0, 0, 1, 1), WHITE)
    for design, (ground, figure, arms, curl) in enumerate(DESIGNS):
        x, y = middle_of(design)
        disc = sheet.oval(x, y, 0.245)
        angle, reach = np.arctan2(sheet.x - x, sheet.y - y), np.hypot(sheet.x - x, sheet.y - y) * 4
        sheet.fill(disc, ground, mix(ground, WOOD, 0.2))
        sheet.fill(disc & Shape(sheet, np.sin(arms * (angle + curl * reach)) > 0), figure, mix(figure, NIGHT, 0.2))
        for plank in np.arange(-2.5, 3) * 0.075:
            sheet.fill(disc & sheet.box(x + plank - 0.002, 0, x + plank + 0.002, 1), NIGHT, alpha=0.3)
        sheet.fill(sheet.ring(x, y, 0.245, 0.192) | sheet.oval(x, y, 0.072), IRON)
        for rivet in range(12):
            sheet.fill(sheet.oval(*polar(x, y, 0.207, rivet * 30), 0.009), WHITE)
    sheet.save('Textures/Abilities/shields')


def shield(design):
    """Painted on both sides, since its own team mostly sees the back."""
    face = painted(turned([(0, 0.14), (0.6 * RADIUS, 0.11), (RADIUS, 0.03)], SIDES), WHITE)
    face = replace(face, uv=middle_of(design) + face.points[:, [0, 2]] * (0.238 / RADIUS))
    boss = painted(turned([(0, 0.36), (0.13, 0.32), (0.22, 0.22), (0.25, 0.12)], 16), STEEL, gloss=1)
    sides = [piece for turn in (90, -90) for piece in moved([face, boss], turn=(turn, 0, 0))]
    return sides + [painted(hoop(circle(RADIUS, SIDES), 0.07, sides=4), STEEL, gloss=1)]


def spear(colour):
    head = gem([(0, 0.62), (0.15, 0.16), (0, 0), (-0.15, 0.16)], 0.1)
    pennant = gem([(0, 0), (0.62, -0.2), (0, -0.36)], 0.03)
    return [painted(rod((0, -0.9, 0), (0, 1.6, 0), 0.05, sides=5), WOOD),
            *moved([painted(head, STEEL, gloss=1)], (0, 1.55, 0)), *moved([painted(pennant, colour)], (0.03, 1.5, 0))]


def wall(name, stands):
    """`stands` are the places and yaws of the shields, from one end to the other."""
    file = PropFile()
    middle = (len(stands) - 1) / 2
    for number, (place, yaw) in enumerate(stands):
        from_middle = round(abs(number - middle))
        pieces = moved(shield(from_middle % len(DESIGNS)), (0, 0, 0.13 if number % 2 else -0.13), (0, 0, number * 37))
        if number + 1 < len(stands):
            pieces += moved(spear(GOLD if number % 2 else RED), (LINE_SPACING / 2, 0, 0), (-12, 0, 0))
        file.bone(f'Shield {number}', place)
        file.part(f'Face {number}', moved(moved(pieces, (0, RADIUS - 0.1, 0), (7, 0, 0)), turn=(0, yaw, 0)), f'Shield {number}')

    def dropping(bone, time):
        number = int(bone.split()[1])
        since = time - FIRST_LANDS - NEXT_LANDS * abs(number - middle)
        quiver = swing(since, 5, 0.09) * (1 if number % 2 else -1)
        return (0, max(-since, 0) * SPEED + 0.22 * abs(quiver), 0), (16 * quiver, 0, 3 * quiver)

    file.motion('Drop', DROP_SECONDS, dropping)
    file.save(name)


def build():
    paint_faces()
    wall('shield_wall', [((step * LINE_SPACING, 0, 0), 0) for step in np.arange(LINE_SHIELDS) - LINE_SHIELDS // 2])
    angles = np.radians((np.arange(GOAL_SHIELDS) - GOAL_SHIELDS // 2) * GOAL_STEP_DEGREES)
    wall('goal_wall', [((GOAL_RADIUS * np.sin(angle), 0, -GOAL_RADIUS * np.cos(angle)), -np.degrees(angle)) for angle in angles])
