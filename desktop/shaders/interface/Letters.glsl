// Text from a picture of distances. In place of a normal, a vertex has the value of the border and its steepness.
uniform sampler2D _MainTex;
VARYING vec2 uv, edge;
VARYING vec4 color;

#ifdef VERTEX
void main()
{
    Project(inPosition);
    uv = inUv;
    edge = inNormal.xy;
    color = inColor;
}
#else
void main()
{
    Finish(color.rgb, color.a * clamp((texture(_MainTex, uv).r - edge.x) * edge.y + 0.5, 0.0, 1.0));
}
#endif
