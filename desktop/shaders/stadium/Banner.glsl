// Cloth in the tint, gold and white, which hangs in the stadium's light.
uniform sampler2D _MainTex;
uniform vec4 _Tint = vec4(1.0);
VARYING vec2 uv;
VARYING float light;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
    light = inColor.r * sqrt(Dimmer);
}
#else
const vec3 Gold = vec3(1.0, 0.78, 0.17);

void main()
{
    vec4 pattern = texture(_MainTex, uv, SharpBias * 0.5);
    Finish(Recolour(pattern.rgb, _Tint.rgb, Gold) * light, pattern.a);
}
#endif
