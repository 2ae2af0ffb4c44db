"""Brands that exist only here. The first is the game's own: it is also on the gate."""
from drawing import mix, polar
from palette import BLUE, GOLD, GREEN, NAVY, NIGHT, ORANGE, RED, SKY, VIOLET, WHITE

PINE, BROWN, PINK = mix(GREEN, NIGHT, 0.45), mix(ORANGE, NIGHT, 0.58), mix(RED, mix(VIOLET, WHITE, 0.6), 0.45)

# Signs are drawn in a square of 100.
SIGNS = {
    'puck': lambda s: s.oval(50, 40, 36, 15) | (s.box(14, 48, 86, 64) | s.oval(50, 64, 36, 15)) - s.oval(50, 46, 37, 15),
    'bubbles': lambda s: s.ring(40, 60, 25, 15) | s.ring(72, 30, 15, 8) | s.oval(78, 66, 8),
    'peaks': lambda s: s.area('6 80, 38 18, 56 52, 68 34, 94 80') - s.area('30 46, 38 30, 46 46, 38 41'),
    'bolt': lambda s: s.area('60 10, 22 56, 46 56, 38 90, 80 40, 54 40'),
    'tree': lambda s: s.area('50 10, 72 42, 62 42, 82 74, 56 74, 56 88, 44 88, 44 74, 18 74, 38 42, 28 42'),
    'cup': lambda s: (s.box(18, 38, 68, 84, 14) | s.ring(70, 58, 16, 8)
                      | s.line('34 14, 30 22 34 28', 6) | s.line('52 14, 48 22 52 28', 6)),
    'wheel': lambda s: s.ring(50, 50, 38, 24) | s.star(50, 50, 24, 8),
    'wing': lambda s: s.area('6 50, 94 16, 66 84, 50 62, 40 78, 36 58') - s.line('38 60, 88 21', 3),
    'ring': lambda s: s.ring(50, 50, 36, 12) - s.oval(84, 28, 15),
    'wave': lambda s: s.line('12 38, 30 18 50 38, 70 58 88 38', 11) | s.line('12 64, 30 44 50 64, 70 84 88 64', 11),
    'sun': lambda s: s.area(polar(50, 50, 28 if i % 2 else 42, i * 18) for i in range(20)) - s.ring(50, 50, 22, 17),
    'anchor': lambda s: (s.ring(50, 18, 10, 4) | s.line('50 26, 50 86', 8) | s.line('34 38, 66 38', 7)
                         | s.line('18 58, 24 86 50 86, 76 86 82 58', 8)),
    'fish': lambda s: (s.oval(42, 50, 34, 20) | s.area('66 50, 94 28, 94 72')) - s.oval(24, 45, 4),
    'crown': lambda s: s.area('18 70, 12 28, 34 48, 50 18, 66 48, 88 28, 82 70') | s.box(18, 74, 82, 83),
    'tower': lambda s: s.area('28 86, 33 40, 25 34, 25 16, 37 16, 37 25, 44 25, 44 16, 56 16, 56 25, 63 25, 63 16, '
                              '75 16, 75 34, 67 40, 72 86') - s.box(43, 62, 57, 99, 7),
    'star': lambda s: s.star(50, 53, 40, 17),
    'shield': lambda s: s.area('18 20, 50 12, 82 20, 84 70 50 90, 16 70 18 20') - s.line('35 50, 46 62, 66 36', 9),
}

# Name, sign, the ground (none is the bare board), the letters' colour, the sign's colour, and how much the letters lean.
BRANDS = [
    ('BLUELINE', 'puck', NAVY, WHITE, SKY, 0.18),
    ('FIZZBERG', 'bubbles', RED, WHITE, GOLD, 0.12),
    ('YetiMilk', 'peaks', None, BLUE, SKY, 0),
    ('VOLTMOOSE', 'bolt', GOLD, NIGHT, RED, 0.2),
    ('Pinewhistle', 'tree', None, PINE, GREEN, 0),
    ('Mugwump Joe', 'cup', None, BROWN, ORANGE, 0),
    ('GRIPWALRUS', 'wheel', None, NIGHT, RED, 0.2),
    ('Puffinjet', 'wing', BLUE, WHITE, GOLD, 0.15),
    ('DUNKLEBY', 'ring', None, PINK, ORANGE, 0),
    ('floe.fm 88', 'wave', VIOLET, WHITE, SKY, 0),
    ('TOASTY TOES', 'sun', None, RED, ORANGE, 0),
    ('Otterguard', 'shield', None, NAVY, GREEN, 0),
    ('SLAPSAUCE', 'bolt', None, RED, GOLD, 0.2),
    ('Tundrabus', 'wheel', PINE, WHITE, GOLD, 0.12),
    ('SNOWPOST', 'wing', None, BLUE, RED, 0.18),
    ('Brrrger Barn', 'sun', ORANGE, WHITE, NAVY, 0),
]


def brand(s, name, sign, ink, accent, lean=0, width=375):
    """Letters a name with its sign before it on a piece of the boards."""
    size = min(84, 40 * width * s.fine / s.text(name, 266, 70, 40).mask.any(axis=0).sum())
    words = s.text(name, 310, 48 + size * 0.34, size)
    s.fill(words.leaning(lean), ink)
    s.fill(SIGNS[sign](s).moved(s.x[0, words.mask.any(axis=0)][0] - 104, 0), accent)
