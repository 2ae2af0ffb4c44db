// A flat picture of a shirt or a badge in a team's two colours.
#include Canvas
uniform vec4 _ColorA = vec4(1.0), _ColorB = vec4(1.0);

#ifndef VERTEX
void main()
{
    vec4 pattern = texture(_MainTex, uv);
    Finish(Recolour(pattern.rgb, _ColorA.rgb, _ColorB.rgb) * color.rgb, pattern.a * color.a);
}
#endif
