"""A sign for every super power: one bold thing in its own colours, which stands out from any button."""
import math

from drawing import mix, polar, sprite
from palette import BLUE, GOLD, GREEN, ICE, NAVY, NIGHT, ORANGE, RED, SKY, STEEL, VIOLET, WHITE, rgb

SIZE, LINE = 192, 2.2
WOOD, IRON, PINK, LEMON = rgb('#B9743A'), rgb('#56648A'), rgb('#FF6FB5'), rgb('#FFF08A')
RAINBOW = RED, ORANGE, GOLD, GREEN, SKY, VIOLET


def sign(draw):
    """Draws the sign, and saves it under the ability's name."""
    name = 'Sprites/Ability' + ''.join(word.title() for word in draw.__name__.split('_'))
    return sprite(SIZE, across=100, name=name, samples=3, finer=True)(draw)


def part(s, shape, colour):
    """Lit from above, with a dark line round it."""
    s.inked(shape, mix(colour, WHITE, 0.18), mix(colour, NIGHT, 0.18), outline=LINE)


def puck(s, x, y, radius):
    top = s.oval(x, y - radius * 0.25, radius, radius * 0.5)
    side = s.box(x - radius, y - radius * 0.25, x + radius, y + radius * 0.3) | s.oval(x, y + radius * 0.3, radius, radius * 0.5)
    s.inked(top | side, rgb('#2A3252'), outline=LINE)
    s.fill(top, STEEL, IRON)


def blast(s, x, y, radius, points=9, colours=(ORANGE, LEMON)):
    part(s, s.star(x, y, radius, radius * 0.62, points), colours[0])
    s.fill(s.star(x, y, radius * 0.66, radius * 0.42, points), colours[1])


def twinkle(s, x, y, radius, colour=LEMON):
    part(s, s.star(x, y, radius, radius * 0.38, 4), colour)


def heart(s, x, y, size):
    lobes = s.oval(x - size * 0.45, y - size * 0.3, size * 0.55) | s.oval(x + size * 0.45, y - size * 0.3, size * 0.55)
    return lobes | s.area([(x - size * 0.9, y), (x, y - size * 0.3), (x + size * 0.9, y), (x, y + size)])


def arc(x, y, radius, start, end):
    return [polar(x, y, radius, start + (end - start) * step / 30) for step in range(31)]


def turning_arrow(s, radius, start, end, width):
    onward = math.copysign(1, end - start)
    head = [polar(50, 50, radius - width * 1.15, end), polar(50, 50, radius + width * 1.15, end),
            polar(50, 50, radius, end + onward * 26)]
    return s.line(arc(50, 50, radius, start, end), width) | s.area(head)


def spiral(x, y, radius, turns):
    return [polar(x, y, radius * step / 120, step * 3 * turns) for step in range(121)]


def flame(s, path):
    tongue = s.area(path)
    part(s, tongue, ORANGE)
    s.fill(tongue.grown(-4), LEMON, GOLD)


def coin(s, x, y, radius):
    part(s, s.oval(x, y, radius), GOLD)
    s.fill(s.ring(x, y, radius * 0.76, radius * 0.66), ORANGE)
    s.fill(s.star(x, y, radius * 0.5, radius * 0.22), LEMON)


def dial(s, radius):
    part(s, s.oval(50, 50, radius), ICE)
    s.fill(s.line([(50, 50 - radius * 0.66), (50, 50), (50 + radius * 0.45, 50 + radius * 0.3)], 4.5), NAVY)
    s.fill(s.oval(50, 50, 4), RED)


@sign
def super_power_shot(s):
    blast(s, 50, 50, 44, 10, (RED, GOLD))
    part(s, s.area('58 14, 36 44, 48 44, 44 60, 66 34, 54 34'), SKY)
    puck(s, 50, 62, 20)


@sign
def howitzer(s):
    flame(s, '8 88, 14 60 24 44, 28 54, 40 26 62 18, 86 52, 70 76 46 76, 52 68, 30 82 8 88')
    puck(s, 67, 37, 23)


@sign
def rainbow_shot(s):
    bow = s.ring(74, 86, 66, 30) & s.box(0, 0, 72, 86)
    part(s, bow, WHITE)
    for stripe, colour in enumerate(RAINBOW):
        s.fill(bow & s.oval(74, 86, 66 - 6 * stripe), colour)
    part(s, s.oval(17, 83, 10, 8) | s.oval(30, 80, 11) | s.oval(43, 84, 9, 7), WHITE)
    puck(s, 72, 38, 21)


