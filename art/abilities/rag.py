"""The red rag at which the bull charges: a pleated cape on a rod, which taunts him by itself."""
import numpy as np

from geometry.mesh import unit
from palette import rgb
from propfile import MATERIAL, PropFile, surface_of
from shapes import GOLD, WOOD, ball, grid, painted, rod

WIDTH, TOP, LENGTH, PLEATS = 2.3, 0.85, 1.9, 4
DOWN = np.array([0, 0.16, 0.33, 0.5, 0.67, 0.84, 0.86, 1])
HEM = 0.85
SECONDS = 0.9


def cloth(side):
    down, across = np.meshgrid(DOWN, np.linspace(-1, 1, 25), indexing='ij')
    points = np.stack([across * WIDTH / 2 * (0.86 + 0.26 * down), TOP - down * LENGTH * (1 - 0.2 * across ** 2),
                       np.cos(across * np.pi * PLEATS) * (0.03 + 0.11 * down)], axis=-1)
    normals = unit(np.cross(np.gradient(points, axis=0), np.gradient(points, axis=1))) * side
    colours = np.where(down.reshape(-1, 1) > HEM, GOLD, rgb('#F0142C'))
    return painted(grid(points + normals * 0.005, normals), lambda _: colours, gloss=0.3)


def build():
    file = PropFile()
    file.bone('Rod', (0, TOP, 0))
    rows = [f'Row {number}' for number in range(len(DOWN))]
    for row in rows:
        file.bone(row, (0, TOP, 0), 'Rod')
    sides = [cloth(1), cloth(-1)]
    ends = [(side * WIDTH * 0.56, TOP, 0) for side in (-1, 1)]
    pole = [painted(rod(*ends, 0.06), WOOD), *(painted(ball(end, (0.12,) * 3), GOLD, gloss=0.9) for end in ends)]
    owners = [row for side in sides for row in np.repeat(rows, len(side.points) // len(rows))]
    file.skinned('Rag', MATERIAL, surface_of(sides + pole), owners + ['Rod'] * sum(len(mesh.points) for mesh in pole))

    def taunting(bone, time):
        angle = 2 * np.pi * time / SECONDS
        if bone == 'Rod':
            return (0.25 * np.sin(angle), 0.08 * np.cos(2 * angle), 0), (0, 14 * np.cos(angle), 9 * np.sin(angle))
        down = DOWN[rows.index(bone)]
        return np.array([-0.3 * np.sin(angle - 2 * down), 0, 0.25 * np.sin(2 * angle - 5 * down)]) * down, (0, 0, 0)

    file.motion('Taunt', SECONDS, taunting)
    file.save('rag')
