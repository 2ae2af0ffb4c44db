// Included by the shaders of portraits. The vertex colour is no tint: its red says how far to grey out, and its alpha fades.
#include Canvas

#ifndef VERTEX
const float GreyBrightness = 0.75;

void FinishGreyed(vec3 picture, float alpha)
{
    float grey = dot(picture, vec3(0.299, 0.587, 0.114)) * GreyBrightness;
    Finish(mix(picture, vec3(grey), color.r), alpha * color.a);
}
#endif