@sign
def rocket_skates(s):
    flame(s, '42 40, 24 36 7 42, 20 48, 5 58, 20 60, 10 72, 28 72 42 66')
    part(s, s.line('38 84, 82 84, 91 83 91 76', 5) | s.line('46 72, 46 83', 5) | s.line('78 72, 78 83', 5), ICE)
    boot = s.area('38 16, 62 16, 62 40 72 46, 90 50 89 72, 38 72')
    part(s, boot.grown(1), RED)
    s.fill(boot & (s.box(0, 0, 100, 23) | s.box(0, 66, 100, 80)), WHITE)
    s.fill(s.line('54 33, 62 31', 3) | s.line('57 42, 65 38', 3) | s.line('63 50, 70 45', 3), WHITE)


@sign
def shinobi_skills(s):
    part(s, s.area('72 34, 84 18 94 22, 86 36 76 40, 92 42 93 56, 80 54 72 40'), RED)
    hood = s.oval(44, 52, 35, 37)
    part(s, hood, rgb('#4B3F96'))
    s.fill(hood & s.box(0, 29, 100, 38), RED)
    part(s, s.box(19, 45, 69, 63, 9), rgb('#FFD2A6'))
    s.fill(s.area('26 49, 40 54, 36 60 28 57') | s.area('62 49, 48 54, 52 60 60 57'), NIGHT)


@sign
def healing_wave(s):
    for start in (50, 230):
        part(s, s.line(arc(50, 50, 41, start, start + 80), 5), SKY)
    part(s, s.box(38, 17, 62, 83, 6) | s.box(17, 38, 83, 62, 6), GREEN)
    s.fill(heart(s, 50, 49, 11), WHITE)


@sign
def travel_through_time(s):
    glass = s.area('28 16, 72 16, 74 38 54 50, 74 62 72 84, 28 84, 26 62 46 50, 26 38 28 16')
    part(s, glass, SKY)
    s.fill(glass & (s.box(0, 32, 100, 50) | s.area('20 86, 50 64, 80 86') | s.box(48.5, 48, 51.5, 70)), GOLD)
    part(s, s.box(20, 9, 80, 18, 4) | s.box(20, 82, 80, 91, 4), VIOLET)


@sign
def zimbus_3000(s):
    part(s, s.line('42 58, 86 12', 6), WOOD)
    part(s, s.area('38 50, 52 63, 44 82 28 92, 26 82, 18 85, 18 77, 8 74, 18 56 38 50'), GOLD)
    part(s, s.line('36 51, 50 64', 6), RED)
    twinkle(s, 74, 62, 13, SKY)
    twinkle(s, 30, 26, 11, SKY)


@sign
def a_really_big_stick(s):
    blast(s, 68, 68, 27, 8)
    club = s.area('10 20, 18 10, 44 26 66 28, 90 40 80 62, 64 80 46 62, 34 38 10 20').grown(1)
    for x, y, degrees in ((62, 28, 10), (81, 48, 80), (46, 60, 230)):
        part(s, s.area([polar(x, y, 6, degrees - 90), polar(x, y, 11, degrees), polar(x, y, 6, degrees + 90)]), WHITE)
    part(s, club, WOOD)
    s.fill(s.line('52 40, 62 42 68 50', 2.5) | s.line('52 52, 58 58', 2.5), mix(WOOD, NIGHT, 0.5))
    s.fill(club & (s.line('14 32, 30 12', 4) | s.line('21 36, 36 17', 3)), ICE)


@sign
def terrifying_roar(s):
    part(s, s.star(50, 50, 45, 36, 14), WHITE)
    part(s, s.oval(50, 54, 28, 29), SKY)
    mouth = s.box(32, 50, 68, 79, 13)
    s.fill(mouth, NIGHT)
    s.fill(mouth & s.oval(50, 80, 12, 10), RED)
    s.fill(mouth & s.area('35 48, 46 48, 41 64').doubled(), WHITE)
    s.fill(s.area('30 33, 46 41, 40 47 33 43').doubled(), NIGHT)


