// A portrait under its wearer's kit, which is in his team's two colours.
#include Greying
uniform sampler2D _KitTex;
uniform vec4 _ColorA = vec4(1.0), _ColorB = vec4(1.0);

#ifndef VERTEX
void main()
{
    vec4 picture = texture(_MainTex, uv), kit = texture(_KitTex, uv);
    FinishGreyed(mix(picture.rgb, Recolour(kit.rgb, _ColorA.rgb, _ColorB.rgb), kit.a), picture.a);
}
#endif
