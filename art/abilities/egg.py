"""The rabbit's egg, big enough for a skater. It is made of shards from the start: they part as it cracks, and fly at the end."""
from dataclasses import replace

import numpy as np

from drawing import Shape, Sheet
from geometry.mesh import unit
from palette import WHITE, rgb
from propfile import PropFile, swing
from shapes import facing, painted

HEIGHT, RADIUS, SUNK = 3.25, 1.2, 0.25
ROWS, COLUMNS, SHARDS, CRACK_LEVELS = 17, 26, 15, 10
DROP_HEIGHT, DROP_SECONDS = 10, 0.4
GRAVITY = 22

# Ground, band, zigzag, dots.
PAINTS = [('#FF6FB0', '#FFE24A', '#2FC8F0', '#FFFFFF'), ('#FFD22E', '#8A4DFF', '#FFFFFF', '#FF5A4A'),
          ('#35D68A', '#FFFFFF', '#FF6FB0', '#FFE24A')]


def paint(number, ground, band, zigzag, dots):
    sheet = Sheet(1024, 512, across=2, samples=2)
    teeth = np.abs(sheet.x * 5 % 1 - 0.5) * 0.14 - 0.035
    waves = np.sin(sheet.x * 8 * np.pi) * 0.012

    def stripe(middle, half_width, bent=0):
        return Shape(sheet, np.abs(sheet.y - middle - bent) < half_width)

    sheet.fill(sheet.box(0, 0, 2, 1), ground)
    sheet.fill(stripe(0.5, 0.095) | stripe(0, 0.13, waves) | stripe(0.86, 0.06, waves), band)
    sheet.fill(stripe(0.5, 0.03, teeth) | stripe(0.185, 0.014, waves), zigzag)
    for x in np.arange(0.1, 2, 0.2):
        sheet.fill(sheet.oval(x, 0.305, 0.052, 0.043) | sheet.oval(x, 0.695, 0.043), dots)
    sheet.save(f'Textures/Abilities/egg_{number}')


def point_at(around, down):
    reach = RADIUS * np.sin(np.pi * down) * (1 - 0.17 * np.cos(np.pi * down))
    height = HEIGHT * (1 + np.cos(np.pi * down)) / 2 - SUNK
    return np.stack([reach * np.sin(2 * np.pi * around), height, reach * np.cos(2 * np.pi * around)], axis=-1)


def shell():
    """Every other row is shifted by half a step, so that any edge between shards is a zigzag."""
    row, column = np.indices((ROWS + 1, COLUMNS + 1)).reshape(2, -1)
    around, down = (column + row % 2 / 2) / COLUMNS, np.clip(row / ROWS, 1e-3, 1 - 1e-3)
    points = point_at(around, down)
    normals = unit(np.cross(point_at(around, down + 1e-4) - points, point_at(around + 1e-4, down) - points))
    triangles = []
    for a in np.flatnonzero((row < ROWS) & (column < COLUMNS)):
        b, c, d = a + 1, a + COLUMNS + 2, a + COLUMNS + 1
        triangles += [(a, b, c), (a, c, d)] if row[a] % 2 else [(a, b, d), (b, c, d)]
    return replace(facing(points, normals, np.array(triangles)), uv=np.column_stack([around, down]))


def shards():
    """From the top down."""
    whole = shell()
    count = np.arange(SHARDS) + 0.5
    seeds = point_at(count * 0.382, np.arccos(1 - 1.9 * count / SHARDS) / np.pi)
    nearest = np.linalg.norm(whole.points[whole.triangles].mean(axis=1)[:, None] - seeds, axis=-1).argmin(axis=1)
    return [whole.with_triangles(whole.triangles[nearest == number]) for number in range(SHARDS)]


def build():
    for number, colours in enumerate(PAINTS, 1):
        paint(number, *map(rgb, colours))
    pieces = {f'Shard {number}': shard for number, shard in enumerate(shards())}
    middles = {bone: shard.points.mean(axis=0) for bone, shard in pieces.items()}
    outwards = {bone: unit(shard.normals.mean(axis=0)) for bone, shard in pieces.items()}
    dice = np.random.default_rng(4)
    tilts = {bone: unit(dice.normal(size=3)) for bone in pieces}

    file = PropFile()
    file.bone('Fall')
    for bone in pieces:
        file.bone(bone, middles[bone])
    file.body('Shell', {bone: [replace(painted(shard, WHITE, gloss=0.8), uv=shard.uv)] for bone, shard in pieces.items()})
    file.body('Interior', {bone: [painted(facing(shard.points - shard.normals * 0.01, -shard.normals, shard.triangles), WHITE)]
                           for bone, shard in pieces.items()})

    def falling(bone, time):
        share = time / DROP_SECONDS
        return ((0, -DROP_HEIGHT * share * (0.4 + 0.6 * share), 0), (0, 0, 0)) if bone == 'Fall' else None

    def cracked(level):
        """The cracks begin at the top, and spread and widen with each level. A blow from inside opens them for a moment."""
        def pose(bone, time):
            if bone not in pieces:
                return None
            gap = np.clip(level + 2.5 - 0.5 * int(bone.split()[1]), 0, None) ** 0.7 * 0.045
            gap *= 1 + 1.5 * abs(swing(time, 3, 0.06))
            return outwards[bone] * gap, tilts[bone] * gap * 20
        return pose

    def shattering(bone, time):
        if bone not in pieces:
            return None
        throw = outwards[bone] * (5, 2.5, 5) + (0, 4.5, 0)
        fall = middles[bone][1] - 0.15
        landing = (throw[1] + np.sqrt(throw[1] ** 2 + 2 * GRAVITY * max(fall, 0))) / GRAVITY
        flight = min(time, landing)
        slide = 0.15 * (1 - np.exp((flight - time) / 0.15))
        way = throw * flight + throw * (slide, 0, slide) - (0, GRAVITY * flight ** 2 / 2, 0)
        return way + outwards[bone] * 0.12, tilts[bone] * 330 * (flight + slide / 2)

    file.motion('Drop', DROP_SECONDS, falling)
    for level in range(CRACK_LEVELS):
        file.motion(f'Crack.{level}', 0.35, cracked(level))
    file.motion('Shatter', 1.5, shattering)
    file.save('egg')
