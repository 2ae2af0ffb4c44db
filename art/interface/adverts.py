"""The logos of the brands that have a spot, on a white plate like a piece of the boards."""
from brands import brand
from drawing import sprite
from palette import BLUE, GOLD, ICE, NIGHT, ORANGE, RED, SKY, WHITE

LOGOS = {
    'Fizzberg': ('FIZZBERG', 'bubbles', RED, GOLD, 0.12),
    'YetiMilk': ('YetiMilk', 'peaks', BLUE, SKY, 0),
    'Voltmoose': ('VOLTMOOSE', 'bolt', NIGHT, RED, 0.2),
    'ToastyToes': ('TOASTY TOES', 'sun', RED, ORANGE, 0),
}

for name, lettering in LOGOS.items():
    @sprite(768, 162, across=512, name=f'Sprites/Adverts/{name}', samples=2, finer=True)
    def logo(s):
        s.inked(s.box(4, 4, 508, 98, 22), WHITE, ICE, outline=3, drop=5)
        brand(s, *lettering, width=315)
