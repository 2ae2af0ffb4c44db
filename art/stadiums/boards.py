"""The faces of each stadium's boards: sixteen pieces of 533 by 100, in two columns. The first is also on the gate."""
import numpy as np

from brands import BRANDS, SIGNS, brand
from drawing import Sheet, mix
from palette import ICE, NIGHT, STEEL, WHITE, rgb
from sheets import everything, grid, save_picture

LENGTH, PIECES = 533, 16
CREAM, GILT = rgb('#FFF1D0'), rgb('#FFCE50')


def planks(s, dice, colour, upright=False):
    s.fill(everything(s), mix(colour, NIGHT, 0.5))
    for start in np.arange(0, LENGTH, LENGTH / 13) if upright else (0, 33.3, 66.6):
        plank = s.box(start + 1, -1, start + LENGTH / 13 - 1, 101) if upright else s.box(1, start + 1, LENGTH - 1,
                                                                                         start + 32.3)
        tone = mix(colour, WHITE, dice.uniform(0, 0.16))
        s.fill(plank, tone, mix(tone, NIGHT, 0.1))


def barn(s, number, dice):
    """The town's shops have nailed their signs to honey-coloured planks."""
    shops = (('BLUELINE', 'puck', '#23408C'), ("Gus's Garage", 'wheel', '#B5382E'), ('Mugwump Joe', 'cup', '#5E3820'),
             ('Pinewhistle', 'tree', '#23664A'), ("Ida's Donuts", 'ring', '#C0486C'),
             ('Bait & Tackle', 'fish', '#2A6890'),
             ('YetiMilk', 'peaks', '#2A58B0'), ('Toasty Toes', 'sun', '#C05A18'))
    planks(s, dice, rgb('#D49A58'))
    if number % 3 == 2:
        for x in (60, 216, 372):
            s.fill(SIGNS['tree' if x != 216 else 'star'](s).moved(x, 0), rgb('#23664A') if x != 216 else rgb('#B5382E'))
        return
    name, sign, code = shops[number * 2 // 3 % len(shops)]
    ground, ink = (CREAM, rgb(code)) if number % 2 else (rgb(code), CREAM)
    s.fill(s.box(38, 8, 503, 98, 6), NIGHT, alpha=0.4)
    s.fill(s.box(34, 4, 499, 94, 6), ground)
    brand(s, name, sign, ink, ink, width=325)


def arena(s, number, dice):
    name, sign, ground, ink, accent, lean = BRANDS[number]
    s.fill(everything(s), mix(WHITE, ICE, 0.35))
    if ground:
        s.fill(s.box(20, 6, 513, 94, 12), mix(ground, WHITE, 0.08), mix(ground, NIGHT, 0.1))
    brand(s, name, sign, ink, accent, lean)
    s.fill(s.box(0, 0, 1.2, 100), STEEL)


def dome(s, number, dice):
    """Gold on violet."""
    s.fill(everything(s), rgb('#5A2CB0'), rgb('#22104E'))
    if number % 2:
        for x in range(5):
            s.fill(s.star(86 + x * 90, 53, 38 - 8 * abs(x - 2), 16 - 3.4 * abs(x - 2)), CREAM, GILT)
    else:
        name, sign = (('BLUELINE', 'puck'), ('GRAND FINAL', 'crown'), BRANDS[3][:2],
                      ('CROWN CUP', 'crown'))[number // 2 % 4]
        brand(s, name, sign, GILT, WHITE, 0.15)


def castle(s, number, dice):
    """Ashlar, hung with the arms of the knights."""
    s.fill(everything(s), rgb('#5E5660'))
    for row, top in enumerate((0, 33.3, 66.6)):
        for left in (np.arange(7 + row % 2) - row % 2 / 2) * LENGTH / 7:
            # Half of the outermost blocks lies on the next piece, whichever that is.
            inside, shade = 0 <= left < LENGTH * 6.2 / 7, dice.uniform()
            tone = mix(rgb('#C4B6AC'), rgb('#9A929C'), shade if inside else 0.5)
            s.fill(s.box(left + 1.5, top + 1.5, left + LENGTH / 7 - 1.5, top + 31.8, 5), tone, mix(tone, NIGHT, 0.14))
    field = rgb(('#B82838', '#28489C', '#1F7050', '#6A3494')[number % 4])
    if number % 2 == 0:
        cloth = s.area('50 6, 483 6, 463 48, 483 90, 50 90, 70 48')
        s.fill(cloth.grown(4), GILT)
        s.fill(cloth, field, mix(field, NIGHT, 0.25))
        words = ('BLUELINE', 'Ye Olde Slapshot', 'HUZZAH!', 'Mind the Dragon')[number // 2 % 4]
        s.fill(s.text(words, 266, 68, 62 if len(words) < 9 else 50), CREAM)
        return
    for x, sign in zip((40, 216, 392), dice.permutation(('crown', 'tower', 'star', 'bolt', 'sun'))):
        shield = s.area('6 4, 94 4, 98 72 50 97, 2 72 6 4').moved(x, 0)
        s.fill(shield.grown(3), GILT)
        s.fill(shield, field if x == 216 else CREAM)
        s.fill(SIGNS[sign](s).moved(x, -4) & shield.grown(-4), GILT if x == 216 else field)


def street(s, number, dice):
    """Sprayed concrete."""
    cans = [rgb(code) for code in ('#FF48B0', '#30E0F0', '#FFE030', '#80F040', '#FF8020', '#B070FF')]
    words = ('BLUELINE', 'DEKE!', 'Top Shelf', 'SNIPE', 'ice kings', 'BOOM', '3 on 3', 'NO REFS')[number % 8]
    s.fill(everything(s), rgb('#7C7E9A'), rgb('#585A78'))
    splash, upper, lower = (cans[i] for i in dice.permutation(len(cans))[:3])
    for x in np.linspace(90, 440, 7):
        s.fill(s.oval(x, dice.uniform(35, 65), dice.uniform(30, 52)), mix(splash, NIGHT, 0.3), blur=2)
    pitch = 62 if words.isupper() else 50
    left = 266 - len(words) * pitch / 2
    for place, letter in enumerate(words):
        if letter != ' ':
            shape = s.text(letter, left + (place + 0.5) * pitch, 76 + dice.uniform(-6, 6),
                           86).leaning(dice.uniform(-0.1, 0.3))
            s.inked(shape, mix(upper, WHITE, 0.4), lower, outline=5, drop=3)
    s.fill(s.star(dice.choice((36, 497)), dice.uniform(30, 70), 24, 7, 4), WHITE)
    s.fill(s.box(0, 0, 2, 100), NIGHT, alpha=0.6)


def harbour(s, number, dice):
    """Painted ship's planks with ropes and life rings."""
    planks(s, dice, rgb(('#2A78A8', '#E8ECE8')[number % 2]), upright=True)
    if number % 2 == 0:
        name, sign = (('BLUELINE', 'anchor'), ('COD & CO.', 'fish'), ('Puffinjet', 'wing'),
                      ('SALTY DOG', 'wave'))[number // 2 % 4]
        brand(s, name, sign, WHITE, GILT, width=340)
        return
    rope = s.line('0 12, 66 80 133 20, 266 110 400 20, 466 80 533 12', 7)
    s.fill(rope.grown(1.5), rgb('#6A4A28'))
    s.fill(rope, rgb('#D8B070'))
    for x in (133, 400):
        ring = s.ring(x, 50, 43, 21)
        s.inked(ring, rgb('#F04A28'), outline=2)
        s.fill(ring & (s.box(x - 10, 0, x + 10, 100) | s.box(0, 40, LENGTH, 60)), WHITE)


def build():
    for draw in (barn, arena, dome, castle, street, harbour):
        dice = np.random.default_rng(4)
        sheets = [Sheet(1024, 192, across=LENGTH, samples=2) for _ in range(PIECES)]
        for number, sheet in enumerate(sheets):
            draw(sheet, number, dice)
        save_picture(f'Stadiums/{draw.__name__}/boards', grid(sheets, 2)[..., :3])
