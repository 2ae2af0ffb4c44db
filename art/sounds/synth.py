"""
The few tools from which every sound is made. A sound is a numpy array of samples; in stereo it has two rows, left and right.
"""
import numpy as np
from scipy import signal

RATE = 44100


def clock(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def line(seconds, *points):
    """Straight pieces through (time, value) points."""
    return np.interp(clock(seconds), *zip(*points))


def decay(seconds, half_life, attack=0.0005):
    t = clock(seconds)
    return np.minimum(t / attack, 1) * 0.5 ** (t / half_life)


def band(sound, low, high, order=2):
    return signal.sosfilt(signal.butter(order, (low, high), 'bandpass', fs=RATE, output='sos'), sound)


def unit(sound):
    return sound / np.abs(sound).max()


def noise(rng, seconds, low, high):
    return unit(band(rng.standard_normal(int(seconds * RATE)), low, high))


def wander(rng, seconds, per_second):
    """A smooth random line of about unit size."""
    knots = rng.standard_normal(int(seconds * per_second) + 2)
    position = clock(seconds) * per_second
    index = position.astype(int)
    blend = 0.5 - 0.5 * np.cos(np.pi * (position - index))
    return knots[index] * (1 - blend) + knots[index + 1] * blend


def tone(pitch, partials=(1,)):
    """A tone that follows a pitch line, with the given strengths of its harmonics."""
    phase = 2 * np.pi * np.cumsum(pitch) / RATE
    return sum(strength * np.sin(n * phase) for n, strength in enumerate(partials, 1) if strength and n * pitch.max() < RATE / 2)


def ring(rng, seconds, modes, spread=0.05):
    """A struck thing: (frequency, strength, half-life) for each way in which it swings."""
    t = clock(seconds)
    return sum(strength * np.sin(2 * np.pi * pitch * (1 + spread * rng.uniform(-1, 1)) * t) * decay(seconds, half_life)
               for pitch, strength, half_life in modes)


def burst(rng, seconds, low, high, half_life):
    return noise(rng, seconds, low, high) * decay(seconds, half_life)


def thump(seconds, start, end, half_life):
    """A low blow whose pitch drops as it lands."""
    return tone(end + (start - end) * decay(seconds, half_life / 2, 1e-6)) * decay(seconds, half_life, 0.002)


def mix(seconds, *placed):
    """Lays (start, sound) pairs over each other."""
    out = np.zeros(int(seconds * RATE))
    for start, sound in placed:
        at = int(start * RATE)
        piece = sound[:max(0, len(out) - at)]
        out[at:at + len(piece)] += piece
    return out


def drive(sound, amount):
    """Rounds the peaks off, which gives a hit body."""
    return np.tanh(unit(sound) * amount)


def stadium(sound, wet, seconds=1.6, side=1):
    """The arena's answer: highs die first, and the far boards throw a slap back. The length stays."""
    rng = np.random.default_rng(side)
    tail = sum(strength * burst(rng, seconds, low, high, seconds / speed)
               for low, high, speed, strength in ((90, 600, 8, 0.5), (600, 2500, 10, 0.9), (2500, 8000, 17, 0.9)))
    tail *= line(seconds, (0.015, 0), (0.04, 1)) * (1 + 2 * np.exp(-((clock(seconds) - 0.11) / 0.006) ** 2))
    return sound + wet * signal.fftconvolve(sound, tail / np.sqrt(np.sum(tail ** 2)))[:len(sound)]


def hall(sound, wet, seconds=1.6):
    """The same in stereo: the walls to the left answer in their own way."""
    return np.stack([stadium(sound, wet, seconds, side) for side in (1, 2)])


def apart(left, right, shared=0.3):
    """Two sounds on two sides. Neither ear misses the other one altogether."""
    return np.stack([left + shared * right, right + shared * left]) / np.hypot(1, shared)


def panned(sound, pan):
    """From -1 (left) to 1 (right), equally loud everywhere."""
    return np.sqrt([[1 - pan], [1 + pan]]) * sound


def looped(sound, overlap):
    """Fades the end into the beginning, so that it can repeat without a seam."""
    count = int(overlap * RATE)
    turn = np.linspace(0, np.pi / 2, count)
    return np.concatenate([sound[:count] * np.sin(turn) + sound[-count:] * np.cos(turn), sound[count:-count]])
