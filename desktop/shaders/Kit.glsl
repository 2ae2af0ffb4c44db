// Clothes in a team's two colours, with crest, name and number laid over rectangles of the pattern.
#include Glossy
uniform sampler2D _MainTex, _OverlayTex, _CrestTex;
uniform vec4 _ColorSwapG = vec4(1.0), _ColorSwapR = vec4(1.0), _MainColor = vec4(1.0), _Ink, _InkEdge;
uniform vec4 _CrestRect = vec4(1.0), _NameRect = vec4(1.0), _NumberRect = vec4(1.0), _SleeveRect = vec4(1.0);

#ifndef VERTEX
vec2 Within(vec4 rect) { return (uv - rect.xy) / rect.zw; }
float Inside(vec2 place) { return place == clamp(place, 0.0, 1.0) ? 1.0 : 0.0; }

vec3 WithCrest(vec3 cloth, float shade)
{
    vec2 place = Within(_CrestRect);
    vec4 crest = texture(_CrestTex, place, -0.5);
    return mix(cloth, crest.rgb * shade, crest.a * Inside(place));
}

// The overlay's alpha is the distance to the letters' edges; the name has four fifths of its width, the number the rest.
vec3 WithLetters(vec3 cloth, float shade)
{
    bool isName = Inside(Within(_NameRect)) > 0.0;
    vec4 rect = isName ? _NameRect : uv.y < 0.5 ? _NumberRect : _SleeveRect;
    vec2 place = Within(rect), part = vec2(isName ? 0.8 : 0.2, 1.0);
    vec2 across = dFdx(uv) / rect.zw * part, down = dFdy(uv) / rect.zw * part;
    float depth = textureGrad(_OverlayTex, place * part + vec2(isName ? 0.0 : 0.8, 0.0), across * 0.7, down * 0.7).a;
    float soft = clamp(fwidth(depth) * 0.6, 0.01, 0.24);
    vec3 letter = mix(_InkEdge.rgb, _Ink.rgb, smoothstep(0.5 - soft, 0.5 + soft, depth));
    return mix(cloth, letter * shade, smoothstep(0.27 - soft, 0.27 + soft, depth) * Inside(place));
}

void main()
{
    vec3 pattern = texture(_MainTex, uv).rgb;
    vec3 albedo = Recolour(pattern, _ColorSwapG.rgb, _ColorSwapR.rgb);
#ifndef MIRRORED
    albedo = WithLetters(WithCrest(albedo, pattern.b), pattern.b);
#endif
    Finish(Glossy(albedo * _MainColor.rgb), _MainColor.a);
}
#endif
