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
    Finish(Glossy(texture(_MainTex, uv).rgb * _MainColor.rgb, baked.rgb, baked.a, point, normal), _MainColor.a);
}
#endif
