// A picture that was drawn over clear black, so that its colours come already multiplied by its alpha.
#include Canvas

#ifndef VERTEX
void main()
{
    vec4 picture = texture(_MainTex, uv);
    Finish(picture.rgb / max(picture.a, 0.004) * color.rgb, picture.a * color.a);
}
#endif
