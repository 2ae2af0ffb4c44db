// Faces and props. The vertex colour is baked occlusion, its alpha the gloss.
uniform sampler2D _MainTex;
uniform vec4 _MainColor = vec4(1.0);
VARYING vec3 point, normal;
VARYING vec2 uv;
VARYING vec4 baked;

#ifdef VERTEX
void main()
{
    Place(point, normal);
    uv = inUv;
    baked = inColor;
}
#else
void main()
{
    // The hall's light is blue, and would leave the shaded side of a face grey.
    const vec3 Warmth = vec3(1.12, 1.03, 0.97);
    Finish(Glossy(texture(_MainTex, uv).rgb * Warmth * _MainColor.rgb, baked.rgb, baked.a, point, normal), _MainColor.a);
}
#endif
