// A picture that can be greyed out.
#include Greying

#ifndef VERTEX
void main()
{
    vec4 picture = texture(_MainTex, uv);
    FinishGreyed(picture.rgb, picture.a);
}
#endif
