// What stands round the rink: a repeating picture times the vertex colour, under baked light, and hazy from afar.
// The normal holds the place in "_Light". Where the picture's or the vertex's alpha is 0, the surface shines by itself.
uniform sampler2D _MainTex, _Light;
uniform vec4 _Haze = vec4(0.0);
VARYING vec4 uvs, color;
VARYING vec4 haze;

#ifdef VERTEX
void main()
{
    Project(inPosition);
    uvs = vec4(inUv, inNormal.xy);
    color = inColor;
    haze = vec4(_Haze.rgb * HouseLight(), clamp((distance(inPosition, Eye) - 50.0) / 135.0, 0.0, 1.0));
}
#else
// What white in "_Light" stands for, as in art/stadiums/baking.py.
const float Brightest = 1.5, OwnGlow = 1.15;

void main()
{
#ifdef SMOOTH
    vec4 surface = color;
#else
    vec4 surface = texture(_MainTex, uvs.xy, SharpBias * 0.5);
    surface *= mix(vec4(0.9), color, surface.a);
#endif
    vec3 light = mix(vec3(OwnGlow), textureLod(_Light, uvs.zw, 0.0).rgb * (Brightest * HouseLight()), surface.a);
    Finish(mix(surface.rgb * light, haze.rgb, haze.a), 1.0);
}
#endif
