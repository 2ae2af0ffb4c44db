// One of a sheet's eight by eight frames, which the offset chooses from the bottom up.
uniform sampler2D _MainTex;
uniform vec4 _MainTex_ST = vec4(1.0, 1.0, 0.0, 1.0);
VARYING vec2 uv;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = mix(vec2(0.01), vec2(0.99), inUv) * 0.125 + vec2(_MainTex_ST.z, 1.0 - _MainTex_ST.w);
}
#else
void main() { Finish(texture(_MainTex, uv, SharpBias * 0.5).rgb * 1.05, 1.0); }
#endif
