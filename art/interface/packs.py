"""A wrapper for each kind of card pack."""
from drawing import mix, sprite
from goods import glint
from palette import BLUE, GOLD, GREEN, ICE, NIGHT, ORANGE, RED, STEEL, VIOLET, WHITE

FOILS = {
    'Free': GREEN, 'Club': BLUE, 'Bronze': mix(ORANGE, NIGHT, 0.3), 'Silver': mix(STEEL, ICE, 0.4), 'Gold': GOLD,
    'Legendary': VIOLET, 'Daily': RED,
}


def wrapper(s, name, foil):
    teeth = [(9 + 82 * step / 16, 6 + 3.5 * (step % 2)) for step in range(17)]
    bag = s.area(teeth + [(88, 70)] + [(x, 140 - y) for x, y in reversed(teeth)] + [(12, 70)])
    s.inked(bag, mix(foil, WHITE, 0.3), mix(foil, NIGHT, 0.3), outline=2.5)
    s.fill(bag & s.area('0 80, 100 20, 100 42, 0 102'), WHITE, alpha=0.2)
    s.fill(bag - s.box(0, 19, 100, 121), NIGHT, alpha=0.25)
    s.inked(s.line('31 31, 62 78, 76 78', 5).doubled(), WHITE, ICE, outline=2)
    s.inked(s.star(50, 55, 21, 11).grown(1), mix(GOLD, WHITE, 0.5), GOLD, outline=2)
    s.inked(s.text(name.upper(), 50, 109, min(21, 118 / len(name))), WHITE, ICE, outline=2)
    glint(s, 80, 30, 8)


for kind, colour in FOILS.items():
    sprite(200, 280, across=100, name=f'Sprites/Packs/{kind}', samples=3)(lambda s: wrapper(s, kind, colour))
