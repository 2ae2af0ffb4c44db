// Signs and banners in the home team's colours; "_Speed" runs the picture along them.
uniform sampler2D _MainTex;
uniform vec4 _ColorSwapG = vec4(1.0), _SecondaryColor = vec4(1.0);
uniform float _Speed = 0.0, _Glow = 1.0;
VARYING vec2 uv;
VARYING float light;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv + vec2(fract(Time * _Speed), 0.0);
    light = inColor.r * _Glow;
}
#else
void main()
{
    vec4 pattern = texture(_MainTex, uv, SharpBias * 0.5);
    Finish(Recolour(pattern.rgb, _ColorSwapG.rgb, _SecondaryColor.rgb) * light, pattern.a);
}
#endif
