// A flat picture of a shirt or a badge in a team's two colours.
uniform sampler2D _MainTex;
uniform vec4 _ColorA = vec4(1.0), _ColorB = vec4(1.0);
VARYING vec2 uv;
VARYING vec4 color;

#ifdef VERTEX
void main()
{
    vec3 point, normal;
    Place(point, normal);
    uv = inUv;
    color = inColor;
}
#else
void main()
{
    vec4 pattern = texture(_MainTex, uv);
    Finish(Recolour(pattern.rgb, _ColorA.rgb, _ColorB.rgb) * color.rgb, pattern.a * color.a);
}
#endif
