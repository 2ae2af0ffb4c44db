"""The crests of the league's clubs, and the trophies of its six tiers."""
import json

import numpy as np
from PIL import Image

from badges import LINE, badge, hexagon, roundel, shield
from brands import SIGNS
from drawing import ASSETS, Shape, mix, polar, sprite
from palette import BLUE, GOLD, GREEN, ICE, NAVY, NIGHT, RED, SKY, STEEL, VIOLET, WHITE, rgb

WOOD, TIN, BRONZE, SILVER, CRYSTAL = rgb('#A9692F'), rgb('#93A5B5'), rgb('#D9853B'), rgb('#D5E0F0'), rgb('#8FE9FF')


def shrunk(s, shape, share, top):
    """A shape that fills the sheet, made smaller and hung from a height in the middle."""
    size = shape.mask.shape[0]
    canvas = Image.new('1', (size, size))
    canvas.paste(Image.fromarray(shape.mask).resize((round(size * share),) * 2),
                 (round(size * (1 - share) / 2), round(top * s.fine)))
    return Shape(s, np.array(canvas))


# What divides a badge's field, and the small charges above the sign.
FIELDS = [
    lambda s: s.box(50, 0, 100, 100),
    lambda s: s.box(22, 0, 34, 100) | s.box(44, 0, 56, 100) | s.box(66, 0, 78, 100),
    lambda s: s.area('0 72, 50 26, 100 72, 100 100, 0 100'),
    lambda s: s.area('0 0, 100 0, 0 100'),
    lambda s: s.box(0, 20, 100, 32) | s.box(0, 44, 100, 56),
]
CHARGES = [
    lambda s: s.star(50, 20, 7, 3.2),
    lambda s: s.area('50 13, 56.5 19.5, 50 26, 43.5 19.5'),
    lambda s: s.oval(50, 19, 6.5) - s.oval(50, 15.5, 5.2),
    lambda s: s.star(50, 19.5, 7, 2.5, 6),
    lambda s: s.oval(42.5, 20, 3.4).doubled(),
    lambda s: s.line('42 22.5, 50 16, 58 22.5', 3.4),
    lambda s: s.box(47.9, 13.5, 52.1, 25.5) | s.box(44, 17.4, 56, 21.6),
]


def crest(s, team, fellow, row):
    """`fellow` counts the clubs that have the same sign: no two of them have the same field."""
    base, second = rgb(team['kit']['base']), rgb(team['kit']['second'])
    shape = (shield, roundel, hexagon)[team['id'] % 3](s)
    badge(s, shape, base, second)
    other = mix(base, WHITE, 0.45) if min(second) > 0.9 else second
    field = FIELDS[(fellow + row) % len(FIELDS)](s) & shape.grown(-5.5)
    s.fill(field, mix(other, WHITE, 0.08), mix(other, NIGHT, 0.35))
    s.inked(CHARGES[(fellow * 2 + row) % len(CHARGES)](s), GOLD if second != rgb('#FFC72C') else WHITE, outline=1.4)
    s.inked(shrunk(s, SIGNS[team['sign']](s), 0.43, 25.5), WHITE, outline=LINE)
    s.inked(s.area('50 64, 6 64, 12 74, 6 84, 50 84').doubled(), mix(NAVY, base, 0.2), NIGHT, outline=LINE)
    s.fill(s.text(team['abbreviation'], 50, 81, 20), WHITE)


def metal(s, shape, colour):
    """Polished: light on the left, dark on the right."""
    s.inked(shape, mix(colour, WHITE, 0.35), mix(colour, NIGHT, 0.12), outline=1.8)
    s.fill(shape - shape.moved(-5, 0), NIGHT, alpha=0.22)
    s.fill(shape.moved(2.5, 0) - shape.moved(5, 0) & shape, WHITE, alpha=0.6)


def plinth(s, colour, steps):
    for step in range(steps):
        metal(s, s.box(26 + 4 * step, 86 - 7 * step, 74 - 4 * step, 95 - 7 * step, 2), colour)
    s.fill(s.box(40, 88.5, 60, 92.5, 1), GOLD)


