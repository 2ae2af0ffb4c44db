// A picture times the tint and the vertex colour. "_MainTex_ST" scales and shifts it; "_Glow" above 1 makes it bloom.
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 0.0), _Tint = vec4(1.0);
uniform float _Glow = 1.0, _Alpha = 1.0;
VARYING vec2 uv;
VARYING vec4 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv * _MainTex_ST.xy + _MainTex_ST.zw;
#ifdef LIT
    vec3 light = Diffuse(normal, 1.0);
#else
    vec3 light = vec3(_Glow);
#endif
    color = inColor * _Tint * vec4(light, _Alpha);
}
#else
void main()
{
    vec4 surface = texture(_MainTex, uv) * color;
    Finish(surface.rgb, surface.a);
}
#endif
