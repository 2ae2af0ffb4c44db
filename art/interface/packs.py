"""A wrapper for each kind of card pack, and what is seen when one is opened or described."""
import numpy as np

from drawing import Shape, grey, mix, sprite
from goods import glint
from palette import BLUE, GOLD, GREEN, ICE, NAVY, NIGHT, ORANGE, RED, STEEL, VIOLET, WHITE

# The foil, and its colour in the shade.
FOILS = {
    'Free': (GREEN, mix(GREEN, NAVY, 0.5)), 'Club': (BLUE, mix(BLUE, NAVY, 0.6)),
    'Bronze': (mix(ORANGE, NIGHT, 0.2), mix(mix(ORANGE, RED, 0.3), NIGHT, 0.5)),
    'Silver': (mix(STEEL, ICE, 0.6), mix(STEEL, NAVY, 0.35)),
    'Gold': (mix(GOLD, (1, 0.9, 0.1), 0.5), mix(GOLD, ORANGE, 0.45)),
    'Legendary': (VIOLET, mix(VIOLET, NIGHT, 0.5)), 'Daily': (RED, mix(RED, NIGHT, 0.45)),
}

# What a pack is worth, in stars on its wrapper: a picture has no words, as players read different languages.
STARS = {'Bronze': 1, 'Silver': 2, 'Gold': 3, 'Legendary': 4}

# Where the game tears the top off, of 140.
TEAR = 22.4


def wrapper(s, stars, foil, shade):
    teeth = [(9 + 82 * step / 16, 6 + 3.5 * (step % 2)) for step in range(17)]
    bag = s.area(teeth + [(88, 70)] + [(x, 140 - y) for x, y in reversed(teeth)] + [(12, 70)])
    body = s.box(0, 19, 100, 121)
    s.inked(bag, mix(foil, WHITE, 0.25), shade, outline=2)
    s.fill(bag & body & Shape(s, np.sin(np.arctan2(s.y - 56, s.x - 50) * 12) > 0), WHITE, alpha=0.13)
    s.fill(s.oval(50, 56, 22), WHITE, alpha=0.55, blur=7)
    s.fill(bag & s.area('0 80, 100 20, 100 36, 0 96'), WHITE, alpha=0.14)
    s.fill(bag - body, shade, alpha=0.55)
    s.fill((bag - body) & Shape(s, s.x % 2.56 < 0.9), NIGHT, alpha=0.2)
    s.fill(bag & s.box(0, TEAR - 0.4, 100, TEAR + 0.4) & Shape(s, s.x % 5 < 3), WHITE, alpha=0.85)
    s.fill(s.line('16 30, 17 70, 16 112', 1.6), WHITE, alpha=0.4, blur=0.5)
    s.inked(s.line('32 34, 62 80, 76 80', 5).doubled(), WHITE, ICE, outline=1.8)
    s.inked(s.star(50, 57, 21, 11).grown(1), mix(GOLD, WHITE, 0.6), mix(GOLD, ORANGE, 0.4), outline=1.8, drop=1)
    if stars:
        s.fill(bag & s.box(0, 92, 100, 114), NAVY, NIGHT, alpha=0.85)
    for place in range(stars):
        s.inked(s.star(50 + 19 * (place - (stars - 1) / 2), 103, 8.5, 4), WHITE, ICE, outline=1.4)
    glint(s, 79, 33, 7)


for kind, colours in FOILS.items():
    @sprite(400, 560, across=100, name=f'Sprites/Packs/{kind}', samples=2, finer=True)
    def pack(s):
        wrapper(s, STARS.get(kind, 0), *colours)


@sprite(400, 30, across=100, name='Sprites/Packs/torn')
def torn(s):
    """The silver lining that shows where the foil has given way."""
    chance = np.random.default_rng(3)
    upper = [(x, chance.uniform(1, 3.2)) for x in np.linspace(1, 99, 30)]
    lower = [(x, chance.uniform(4.8, 6.6)) for x in np.linspace(99, 1, 24)]
    s.inked(s.area(upper + lower), WHITE, ICE, outline=0.5)


@sprite(112, across=100, name='Sprites/Packs/player')
def player(s):
    """In greys, for the game to give it the colour of a rarity."""
    card = s.box(18, 7, 82, 93, 9)
    s.inked(card, WHITE, grey(0.82), outline=5)
    s.fill(card & (s.oval(50, 40, 15, 17) | s.oval(50, 88, 27, 28)), grey(0.25))


@sprite(112, across=100, name='Sprites/Currency/Packs', finer=True)
def packs(s):
    for degrees, colour in (-16, BLUE), (14, GOLD):
        card = s.box(26, 14, 74, 84, 7).moved(degrees * 0.7, 0).turned(degrees)
        s.inked(card, mix(colour, WHITE, 0.35), colour, outline=5)
    s.inked(s.star(60, 52, 17, 8), WHITE, ICE, outline=3)