def cup(s, colour, top, width):
    stem = s.area('50 50, 44 50, 48 66 45 74, 36 82, 50 82').doubled()
    handles = s.line([(50 - width + 2, top + 8), *[polar(46 - width, top + 18, 10, -turn) for turn in range(0, 181, 3)],
                      (54 - width, top + 32)], 4).doubled()
    metal(s, handles, colour)
    metal(s, stem | s.area(f'50 {top}, {50 - width} {top}, {50 - width} 58 50 60').doubled(), colour)
    metal(s, s.box(47 - width, top - 3, 53 + width, top + 3, 3), colour)


def backyard(s):
    """A bucket on a stump."""
    metal(s, s.box(28, 72, 72, 94, 5), WOOD)
    metal(s, s.line([polar(50, 34, 25, turn) for turn in range(-90, 91, 3)], 3), STEEL)
    metal(s, s.area('50 32, 24 32, 32 74, 50 74').doubled(), TIN)
    s.inked(s.star(50, 53, 13, 6), RED, outline=1.2)


def county(s):
    plinth(s, WOOD, 2)
    cup(s, BRONZE, 26, 20)
    s.inked(s.oval(50, 41, 8), GREEN, outline=1.2)


def regional(s):
    plinth(s, NAVY, 2)
    cup(s, SILVER, 14, 22)
    s.inked(s.star(50, 35, 12, 5.5), BLUE, outline=1.2)


def national(s):
    plinth(s, mix(RED, NIGHT, 0.3), 3)
    metal(s, s.area('50 22, 36 22, 42 12, 50 12').doubled() | s.oval(50, 9, 4.5), GOLD)
    cup(s, GOLD, 23, 26)
    s.inked(s.star(50, 40, 11, 5), RED, outline=1.2)


def continental(s):
    plinth(s, VIOLET, 3)
    metal(s, s.area('50 74, 40 74, 12 52 8 14, 20 24 26 26, 22 30 30 38, 28 42 42 52').doubled(), GOLD)
    metal(s, s.area('50 5, 64 28, 56 74, 44 74, 36 28'), CRYSTAL)
    s.fill(s.line('36 28, 50 34, 64 28', 1) | s.line('50 6, 50 73', 1), WHITE)


def world(s):
    plinth(s, GOLD, 3)
    globe = s.oval(50, 30, 24)
    metal(s, globe, SKY)
    s.fill(globe & (s.area('30 16, 48 12, 44 26, 48 40, 38 44, 36 30') | s.area('56 18, 74 20, 72 38, 60 46, 60 30')), GREEN)
    metal(s, s.area('50 74, 38 74, 46 60 30 52, 18 44 20 24, 28 50 50 50').doubled(), GOLD)
    s.inked(s.star(50, 60, 7, 3), WHITE, outline=1)


def promotion(s, colour, ribbon, tier):
    """A medal with a chevron for every second tier, and more points to its rim with each."""
    s.inked(s.area('22 5, 42 5, 58 42, 42 46').doubled(), mix(ribbon, WHITE, 0.2), ribbon, outline=1.8)
    s.fill(s.area('30 5, 34 5, 50 42, 46 42').doubled(), WHITE)
    metal(s, s.star(50, 63, 32, 28, 8 + 4 * tier).grown(0.5) if tier else s.oval(50, 63, 30), colour)
    s.inked(s.oval(50, 63, 21), mix(colour, NIGHT, 0.3), colour, outline=1)
    count = 1 + tier // 2
    for chevron in range(count):
        y = 59 + 8 * chevron - 4 * (count - 1)
        s.inked(s.line(f'40 {y + 7}, 50 {y}, 60 {y + 7}', 4), WHITE, ICE, outline=1)


TIERS = [(backyard, TIN, RED), (county, BRONZE, GREEN), (regional, SILVER, BLUE), (national, GOLD, RED),
         (continental, CRYSTAL, VIOLET), (world, GOLD, SKY)]

for tier, (champions, colour, ribbon) in enumerate(TIERS):
    for kind, draw in (('Champions', champions), ('Promotion', lambda s: promotion(s, colour, ribbon, tier))):
        sprite(288, across=100, name=f'Sprites/Trophies/{kind}{tier}', samples=2, finer=kind == 'Champions')(draw)

clubs = json.loads((ASSETS.parent / 'tables' / 'LeagueTeams.json').read_text())
for row, sign in enumerate(dict.fromkeys(club['sign'] for club in clubs)):
    for fellow, club in enumerate(club for club in clubs if club['sign'] == sign):
        sprite(192, across=100, name=f'Sprites/Crests/{club["abbreviation"]}', samples=2, finer=True)(
            lambda s: crest(s, club, fellow, row))
