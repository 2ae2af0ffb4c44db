"""Poses over time. A movement is a function from a phase (0 to 1) to a pose; a clip gives it a name and a length."""
from typing import Callable, NamedTuple

import numpy as np
from scipy.interpolate import PchipInterpolator

from pose import PLACES, Pose

# Seconds by which loose parts trail behind the keys, so that not everything arrives at once.
TRAILING = dict(head=0.04, hand=0.025)


class Clip(NamedTuple):
    name: str
    seconds: float
    movement: Callable[[float], Pose]
    socket: object = None       # of art/characters/sockets.py: what the control `wield` takes up


def wave(phase, peak=0, times=1):
    """Swings between 1 and -1 so many times a cycle, and is 1 at the peak."""
    return np.cos(2 * np.pi * times * (phase - peak))


def cycle(rows):
    """A closed curve through {phase: numbers} that eases into its turning points and never overshoots them."""
    phases = [lap + phase for lap in (-1, 0, 1) for phase in rows]
    curve = PchipInterpolator(phases, np.array(list(rows.values()) * 3, float))
    return lambda phase: curve(phase % 1)


def once(name, keys):
    """A clip through {seconds: pose}, which ends at rest on its last key."""
    times, seconds = list(keys), max(keys)
    numbers = [pose.numbers for pose in keys.values()]
    curve = PchipInterpolator(times + [seconds + 1], numbers + numbers[-1:])
    return Clip(name, seconds, lambda phase: _trailing(lambda lag: curve(max(0, phase * seconds - lag * (1 - phase ** 4)))))


def loop(name, seconds, keys):
    """A clip through {seconds: pose} and back to its first key."""
    curve = cycle({time / seconds: pose.numbers for time, pose in keys.items()})
    return Clip(name, seconds, lambda phase: _trailing(lambda lag: curve(phase - lag / seconds)))


def breathing(pose, depth=1):
    """The movement of one who holds a pose."""
    def movement(phase):
        breath, late = wave(phase, 0.25) * depth, wave(phase, 0.35) * depth
        return pose.plus(hips=(0, 0.008 * breath), chest=-1.8 * late, head=-late, shrug=(2 * late, 2 * late),
                         fist=(0, 0.008 * late), hand=(0, 0.012 * late))
    return movement


def _trailing(numbers_earlier_by):
    numbers = numbers_earlier_by(0)
    for control, lag in TRAILING.items():
        numbers[PLACES[control]] = numbers_earlier_by(lag)[PLACES[control]]
    return Pose(numbers)
