"""The cars of Neon Street, and the traffic that repeats there. It ends in a police chase round both roads."""
import numpy as np

import props
from building import Site
from paints import CHALK, IRON, glowing, paint
from palette import rgb
from puppet import Puppet, add_patch
from surfaces import Surface

ROAD, ROAD_WIDTH = 36.2, 7      # the middle of the north road, and its width
SECONDS, FARTHEST = 48, 100
WINDOWS = paint('#6C9CD8')

# Name: colour, metres a second, and its trips. A trip is the second at which it passes the goal, the end (+1 north)
# and the way (+1 east). The game sounds the siren as the police set out (content/stadiums/life/TrafficTemplate.cs).
CARS = {
    'Taxi': ('#FFC828', 12.5, ((5, 1, 1), (21, -1, -1), (37, -1, 1))),
    'Coupe': ('#E84878', 12.5, ((8, 1, -1), (24, -1, 1), (40, 1, 1))),
    'Estate': ('#48B8E8', 12.5, ((15, -1, 1), (31, -1, -1), (47, 1, -1))),
    'Saloon': ('#78D868', 12.5, ((2, -1, -1), (18, 1, 1), (34, 1, -1))),
    'Getaway': ('#9858F0', 22, ((28, 1, 1), (44, -1, -1))),
    'Police': ('#F4F4F8', 22, ((28.7, 1, 1), (44.7, -1, -1))),
}


def car(site, body):
    """Its nose points along z."""
    outline = np.array(((2.25, 0.3), (2.3, 0.75), (1.9, 0.98), (-1.9, 1.02), (-2.25, 0.85), (-2.2, 0.3)))
    site.patch([[(x, y, z) for x in (-0.95, 0.95)] for z, y in outline], body)
    for side in (-1, 1):
        site.patch([[(side * 0.95, y if upper else 0.29, z) for z, y in outline[::-side]] for upper in (True, False)],
                   body.shade(0.85))
        site.box((side * 0.62, 0.58, 2.27), (0.42, 0.22, 0.12), glowing('#FFF8D8'))
        site.box((side * 0.66, 0.64, -2.23), (0.42, 0.18, 0.12), glowing('#FF3030'))
        # Mostly hidden behind the boards, they need not be rounder.
        for z in (-1.4, 1.4):
            props.wheel(site, (side * 0.85, 0.42, z), 0.42, sides=8)
    site.box((0, 1, -0.3), (1.75, 0.6, 2.7), WINDOWS, taper=(0.85, 0.62))
    site.box((0, 1.6, -0.3), (1.55, 0.09, 1.75), body)
    for z in (-2.28, 2.33):
        site.box((0, 0.28, z), (2, 0.2, 0.16), CHALK)


def fan(surface, start, reach, spread, colour):
    """Light that lies on the road and fades with distance."""
    shares = ((1, 0), (0.35, 0.5), (0, 1))
    surface.join([[surface.corner((across * (0.7 + spread * share), 0.08, start + reach * share),
                                  colour=tuple(np.multiply(colour, light * (across == 0)))) for across in (-1, 0, 1)]
                  for share, light in shares])


def add_car(puppet, name, colour):
    site = Site(name)
    car(site, paint(colour))
    if name == 'Taxi':
        site.box((0, 1.69, -0.3), (0.3, 0.24, 0.8), glowing('#FFF0B0'))
    if name == 'Police':
        site.box((0, 0.32, 0), (1.94, 0.6, 1.9), IRON)
    body, lamps, halos, beams = (Surface() for _ in range(4))
    for patch in site.patches:
        add_patch(lamps if patch.glow else body, patch)
    for side in (-1, 1):
        halos.glow((side * 0.62, 0.7, 2.4), 0.8, rgb('#FFF0C8'))
        halos.glow((side * 0.66, 0.72, -2.3), 0.7, rgb('#FF3030'))
    fan(beams, 2.2, 9, 2.6, rgb('#C8B488'))
    puppet.bone(name, parent='Traffic')
    for material, surface in (('Lit', body), ('Plain', lamps), ('Glow', halos), ('Gleam', beams)):
        puppet.rigid(name, material, surface)


def add_beacon(puppet):
    halos, beams = Surface(), Surface()
    for way, colour in ((1, rgb('#FF2828')), (-1, rgb('#3060FF'))):
        halos.glow((0, 1.9, way * 0.7), 1.5, colour)
        fan(beams, 0, way * 9, 7, colour)
    puppet.bone('Beacon', parent='Police')
    puppet.rigid('Beacon', 'Glow', halos)
    puppet.rigid('Beacon', 'Gleam', beams)


def journey(speed, trips):
    """Where a car is and how it is turned. Between trips it waits far down the road, and changes roads under the ground."""
    def nearest(phase):
        return min((((phase * SECONDS - moment + SECONDS / 2) % SECONDS - SECONDS / 2, end, way)
                    for moment, end, way in trips),
                   key=lambda trip: abs(trip[0]))

    def place(phase):
        since, end, way = nearest(phase)
        gone = abs(since) * speed > FARTHEST - 10
        return way * np.clip(since * speed, -FARTHEST, FARTHEST), -30 * gone, end * ROAD - way * ROAD_WIDTH / 4

    return place, lambda phase: (0, 90 * nearest(phase)[2], 0)


def build():
    puppet = Puppet()
    puppet.bone('Traffic')
    places, turns = {}, {'Beacon': lambda phase: (0, phase * SECONDS * 540, 0)}
    for name, (colour, speed, trips) in CARS.items():
        add_car(puppet, name, colour)
        places[name], turns[name] = journey(speed, trips)
    add_beacon(puppet)
    puppet.clip('Traffic', SECONDS, turns, places)
    puppet.save('Stadiums/street/traffic')
