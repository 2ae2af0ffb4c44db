"""The smith's chain, from board to board between two posts. Every other link still glows from the forge."""
import numpy as np

from geometry.mesh import bell
from palette import rgb
from propfile import PropFile, swing
from shapes import GOLD, IRON, ball, hoop, moved, painted, turned

LINKS, HALF_SPAN, HEIGHT, SAG = 41, 12.5, 1.05, 0.3
PITCH = 2 * HALF_SPAN / LINKS
WIRE, BEND = 0.088, 0.2
HOT, EMBER = np.array(rgb('#FFB02E')), np.array(rgb('#F0421E'))


def link(number):
    ends = np.radians(np.linspace(-90, 90, 5))
    half = [(PITCH / 2 + WIRE - BEND + BEND * np.cos(angle), BEND * np.sin(angle)) for angle in ends]
    ring = hoop(half + [(-x, -y) for x, y in half], WIRE)
    if number % 2:
        return moved([painted(ring, IRON, gloss=1)], turn=(45, 0, 0))
    glowing = painted(ring, lambda points: EMBER + (HOT - EMBER) * bell(points[:, :1], 0, 0.28), gloss=0.8)
    return moved([glowing], turn=(-45, 0, 0))


def post():
    shaft = turned([(0.2, 1.4), (0.24, 0.4), (0.3, 0.22), (0.46, 0.14), (0.48, 0)], 10)
    band = turned([(0.2, 1.2), (0.3, 1.14), (0.3, 0.96), (0.2, 0.9)], 10)
    return [painted(shaft, IRON, gloss=0.8), painted(band, GOLD, gloss=1), painted(ball((0, 1.58, 0), 0.32), IRON, gloss=1)]


def place_of(number):
    x = (number - LINKS // 2) * PITCH
    return np.array((x, HEIGHT - SAG * (1 - (x / HALF_SPAN) ** 2), 0))


def following(way):
    """The pose of links that are moved by `way(x, time)`, and turn to follow the line."""
    def pose(bone, time):
        if not bone.startswith('Link'):
            return None
        x = place_of(int(bone.split()[1]))[0]
        _, rise, aside = np.subtract(way(x + PITCH / 2, time), way(x - PITCH / 2, time))
        return way(x, time), (0, -np.degrees(np.arctan2(aside, PITCH)), np.degrees(np.arctan2(rise, PITCH)))
    return pose


def belly(x, halves=1):
    return np.sin(np.pi * halves * (x + HALF_SPAN) / (2 * HALF_SPAN))


def rising(x, time):
    """It lies slack on the ice in curves, is hauled up from both ends, and twangs."""
    since = time - 0.16 * belly(x)
    slack = np.clip(1 - since / 0.14, 0, 1) * min(1, 4 * abs(belly(x)))
    return 0, -0.65 * slack + 0.9 * belly(x) * swing(since - 0.14, 3, 0.13), 0.6 * slack * belly(x, 9)


def hanging(x, time):
    return 0, 0.03 * belly(x, 2) * np.sin(np.pi * time), 0.09 * belly(x) * np.sin(np.pi * time)


def wobbling(x, time):
    return 0, 0.4 * belly(x, 5) * swing(time, 5, 0.2), belly(x) * swing(time, 3, 0.2) + 0.4 * belly(x, 4) * swing(time, 6, 0.18)


def build():
    file = PropFile()
    for number in range(LINKS):
        file.bone(f'Link {number}', place_of(number))
    file.body('Chain', {f'Link {number}': moved(link(number), place_of(number)) for number in range(LINKS)})
    for name, side in (('Left post', -1), ('Right post', 1)):
        file.part(name, moved(post(), (side * (HALF_SPAN + 0.1), 0, 0)))
    file.motion('Rise', 1.0, following(rising))
    file.motion('Hang', 2.0, following(hanging))
    file.motion('Wobble', 1.1, following(wobbling))
    file.save('chain')
