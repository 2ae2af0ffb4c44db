// Included by the flat crowd and the spectators in the round: who a fan is, and what he wears. Their pictures hold amounts of
// skin, shirt and white.
uniform sampler2D _MainTex;
uniform vec4 _HomeColour = vec4(1.0), _SecondaryColor = vec4(1.0), _VisitorColour = vec4(1.0), _Dusk = vec4(0.0);

// The white of hoops, scarves and bobbles, which both sides wear.
uniform vec4 _AwayColour = vec4(1.0);
VARYING vec2 uv;
flat VARYING vec3 skin, shirt, white, haze;

#ifdef VERTEX
vec4 Dice(vec2 seed)
{
    vec4 p = fract(seed.xyxy * vec4(0.1031, 0.103, 0.0973, 0.1099));
    p += dot(p, p.wzxy + 33.33);
    return fract((p.xxyz + p.yzzw) * p.zywx);
}

// The row's light says how near the lamps he sits, his own how much of that he gets.
void Dress(vec4 who, vec4 how, bool visitor, float rowLight, float ownLight)
{
    float wear = fract(who.w * 17.0), light = rowLight * ownLight * (0.82 + 0.18 * how.z);
    vec3 cloth = visitor ? _VisitorColour.rgb : wear < 0.62 ? _HomeColour.rgb : _SecondaryColor.rgb;
    cloth = wear > 0.8 ? mix(vec3(0.2, 0.24, 0.36), vec3(0.62, 0.66, 0.74), how.w * how.w) : cloth;
    vec3 lamp = mix(normalize(_Dusk.rgb + 0.22) * 1.7, vec3(1.14, 1.06, 1.0), rowLight) * light * HouseLight();
    white = _AwayColour.rgb * lamp;
    shirt = cloth * lamp;
    skin = mix(vec3(1.0, 0.78, 0.64), vec3(0.48, 0.3, 0.21), pow(fract(who.y * 13.0), 2.0)) * lamp;
    haze = _Dusk.rgb * (1.0 - light) * 0.6 * HouseLight();
}
#else
vec3 Worn(vec3 amount) { return amount.r * skin + amount.g * shirt + amount.b * white; }
#endif
