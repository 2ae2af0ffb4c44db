"""The club players, and what all looks are made of: a look is a build, a head, an expression and colours."""
from dataclasses import dataclass

from palette import rgb


@dataclass(frozen=True)
class Build:
    """Factors on the all-rounder's measures; `belly` is in metres."""
    chest: float = 1
    waist: float = 1
    belly: float = 0
    shoulders: float = 1
    arms: float = 1
    legs: float = 1
    gloves: float = 1
    head: float = 1
    neck: float = 1
    goalie: bool = False


@dataclass(frozen=True)
class Head:
    """Factors on an even face; `chin_drop`, `chin_jut`, `nose_tilt` and `nose_hook` are in metres."""
    jaw: float = 1
    chin: float = 1
    chin_drop: float = 0
    chin_jut: float = 0
    cheeks: float = 1
    brow: float = 1
    nose: float = 1
    nose_width: float = 1
    nose_tilt: float = 0
    nose_hook: float = 0
    soft: bool = False        # round all over, without a ridge of the brow; the following are for such heads alone
    corner: float = 0         # how far the jaw has one
    bridge: float = 0         # how far the nose has one: 0 is a button
    nostrils: float = 0


@dataclass(frozen=True)
class Expression:
    eyes: float = 1           # size
    lids: float = 0.15        # 0 wide open, 0.5 half shut
    squint: float = 0         # how far the cheeks push the lower lids up
    frown: float = 0.3        # 1 fierce, below 0 wondering
    cocked: float = 0         # how far the left brow is raised
    brows: float = 1          # thickness
    mouth: float = 1          # width
    smile: float = 1
    open: float = 0           # 0 shut, 1 a laugh
    smirk: float = 0          # how far the left corner is pulled up
    clenched: bool = False
    aside: float = 0          # how far only the left half opens
    bow: float = 0            # how full and curved the lips are
    tongue: bool = False      # its tip shows in the left corner


@dataclass(frozen=True)
class Look:
    build: Build
    head: Head
    expression: Expression
    skin: tuple
    hair_colour: tuple
    iris: tuple
    hair: str = 'short'       # a style of hair.py, or None
    beard: tuple = ()         # styles of hair.py
    marks: tuple = ()         # marks of faces.py, or functions like them
    top_marks: tuple = ()     # functions that paint over eyes and mouth
    lipstick: tuple = None
    visor: bool = False


ALLROUNDER = Build()
BRUISER = Build(chest=1.24, waist=1.34, belly=0.05, shoulders=1.3, arms=1.24, legs=1.14, gloves=1.14, head=1.0, neck=1.3)
TRICKSTER = Build(chest=0.88, waist=0.85, shoulders=0.86, arms=0.84, legs=0.87, gloves=0.94, head=1.02, neck=0.78)
GOALIE = Build(chest=1.13, waist=1.22, belly=0.015, shoulders=1.12, arms=1.17, legs=1.08, gloves=1.0, goalie=True)

SQUARE = Head(jaw=1.06, chin=1.3, chin_drop=0.008, chin_jut=0.008)
ROUND = Head(jaw=1.03, chin_drop=-0.008, cheeks=1.22, nose=0.9, nose_width=1.35, nose_tilt=0.003, brow=0.9)
LONG = Head(jaw=0.88, chin=0.6, chin_drop=0.018, chin_jut=0.01, cheeks=0.85, nose=1.35, nose_width=0.9, nose_tilt=-0.006,
            nose_hook=0.008)
ANVIL = Head(jaw=1.24, chin=1.9, chin_drop=0.014, chin_jut=0.02, brow=1.25, nose=0.95, nose_width=1.4, nose_hook=0.005)
HEART = Head(jaw=0.84, chin=0.35, chin_drop=-0.012, chin_jut=-0.004, cheeks=1.05, brow=0.7, nose=0.7, nose_width=0.75,
             nose_tilt=0.005)

