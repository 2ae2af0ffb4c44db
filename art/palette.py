"""The colours of Blueline, shared by every art script. Values are sRGB."""


def rgb(code):
    """'#RRGGBB' as three floats from 0 to 1."""
    return tuple(int(code[i:i + 2], 16) / 255 for i in (1, 3, 5))


NIGHT = rgb('#0B1330')      # the dark of the stadium, text shadows
NAVY = rgb('#16265C')       # panels
BLUE = rgb('#1E6BFF')       # the blue line
SKY = rgb('#4CC9FF')
ICE = rgb('#D8ECFA')
WHITE = rgb('#FFFFFF')
STEEL = rgb('#8FA3C8')
RED = rgb('#F0303F')
ORANGE = rgb('#FF8A1E')
GOLD = rgb('#FFC72C')       # whatever asks to be pressed
GREEN = rgb('#2FD073')
VIOLET = rgb('#8A4DFF')
