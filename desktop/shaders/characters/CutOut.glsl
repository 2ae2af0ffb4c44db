// A picture that was drawn over clear black, so that its colours come already multiplied by its alpha.
uniform sampler2D _MainTex;
VARYING vec2 uv;
VARYING vec4 color;

#ifdef VERTEX
void main()
{
    Project(inPosition);
    uv = inUv;
    color = inColor;
}
#else
void main()
{
    vec4 picture = texture(_MainTex, uv);
    Finish(picture.rgb / max(picture.a, 0.004) * color.rgb, picture.a * color.a);
}
#endif
