// Clothes in a team's two colours, with crest, name and number laid over rectangles of the pattern.
#define PRINTED
#define TEAM_COLOURS
#include Glossy
uniform sampler2D _MainTex, _OverlayTex, _CrestTex;
uniform vec4 _ColorSwapG = vec4(1.0), _ColorSwapR = vec4(1.0);
uniform vec4 _CrestRect = vec4(1.0), _NameRect = vec4(1.0), _NumberRect = vec4(1.0), _SleeveRect = vec4(1.0);
uniform float _HasCrest = 0.0;

// The wearer's place in the roster, if he has one. Of the overlay: a number's width and height, a name's height, the names' top.
uniform float _OverlayTile = -1.0;
uniform vec4 _OverlayGrid = vec4(0.0);

// Where a point lies in the print of its side (the crest in front, the number on back and sleeve), and where in the name.
VARYING vec2 inPrint, inName;

// The same two places on the overlay: in his name, and in his number.
VARYING vec4 inOverlay;

bool IsFront() { return uv.x < 0.5; }

#ifdef VERTEX
vec2 Within(vec4 rect) { return (uv - rect.xy) / rect.zw; }

void PlacePrints()
{
    inPrint = Within(IsFront() ? _CrestRect : uv.y < 0.5 ? _NumberRect : _SleeveRect);
    inName = Within(_NameRect);

    float tile = _OverlayTile + 0.5;
    vec2 nameTile = floor(vec2(mod(tile, 4.0), tile / 4.0)), numberTile = floor(vec2(mod(tile, 6.0), tile / 6.0));
    inOverlay.xy = (nameTile + inName) * vec2(0.25, _OverlayGrid.z) + vec2(0.0, _OverlayGrid.w);
    inOverlay.zw = (numberTile + inPrint) * _OverlayGrid.xy;

    const vec2 Nowhere = vec2(-1.0);
    bool hasLetters = tile > 0.0 && _OverlayGrid.x > 0.0;
    if (!hasLetters) inName = Nowhere;
    if (IsFront() ? _HasCrest == 0.0 : !hasLetters) inPrint = Nowhere;
}
#else
bool Inside(vec2 place) { return place == clamp(place, 0.0, 1.0); }

vec3 WithCrest(vec3 cloth, float shade)
{
    vec4 crest = texture(_CrestTex, inPrint, -0.5);
    return mix(cloth, crest.rgb * shade, IsFront() && Inside(inPrint) ? crest.a : 0.0);
}

// The overlay's alpha is the distance to the letters' edges. White letters get a dark edge, and black ones a white.
vec3 WithLetters(vec3 cloth, float shade)
{
    bool isName = Inside(inName), isNumber = !IsFront() && Inside(inPrint);
    vec4 acrossBoth = dFdx(inOverlay), downBoth = dFdy(inOverlay);
    vec2 across = isName ? acrossBoth.xy : acrossBoth.zw, down = isName ? downBoth.xy : downBoth.zw;
    vec4 ink = textureGrad(_OverlayTex, isName ? inOverlay.xy : inOverlay.zw, across * 0.7, down * 0.7);
    vec3 edge = mix(vec3(1.0), _ColorSwapG.rgb * 0.2 + vec3(0.02, 0.03, 0.09), ink.r);
    float depth = ink.a;
    float soft = clamp(fwidth(depth) * 0.6, 0.01, 0.24);
    vec3 letter = mix(edge, ink.rgb, smoothstep(0.5 - soft, 0.5 + soft, depth));
    return mix(cloth, letter * shade, isName || isNumber ? smoothstep(0.27 - soft, 0.27 + soft, depth) : 0.0);
}

void main()
{
    vec3 pattern = texture(_MainTex, uv).rgb;
    vec3 albedo = Recolour(pattern, _ColorSwapG.rgb, _ColorSwapR.rgb);
#ifndef MIRRORED
    albedo = WithLetters(WithCrest(albedo, pattern.b), pattern.b);
#endif
    Finish(Glossy(albedo), _MainColor.a);
}
#endif
