// Up to four flat shapes on one another, the lowest first. The picture's channels hold the distances to their edges, so these stay
// sharp at any size.
uniform sampler2D _MainTex;
uniform vec4 _Tint = vec4(1.0), _Layer1 = vec4(1.0), _Layer2 = vec4(1.0), _Layer3 = vec4(1.0), _Layer4 = vec4(1.0);
VARYING vec2 uv;
VARYING vec4 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
    color = inColor * _Tint;
}
#else
void main()
{
    vec4 inside = texture(_MainTex, uv) - 0.5;
    vec4 cover = clamp(inside / max(fwidth(inside), 1e-4) + 0.5, 0.0, 1.0);
    vec4 surface = vec4(_Layer1.rgb, _Layer1.a * cover.r);
    surface = mix(surface, _Layer2, cover.g);
    surface = mix(surface, _Layer3, cover.b);
    surface = mix(surface, _Layer4, cover.a) * color;
    Finish(surface.rgb, surface.a);
}
#endif
