"""What all crests share: the three shapes of badge, and an eye."""
from drawing import mix, polar
from palette import NIGHT, WHITE

LINE = 2


def shield(s):
    return s.area('50 6, 32 14 13 14, 13 52, 15 80 50 93').doubled()


def roundel(s):
    return s.oval(50, 50, 42)


def hexagon(s):
    return s.area(polar(50, 50, 41, 60 * i) for i in range(6)).grown(3)


def badge(s, shape, field, border):
    s.fill(shape.grown(5), WHITE)
    s.inked(shape, border, mix(border, NIGHT, 0.2), outline=2.6)
    s.inked(shape.grown(-5.5), mix(field, WHITE, 0.08), mix(field, NIGHT, 0.35), outline=1.4)


def eye(s, x, y, radius, look=0.25):
    s.inked(s.oval(x, y, radius), WHITE, outline=1.1)
    s.fill(s.oval(x + radius * look, y + radius * 0.1, radius * 0.55), NIGHT)
    s.fill(s.oval(x + radius * (look + 0.2), y - radius * 0.15, radius * 0.2), WHITE)
