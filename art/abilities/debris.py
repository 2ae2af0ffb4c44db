"""The particles that only props throw: coins, feathers, little eggs and the sparks of fireworks."""
from drawing import Sheet, grey, mix
from palette import BLUE, GOLD, GREEN, ORANGE, RED, WHITE, rgb

CELLS = ((16, 16), (48, 16), (16, 48), (48, 48))


def coins(sheet):
    """Four moments of a spin."""
    for (x, y), width in zip(CELLS, (13, 10, 5, 11.5)):
        sheet.fill(sheet.oval(x, y, width + 1.5, 14.5), rgb('#A85A00'))
        sheet.fill(sheet.oval(x, y, width, 13), mix(GOLD, WHITE, 0.45), GOLD)
        sheet.fill(sheet.oval(x, y, width * 0.68, 9) - sheet.oval(x + 0.6, y + 1, width * 0.6, 8), ORANGE)


def feathers(sheet):
    for (x, y), colour in zip(CELLS, (RED, GOLD, BLUE, RED)):
        vane = sheet.area(f'{x - 9} {y + 10}, {x - 11} {y - 8} {x + 13} {y - 13}, {x + 9} {y + 9} {x - 9} {y + 10}')
        sheet.fill(vane, mix(colour, WHITE, 0.2), colour)
        sheet.fill(sheet.line(f'{x - 13} {y + 13}, {x - 3} {y} {x + 7} {y - 7}', 1.3), WHITE)


def sweets(sheet):
    for (x, y), colour in zip(CELLS, (rgb('#FF6FB0'), GOLD, GREEN, rgb('#A77BFF'))):
        egg = sheet.oval(x, y + 2, 10, 11) | sheet.oval(x, y, 9, 14)
        sheet.fill(egg, colour)
        sheet.fill(egg & sheet.line([(x - 12 + 4 * step, y + 2 + 2 * (-1) ** step) for step in range(7)], 3), WHITE)


def ember(sheet):
    """White, to be tinted."""
    sheet.fill(sheet.star(32, 32, 30, 11, points=4) | sheet.oval(32, 32, 14), grey(0.85))
    sheet.fill(sheet.oval(32, 32, 9), WHITE)


def build():
    for draw in (coins, feathers, sweets, ember):
        sheet = Sheet(512, across=64)
        draw(sheet)
        sheet.save(f'Textures/Effects/{draw.__name__}')
