"""Three heaps of gold: a mound strewn with coins, a few stacks, a jewel."""
import numpy as np
from scipy.spatial.transform import Rotation

from drawing import mix
from geometry.mesh import unit
from palette import GREEN, RED, VIOLET, rgb
from propfile import PropFile
from shapes import GOLD, Y, circle, gem, moved, painted, turned

RADIUS, HEIGHT, COIN, SIDES = 0.8, 0.62, 0.155, 12
STREWN = 34
DEEP, PALE = rgb('#C87408'), rgb('#FFE872')


def height_at(reach):
    return HEIGHT * (0.5 + 0.5 * np.cos(np.pi * min(reach / RADIUS, 1) ** 0.9)) ** 0.75


def coin(shine, thickness=0.05):
    return [painted(turned([(0, thickness), (COIN, thickness)], SIDES), mix(GOLD, PALE, shine), gloss=1),
            painted(turned([(COIN, thickness), (COIN, 0)], SIDES), mix(DEEP, GOLD, 0.3), gloss=1)]


def stack(coins):
    edges = [painted(turned([(COIN, 0.08 * (level + 1)), (COIN, 0.08 * level)], SIDES), DEEP if level % 2 else GOLD, gloss=1)
             for level in range(coins)]
    return edges + moved(coin(1)[:1], (0, 0.08 * coins - 0.05, 0))


def heap(dice, jewel):
    pieces = [painted(turned([(reach, height_at(reach)) for reach in np.linspace(0, RADIUS, 5)], SIDES), mix(DEEP, GOLD, 0.35))]
    for count in np.arange(STREWN) + 0.5:
        reach, angle = np.sqrt(count / STREWN) * RADIUS * 1.12, count * 2.4 + dice.uniform(-0.2, 0.2)
        out = np.array((np.sin(angle), 0, np.cos(angle)))
        slope = (height_at(max(reach - 0.05, 0)) - height_at(reach + 0.05)) / 0.1
        lean = Rotation.from_rotvec(np.cross(Y, unit(Y + out * slope + dice.normal(size=3) * 0.22))).as_euler('xyz', True)
        pieces += moved(coin(dice.uniform()), out * reach + Y * (height_at(reach) + 0.02), lean)
    for angle, coins in zip(dice.uniform(0, 1) + np.array((0, 0.5, 3.4)), (7, 4, 5)):
        pieces += moved(stack(coins), (0.72 * np.sin(angle), 0, 0.72 * np.cos(angle)))
    return pieces + moved([painted(gem(circle(0.19, 6), 0.34), jewel, gloss=1)], (0.05, HEIGHT + 0.16, 0), (70, 30, 0))


def build():
    file = PropFile()
    for number, jewel in enumerate((RED, GREEN, VIOLET), 1):
        file.part(f'Heap {number}', heap(np.random.default_rng(number), jewel))
    file.save('coins')