@sign
def roll_out_the_long_nines(s):
    blast(s, 75, 27, 20, 7)
    part(s, s.area('20 52, 58 28, 68 44, 34 74') | s.oval(27, 63, 14) | s.oval(12, 73, 4), IRON)
    part(s, s.line('57 25, 70 46', 6), GOLD)
    part(s, s.oval(42, 73, 18), WOOD)
    s.fill(s.oval(42, 73, 12) - s.line('30 73, 54 73', 4) - s.line('42 61, 42 85', 4), NIGHT)
    s.fill(s.oval(42, 73, 4.5), GOLD)


@sign
def mighty_shout(s):
    for radius in (20, 32):
        part(s, s.line(arc(57, 46, radius, 48, 132), 5), SKY)
    part(s, s.line('26 58, 31 80', 10), RED)
    horn = s.area('14 38, 40 34 60 16, 60 76, 40 58 14 54')
    part(s, horn | s.box(8, 36, 22, 56, 5), GOLD)
    s.fill(horn & s.box(24, 0, 31, 100), RED)
    part(s, s.oval(60, 46, 7, 31), ORANGE)


@sign
def tis_but_a_flesh_wound(s):
    part(s, s.area('46 26, 46 4 66 7, 90 10 90 42, 76 24 58 30'), RED)
    part(s, s.oval(46, 50, 29) | s.area('17 50, 75 50, 78 84, 46 92, 14 84'), mix(STEEL, WHITE, 0.4))
    s.fill(s.box(22, 46, 70, 55, 4), NIGHT)
    for x in (30, 40, 52, 62):
        s.fill(s.line(f'{x} 66, {x} 78', 3.5), NIGHT)
    part(s, s.line('46 23, 46 40', 4), GOLD)


@sign
def the_big_hit(s):
    blast(s, 62, 46, 34, 9)
    part(s, s.box(8, 44, 30, 72, 4), WHITE)
    part(s, s.box(24, 32, 78, 78, 20), RED)
    part(s, s.line('38 38, 44 28 58 31', 14), RED)
    s.fill(s.line('69 46, 73 54 69 64', 3.5), WHITE, alpha=0.7)


@sign
def bulldozer_charge(s):
    part(s, s.area('34 44, 4 42 12 10, 18 28 38 29').doubled(), WHITE)
    part(s, s.area('30 26, 50 20 70 26, 80 44 68 70, 32 70, 20 44 30 26'), rgb('#A5452B'))
    part(s, s.box(29, 58, 71, 81, 11), rgb('#F5B49A'))
    part(s, s.line(arc(50, 80, 9, 60, 300), 3), GOLD)
    s.fill(s.oval(41, 68, 3.5).doubled(), NIGHT)
    s.inked(s.area('32 40, 45 48, 40 53 34 49').doubled(), LEMON, outline=1.5)


@sign
def to_infinity(s):
    band = (s.oval(50, 50, 45, 14) - s.oval(50, 48, 35, 7)).turned(-22)
    part(s, band, GOLD)
    planet = s.oval(50, 50, 29)
    part(s, planet, VIOLET)
    s.fill(planet & (s.box(0, 30, 100, 35) | s.box(0, 41, 100, 44)).turned(-22), PINK)
    front = s.box(0, 50, 100, 100).turned(-22)
    s.fill(band.grown(LINE) & front, NIGHT)
    s.fill(band & front.grown(1), GOLD)
    twinkle(s, 18, 20, 11)
    twinkle(s, 82, 80, 9)


@sign
def three_sixty_spin_dodge(s):
    for start, colour in ((-70, PINK), (110, SKY)):
        part(s, turning_arrow(s, 33, start, start + 125, 10), colour)
    part(s, s.star(50, 51, 19, 9).grown(1), GOLD)


@sign
def ala_shazam(s):
    hat = s.area('26 44, 70 44, 66 90, 30 90')
    part(s, hat, rgb('#40337F'))
    s.fill(hat & s.box(0, 57, 100, 67), RED)
    part(s, s.oval(48, 46, 37, 9), rgb('#40337F'))
    s.fill(s.oval(48, 45, 20, 4), NIGHT)
    twinkle(s, 48, 22, 16)
    twinkle(s, 22, 22, 9, SKY)
    twinkle(s, 76, 20, 11, PINK)


@sign
def back_to_the_face_off(s):
    part(s, turning_arrow(s, 35, 225, -55, 9), GREEN)
    dial(s, 22)


@sign
def master_manipulator(s):
    part(s, s.oval(47, 53, 37), VIOLET)
    s.fill(s.line(spiral(47, 53, 32, 2.6), 5.5), WHITE)
    part(s, heart(s, 76, 24, 16), PINK)


