"""What is painted under the ice. White is bare ice, and all is pale and open: it is the players who are to be seen."""
import numpy as np

from brands import SIGNS
from drawing import Sheet, mix
from palette import BLUE, GREEN, RED, WHITE, rgb
from sheets import everything, grid, pixels, save_picture

STRENGTH = 0.6

# Of the whole picture, which is seen from a few metres away. The sign fills the middle half.
SIZE = 1536

# Folder: the words above and below, the sign, the letters' colour and the sign's.
LOGOS = {
    'barn': ('PINEWOOD', 'BARN', 'tree', '#8A4A24', '#2A8A58'),
    'arena': ('METRO', 'ARENA', 'bolt', '#50648C', '#E8A020'),
    'dome': ('GRAND FINAL', 'CROWN DOME', 'crown', '#7048B8', '#E8A000'),
    'castle': ('DRAGONSPIRE', 'COURT', 'tower', '#8C3848', '#8C6850'),
    'street': ('NEON', 'STREET', 'star', '#B03890', '#18A0A8'),
    'harbour': ('FROSTBITE', 'HARBOUR', 'anchor', '#2C7088', '#2C7088'),
}


def lettered(s, words, radius, size, colour, below=False):
    """Words along a circle round the middle."""
    widths = np.array([max(s.text(letter, 50, 50, size).mask.any(axis=0).sum() / s.fine, 2) + 1.3 for letter in words])
    angles = np.degrees((np.cumsum(widths) - widths / 2 - widths.sum() / 2) / radius)
    baseline = 50 + (radius if below else -radius) + size * 0.36
    for letter, angle in zip(words, angles):
        s.fill(s.text(letter, 50, baseline, size).turned(-angle if below else angle), colour)


def centre_logo(above, below, sign, ink, accent):
    s = Sheet(SIZE, across=100, samples=2)
    s.fill(everything(s), WHITE)
    s.fill(s.ring(50, 50, 31.4, 30.4), ink)
    lettered(s, above, 39.6, 10.5, ink)
    lettered(s, below, 39.6, 10.5, ink, below=True)
    for x in (10.4, 89.6):
        s.fill(s.star(x, 50, 3.4, 1.5), accent)
    emblem = Sheet(SIZE // 2, across=100, samples=2)
    emblem.fill(everything(emblem), WHITE)
    emblem.fill(SIGNS[sign](emblem), accent, alpha=0.75)
    picture = pixels(s)[..., :3]
    middle = slice(SIZE // 4, SIZE // 4 * 3)
    picture[middle, middle] *= pixels(emblem)[..., :3]
    return 1 - (1 - picture) * STRENGTH


def ice_adverts():
    sheets = [Sheet(1020, 300, across=340, samples=2) for _ in range(3)]
    for s in sheets:
        s.fill(everything(s), WHITE)
    title, left, right = sheets
    title.fill(title.text('BLUELINE', 170, 66, 72).leaning(0.18), mix(BLUE, WHITE, 0.74))
    title.fill(title.area('30 76, 306 74, 302 86, 60 84'), mix(RED, WHITE, 0.76))
    left.fill(left.text('FIZZBERG', 170, 72, 66), mix(RED, WHITE, 0.74))
    right.fill(right.text('YETIMILK', 200, 72, 60) | right.area('10 74, 34 24, 46 46, 54 36, 72 74'),
               mix(GREEN, WHITE, 0.68))
    return grid(sheets, 1)


def build():
    for folder, (above, below, sign, ink, accent) in LOGOS.items():
        save_picture(f'Stadiums/{folder}/logo', centre_logo(above, below, sign, rgb(ink), rgb(accent)))
    save_picture('Stadiums/arena/ice_adverts', ice_adverts())
