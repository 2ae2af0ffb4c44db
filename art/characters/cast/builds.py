"""The cast's bodies and heads. They are bolder than the club players', and their heads larger, to be known from the stands."""
from looks import Build, Head

ATHLETE = Build(chest=1.05, waist=0.95, shoulders=1.05, head=1.2)
HERO = Build(chest=1.3, waist=0.9, shoulders=1.32, arms=1.2, legs=0.92, gloves=1.08, head=1.16, neck=1.3)
HULK = Build(chest=1.34, waist=1.22, belly=0.02, shoulders=1.42, arms=1.34, legs=1.1, gloves=1.2, head=1.24, neck=1.45)
BARREL = Build(chest=1.24, waist=1.42, belly=0.07, shoulders=1.28, arms=1.24, legs=1.14, gloves=1.14, head=1.22, neck=1.35)
PORTLY = Build(chest=1.08, waist=1.5, belly=0.1, shoulders=1.0, arms=1.04, legs=1.04, head=1.22, neck=1.3)
LANKY = Build(chest=0.84, waist=0.78, shoulders=0.84, arms=0.8, legs=0.8, gloves=0.92, head=1.2, neck=0.78)
NIMBLE = Build(chest=0.8, waist=0.72, shoulders=0.76, arms=0.76, legs=0.86, gloves=0.86, head=1.26, neck=0.68)
SPORTY = Build(chest=0.92, waist=0.82, shoulders=0.88, arms=0.86, legs=0.98, gloves=0.92, head=1.25, neck=0.78)
STURDY = Build(chest=1.0, waist=1.16, belly=0.03, shoulders=0.96, arms=1.0, legs=1.16, gloves=0.98, head=1.26, neck=0.92)

OVAL = Head(jaw=0.92, chin=0.3, chin_drop=0, cheeks=1.0, nose=0.5, nose_width=0.8, soft=True)
APPLE = Head(jaw=1.08, chin=0.6, chin_drop=-0.006, cheeks=1.22, nose=0.5, nose_width=1.0, soft=True)
PIXIE = Head(jaw=0.82, chin=0.1, chin_drop=0, chin_jut=0.004, cheeks=0.95, nose=0.5, nose_width=0.68, nose_tilt=0.002, soft=True)
STRONG = Head(jaw=1.06, chin=1.0, chin_drop=0.004, chin_jut=0.004, cheeks=0.9, nose=0.75, nose_width=0.85, corner=1, bridge=1,
              soft=True)
TAPERED = Head(jaw=0.82, chin=0.5, chin_drop=0.006, chin_jut=0.002, cheeks=1.08, nose=0.95, nose_width=0.75, bridge=1, soft=True)
SNUB = dict(nose=0.55, nose_width=1.05, nose_tilt=0.004, bridge=0, nostrils=1)    # a nose for any soft head
JOWLY = Head(jaw=1.25, chin=1.2, chin_drop=0.002, cheeks=1.42, nose=1.25, nose_width=1.5, brow=1.0)
LANTERN = Head(jaw=1.2, chin=1.7, chin_drop=0.026, chin_jut=0.024, cheeks=0.9, brow=1.1, nose=0.95)