@sign
def festival_fireworks(s):
    for x, y, colour in ((24, 24, PINK), (78, 72, SKY)):
        blast(s, x, y, 16, 8, (colour, WHITE))
    flame(s, '30 58, 42 70, 30 86 8 92, 14 70 30 58')
    body = s.box(39, 28, 61, 72, 2).turned(45)
    part(s, body, WHITE)
    s.fill(body & (s.box(0, 37, 100, 45) | s.box(0, 55, 100, 63)).turned(70), RED)
    part(s, s.area('33 30, 50 2, 67 30').turned(45), BLUE)


@sign
def happy_easter(s):
    egg = s.oval(50, 58, 32, 33) & s.box(0, 58, 100, 100) | s.oval(50, 58, 32, 49) & s.box(0, 0, 100, 58)
    part(s, egg, PINK)
    s.fill(egg & s.line([(10 + 10 * step, 48 + 10 * (step % 2)) for step in range(9)], 10), LEMON)
    s.fill(egg & s.line('10 72, 50 86 90 72', 7), SKY)
    s.fill(s.oval(39, 31, 4.5).doubled() | s.oval(50, 20, 3.5), WHITE)


@sign
def jail_time(s):
    for x in (22, 40, 60, 78):
        part(s, s.box(x - 3, 14, x + 3, 86), STEEL)
    part(s, s.box(12, 10, 88, 21, 4) | s.box(12, 79, 88, 90, 4), IRON)
    badge = s.star(50, 50, 22, 12, 6)
    for point in range(6):
        badge |= s.oval(*polar(50, 50, 22, 60 * point), 3.5)
    part(s, badge, GOLD)
    s.fill(s.ring(50, 50, 8, 5.5), ORANGE)


@sign
def my_little_friend(s):
    for x, y, radius in ((68, 22, 15), (66, 76, 17), (72, 49, 20)):
        part(s, s.line(f'{x - radius - 8} {y}, {y % 9 + 10} {y}', 6), ORANGE if y == 49 else GOLD)
        puck(s, x, y, radius)


@sign
def pretty_polly_strikes_again(s):
    part(s, s.area('40 24, 22 22 14 8, 36 6 48 18') | s.area('30 34, 14 36 7 26, 24 20 38 26'), GOLD)
    body = s.oval(46, 40, 25) | s.area('22 40, 16 66 18 90, 58 90, 66 70 62 50')
    part(s, body, RED)
    s.fill(body & s.oval(22, 92, 26, 25), GOLD)
    s.fill(body & s.oval(18, 96, 22, 21), BLUE)
    s.fill(s.oval(55, 38, 12, 13), WHITE)
    part(s, s.area('62 50, 78 54, 70 66 60 60'), IRON)
    part(s, s.area('64 28, 96 30 85 66, 78 50 62 50'), GOLD)
    s.fill(s.oval(53, 36, 4.5), NIGHT)


@sign
def raise_the_chain(s):
    for y in (22, 78):
        part(s, (s.box(34, y - 24, 66, y + 24, 16) - s.box(43, y - 15, 57, y + 15, 7)).turned(45), mix(STEEL, WHITE, 0.4))
    part(s, s.line('50 33, 50 67', 9).turned(45), GOLD)
    twinkle(s, 22, 22, 13)
    twinkle(s, 78, 78, 11)


@sign
def shield_wall(s):
    for x, y, degrees, colour in ((-20, -5, -10, BLUE), (20, -5, 10, GOLD), (0, 3, 0, RED)):
        def put(shape):
            return shape.turned(degrees).moved(x, y)

        whole = s.area('50 16, 62 23 72 22, 74 62 50 86').doubled()
        face = whole.grown(-4.5)
        part(s, put(whole), STEEL)
        s.inked(put(face), colour, mix(colour, NIGHT, 0.25), outline=1)
        s.fill(put(face & s.area('0 74, 50 34, 100 74, 100 92, 50 52, 0 92')), WHITE)


@sign
def riches_beyond_compare(s):
    for x, count in ((26, 4), (52, 7), (76, 3)):
        for level in range(count):
            part(s, s.box(x - 15 + level % 2 * 2, 80 - 10 * level, x + 14 + level % 2 * 2, 88 - 10 * level, 3.5), GOLD)
    coin(s, 50, 69, 21)
    twinkle(s, 82, 30, 12, WHITE)
    twinkle(s, 18, 28, 9, WHITE)
