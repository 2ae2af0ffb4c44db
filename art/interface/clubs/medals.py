"""A medal for each achievement, named after it."""
from drawing import mix, polar, sprite
from palette import BLUE, GOLD, GREEN, ICE, NIGHT, ORANGE, RED, SKY, VIOLET, WHITE

PALE_GOLD = mix(GOLD, WHITE, 0.45)


def medal(name, colour):
    """Draws the function below on the enamel of a golden rosette."""
    def make(emblem):
        def draw(s):
            rosette = s.oval(50, 48.5, 41)
            for degrees in range(0, 360, 20):
                rosette |= s.oval(*polar(50, 48.5, 39, degrees), 6.5)
            s.inked(rosette, PALE_GOLD, ORANGE, outline=2.2, drop=2.5)
            s.inked(s.oval(50, 48.5, 34), mix(colour, WHITE, 0.15), mix(colour, NIGHT, 0.4), outline=1.8)
            emblem(s)
        return sprite(192, across=100, name=f'Sprites/Medals/{name}')(draw)
    return make


def gilded(s, shape):
    s.inked(shape, PALE_GOLD, GOLD, outline=2, drop=1.5)


def silvered(s, shape):
    s.inked(shape, WHITE, ICE, outline=2, drop=1.5)


@medal('win', BLUE)
def cup(s):
    bowl = s.area('50 27, 36 27, 35 52 47 55, 47 63, 40 65, 39 71, 50 71')
    gilded(s, (bowl | s.line('36 32, 25 31 29 41, 32 47 39 47', 3.4)).doubled())
    s.fill(s.star(50, 39, 7, 3.2), ORANGE)


@medal('hattrickhero', RED)
def top_hat(s):
    crown = s.area('35 26, 65 26, 62 60, 38 60').grown(1)
    silvered(s, crown | s.line('27 59, 50 70 73 59', 6.5) | s.box(38, 55, 62, 64))
    s.fill(crown & s.box(0, 52, 100, 58), NIGHT)
    s.fill(s.text('3', 50, 48.5, 25), RED)


@medal('promotion', GREEN)
def stripes(s):
    for y in (55, 41, 27):
        (gilded if y == 27 else silvered)(s, s.line(f'35 {y + 12}, 50 {y}, 65 {y + 12}', 7))


@medal('5star', ORANGE)
def star(s):
    silvered(s, s.star(50, 50, 27, 15).grown(1))
    s.fill(s.text('5', 50, 59.5, 26), RED)


@medal('fantasy', VIOLET)
def crown(s):
    points = s.area('50 66, 33 66, 28 38, 41 49, 50 30') | s.oval(28, 37, 3.6) | s.oval(50, 29, 4)
    gilded(s, points.doubled())
    s.fill(s.area('50 50, 55 57, 50 63, 45 57'), VIOLET)


@medal('world', SKY)
def globe(s):
    ball = s.oval(50, 48, 23)
    silvered(s, ball)
    meridian = s.oval(50, 48, 12, 24) - s.oval(50, 48, 9.4, 22)
    s.fill(ball & (meridian | s.box(48.8, 0, 51.2, 100) | s.box(0, 39, 100, 41.4) | s.box(0, 54.6, 100, 57)), BLUE)
