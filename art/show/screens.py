"""The advert screens' sheet: four adverts, then the sixty frames of a clip that rouses the crowd, eight to a row."""
import numpy as np

from drawing import Shape, Sheet, mix, polar
from palette import BLUE, GOLD, GREEN, NAVY, NIGHT, ORANGE, RED, SKY, VIOLET, WHITE
from sheets import everything, pixels, save


def frame(top, bottom):
    s = Sheet(256, 144, across=160, samples=2)
    s.fill(everything(s), top, bottom)
    return s


def rays(s, colour, turn=0):
    s.fill(Shape(s, (np.degrees(np.arctan2(s.y - 45, s.x - 80)) + turn) % 30 < 15), colour, alpha=0.3)


def advert(name, slogan, ground, accent, sign):
    s = frame(mix(ground, WHITE, 0.1), mix(ground, NIGHT, 0.35))
    rays(s, mix(ground, WHITE, 0.3))
    s.inked(sign(s), accent, outline=1.2, drop=1)
    s.inked(s.text(name, 80, 66, 26).leaning(0.12), WHITE, outline=1.4, drop=1.4)
    s.fill(s.text(slogan, 80, 82, 12), accent)
    return s


def puck_flies_in(share):
    s = frame(NIGHT, NAVY)
    x = -20 + 100 * share ** 0.6
    for y, length in ((38, 60), (45, 100), (52, 70)):
        s.fill(s.line([(x - length, y), (x, y)], 3), SKY, blur=0.8)
    size = 8 + 22 * share ** 3
    puck = s.oval(x, 45 + size * 0.2, size, size * 0.45) | s.box(x - size, 45 - size * 0.2, x + size, 45 + size * 0.2)
    s.fill(puck.grown(1.2), WHITE, blur=1)
    s.fill(puck, NIGHT)
    s.fill(s.oval(x, 45 - size * 0.2, size, size * 0.45), mix(NAVY, WHITE, 0.3))
    return s


def shout(words, ground, size, age):
    """Words that jump at the viewer and settle, before turning rays."""
    s = frame(ground, mix(ground, NIGHT, 0.5))
    rays(s, GOLD if ground != BLUE else SKY, age * 6)
    size *= 1 + 0.45 * np.exp(-age) + 0.03 * np.sin(age * 1.6)
    s.inked(s.text(words, 80, 45 + size * 0.35, size).leaning(0.18), WHITE, GOLD if ground != BLUE else SKY, outline=1.6, drop=2)
    if age == 0:
        s.fill(everything(s), WHITE, alpha=0.45)
    return s


def noise_meter(share):
    s = frame(NIGHT, NAVY)
    s.fill(s.text('LOUDER!', 80, 26, 24 + 3 * share).leaning(0.18), WHITE, GOLD)
    for bar in range(12):
        colour = GREEN if bar < 6 else GOLD if bar < 9 else RED
        s.fill(s.box(9 + bar * 12, 72 - bar * 3.4, 19 + bar * 12, 84, 1.5), colour, alpha=1 if bar < share * 12 else 0.16)
    return s


FRAMES = [
    advert('FIZZBERG', 'ICE COLD. EVERY SHIFT.', RED, GOLD,
           lambda s: s.ring(74, 28, 12, 7) | s.ring(92, 15, 7, 3.5) | s.oval(95, 32, 4)),
    advert('Puffinjet', 'FLY TO THE FINALS', BLUE, GOLD, lambda s: s.area('54 24, 106 6, 90 40, 80 30, 74 38, 72 28')),
    advert('floe.fm 88', 'ALL HITS. ALL NIGHT.', VIOLET, SKY, lambda s: s.line('54 24, 66 4 80 24, 94 44 106 24', 7)),
    advert('Brrrger Barn', 'TWO FOR ONE TONIGHT', ORANGE, WHITE,
           lambda s: s.area(polar(80, 24, 12 if i % 2 else 18, i * 18) for i in range(20)) - s.ring(80, 24, 9, 7)),
    *(puck_flies_in((age + 1) / 8) for age in range(8)),
    *(shout(words, ground, 46, age)
      for words, ground in (('MAKE', RED), ('SOME', VIOLET), ('NOISE!', ORANGE)) for age in range(7)),
    *(noise_meter((age + 1) / 16) for age in range(18)),
    *(shout('BLUELINE', BLUE, 33, age) for age in range(13)),
]
save('screens', np.vstack([np.hstack([pixels(s)[..., :3] for s in FRAMES[row:row + 8]]) for row in range(0, 64, 8)]))