CONFIDENT = Expression(squint=0.25, frown=0.45, smirk=0.5, open=0.42, mouth=1.05)
CALM = Expression(lids=0.27, frown=0.2, smile=0.7, mouth=0.9, brows=1.15)
BEAMING = Expression(eyes=1.05, lids=0.05, squint=0.4, frown=-0.15, open=1, mouth=1.1, smile=1.1)
SLY = Expression(lids=0.36, frown=0.5, cocked=1, smirk=1, smile=0.7, mouth=0.9)
FIERCE = Expression(eyes=0.88, lids=0.2, squint=0.5, frown=1, brows=1.45, open=0.75, smile=0.35, mouth=1.2, smirk=0.3,
                    clenched=True)
JOLLY = Expression(eyes=0.88, lids=0.08, squint=0.7, frown=0, brows=1.4, open=0.8, mouth=1.1)
KEEN = Expression(eyes=1.15, lids=0.14, frown=0.45, brows=0.7, open=0.5, mouth=0.82, smile=0.9)
CHEEKY = Expression(eyes=1.15, lids=0.1, frown=0.2, cocked=0.6, brows=0.7, smirk=0.7, mouth=0.75)
FOCUSED = Expression(lids=0.2, frown=0.8, brows=1.2, smile=0.4, mouth=0.85)

FAIR, ROSY, OLIVE, TAN, BROWN, DEEP = map(rgb, ('#FBCBA8', '#F5B495', '#E3AE7E', '#CB8D5C', '#A2643E', '#7C4A30'))
BLACK, COFFEE, CHESTNUT, GINGER, BLOND, GREY = map(rgb, ('#26202A', '#472C1F', '#7A4322', '#D8611E', '#EDBD52', '#C9CCD4'))
BLUE, GREEN, HAZEL, DARK = map(rgb, ('#2F8BE0', '#35A066', '#9A6A26', '#5A3018'))

LOOKS = {
    'allrounder_1': Look(ALLROUNDER, SQUARE, CONFIDENT, FAIR, CHESTNUT, BLUE, marks=('stubble',), visor=True),
    'allrounder_2': Look(ALLROUNDER, ROUND, BEAMING, DEEP, BLACK, DARK, beard=('goatee',)),
    'allrounder_3': Look(ALLROUNDER, LONG, CALM, ROSY, BLOND, GREEN, hair='mane', beard=('moustache',)),
    'allrounder_4': Look(ALLROUNDER, HEART, KEEN, TAN, COFFEE, HAZEL, hair='ponytail', marks=('lashes', 'lips'), visor=True),
    'bruiser_1': Look(BRUISER, ROUND, JOLLY, ROSY, GINGER, GREEN, hair='mane', beard=('bushy', 'moustache'), marks=('gap',)),
    'bruiser_2': Look(BRUISER, ANVIL, FIERCE, OLIVE, BLACK, DARK, marks=('stubble', 'plaster', 'gap')),
    'bruiser_3': Look(BRUISER, ANVIL, CONFIDENT, BROWN, BLACK, HAZEL, beard=('trimmed',), visor=True),
    'bruiser_4': Look(BRUISER, SQUARE, FOCUSED, FAIR, GREY, BLUE, beard=('horseshoe',), marks=('stubble', 'scar')),
    'trickster_1': Look(TRICKSTER, LONG, SLY, OLIVE, BLACK, DARK, hair='mane', beard=('tuft',)),
    'trickster_2': Look(TRICKSTER, HEART, CHEEKY, FAIR, GINGER, GREEN, hair='braids', marks=('lashes', 'lips', 'freckles')),
    'trickster_3': Look(TRICKSTER, Head(jaw=0.92, chin=0.7, nose_width=1.2), CONFIDENT, BROWN, COFFEE, DARK, hair='locks',
                        visor=True),
    'trickster_4': Look(TRICKSTER, HEART, BEAMING, ROSY, BLOND, BLUE, hair='mane', marks=('freckles', 'warpaint')),
    'goalie_1': Look(GOALIE, SQUARE, FOCUSED, FAIR, COFFEE, BLUE, marks=('stubble',)),
    'goalie_2': Look(GOALIE, ROUND, CONFIDENT, BROWN, BLACK, DARK, hair='locks'),
    'goalie_3': Look(GOALIE, HEART, KEEN, OLIVE, BLOND, GREEN, hair='ponytail', marks=('lashes', 'lips')),
    'goalie_4': Look(GOALIE, LONG, SLY, TAN, CHESTNUT, HAZEL, hair='mane', beard=('moustache',), marks=('warpaint',)),
}
