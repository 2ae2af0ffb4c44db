// A picture that can be greyed out. The vertex colour is no tint: its red says how far, and its alpha fades.
#include Canvas

#ifndef VERTEX
const float GreyBrightness = 0.75;

void main()
{
    vec4 picture = texture(_MainTex, uv);
    float grey = dot(picture.rgb, vec3(0.299, 0.587, 0.114)) * GreyBrightness;
    Finish(mix(picture.rgb, vec3(grey), color.r), picture.a * color.a);
}
#endif
