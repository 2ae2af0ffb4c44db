"""The surface of the ice, and the marks under the puck."""
import numpy as np
from PIL import Image, ImageDraw
from scipy import ndimage

from drawing import Sheet
from palette import GOLD, NIGHT, ORANGE
from sheets import pixels, save, save_picture

TILE, TILE_METRES = 1024, 13


def stride(dice):
    """A long cut, more along the rink than across: its length, its depth and its headings on the way."""
    length, bend, depth = dice.uniform(1.2, 7), dice.normal(0, 0.22), dice.uniform(0.2, 1) ** 2
    return length, depth, dice.normal(0, 0.8) + bend * length * np.linspace(0, 1, 40)


def eight(dice):
    """A figure skater's: once round to one side, and once to the other."""
    radius, depth = dice.uniform(0.8, 2.3), dice.uniform(0.5, 1)
    return 4 * np.pi * radius, depth, dice.uniform(0, 2 * np.pi) + 2 * np.pi * (1 - abs(np.linspace(-1, 1, 120)))


def skate_marks(dice, count, course=stride):
    """Pairs of curved cuts that run over the tile's edges and come in again."""
    size = TILE * 2
    image = Image.new('L', (size, size))
    pen, metre = ImageDraw.Draw(image), size / TILE_METRES
    for _ in range(count):
        length, depth, heading = course(dice)
        along = np.linspace(0, 1, len(heading))
        steps = np.column_stack((np.sin(heading), np.cos(heading))) * length * metre / len(heading)
        path = dice.uniform(0, size, 2) + np.cumsum(steps, axis=0)
        width = int(dice.integers(2, 5))
        for track in (path, path + dice.normal(0, 0.15, 2) * metre)[:dice.integers(1, 3)]:
            for start, end, share in zip(track, track[1:], along):
                for shift in {tuple(start // size * size), tuple(end // size * size)}:
                    pen.line([tuple(start - shift), tuple(end - shift)], int(255 * depth * np.sin(np.pi * share) ** 0.6), width)
    return np.asarray(image.resize((TILE, TILE), Image.BOX)) / 255


def surface(seed, first_cuts):
    """Red is the cloudiness of clean ice round one half, green the first cuts, blue those of a whole period."""
    dice = np.random.default_rng(seed)

    def clouds(size):
        noise = ndimage.gaussian_filter(dice.normal(size=(TILE, TILE)), size, mode='wrap')
        return noise / noise.std()

    frost = 0.5 + 0.07 * clouds(60) + 0.05 * clouds((30, 9)) + 0.035 * clouds(3)
    worn = skate_marks(dice, 420)
    return np.dstack((frost, first_cuts(dice), worn + ndimage.gaussian_filter(worn, 9, mode='wrap')))


def puck_marks():
    plain, marked = Sheet(128, across=100), Sheet(128, across=100)
    plain.fill(plain.oval(50, 50, 27), NIGHT, blur=9)
    marked.fill(marked.oval(50, 50, 36), GOLD, alpha=0.55, blur=5)
    marked.fill(marked.ring(50, 50, 41, 33), ORANGE, blur=0.8)
    marked.fill(marked.oval(50, 50, 14), NIGHT, alpha=0.7, blur=4)
    save('puck_shadow', pixels(plain))
    save('puck_highlight', pixels(marked))


save('ice', surface(7, lambda dice: skate_marks(dice, 150)))
save_picture('IceTextures/figures', surface(8, lambda dice: np.maximum(skate_marks(dice, 50), skate_marks(dice, 16, eight))))
puck_marks()
