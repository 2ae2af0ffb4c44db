// Clothes in a team's two colours, with crest, name and number laid over rectangles of the pattern.
#define PRINTED
#include Glossy
uniform sampler2D _MainTex, _OverlayTex, _CrestTex;
uniform vec4 _ColorSwapG = vec4(1.0), _ColorSwapR = vec4(1.0), _Ink, _InkEdge;
uniform vec4 _CrestRect = vec4(1.0), _NameRect = vec4(1.0), _NumberRect = vec4(1.0), _SleeveRect = vec4(1.0);

// Where a point lies in the print of its side (the crest in front, the number on back and sleeve), and where in the name.
VARYING vec2 inPrint, inName;

bool IsFront() { return uv.x < 0.5; }

#ifdef VERTEX
vec2 Within(vec4 rect) { return (uv - rect.xy) / rect.zw; }

void PlacePrints()
{
    inPrint = Within(IsFront() ? _CrestRect : uv.y < 0.5 ? _NumberRect : _SleeveRect);
    inName = Within(_NameRect);
}
#else
bool Inside(vec2 place) { return place == clamp(place, 0.0, 1.0); }

vec3 WithCrest(vec3 cloth, float shade)
{
    vec4 crest = texture(_CrestTex, inPrint, -0.5);
    return mix(cloth, crest.rgb * shade, IsFront() && Inside(inPrint) ? crest.a : 0.0);
}

// The overlay's alpha is the distance to the letters' edges; the name has four fifths of its width, the number the rest.
vec3 WithLetters(vec3 cloth, float shade)
{
    bool isName = Inside(inName), isNumber = !IsFront() && Inside(inPrint);
    vec2 name = inName * vec2(0.8, 1.0), number = inPrint * vec2(0.2, 1.0) + vec2(0.8, 0.0);
    vec4 both = vec4(name, number), acrossBoth = dFdx(both), downBoth = dFdy(both);
    vec2 across = isName ? acrossBoth.xy : acrossBoth.zw, down = isName ? downBoth.xy : downBoth.zw;
    float depth = textureGrad(_OverlayTex, isName ? name : number, across * 0.7, down * 0.7).a;
    float soft = clamp(fwidth(depth) * 0.6, 0.01, 0.24);
    vec3 letter = mix(_InkEdge.rgb, _Ink.rgb, smoothstep(0.5 - soft, 0.5 + soft, depth));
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
