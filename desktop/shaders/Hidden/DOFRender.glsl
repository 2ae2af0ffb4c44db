// Mixes the sharp picture and its three blurred copies by depth.
#include Focus
uniform sampler2D _BlurTexture1, _BlurTexture2, _BlurTexture3, _BlurTexture4;

#ifdef VERTEX
void main() { Project(inPosition); }
#else
void main()
{
    vec2 at = gl_FragCoord.xy * PixelStep;
    mat4 pictures = mat4(
        texture(_BlurTexture1, at), texture(_BlurTexture2, at), texture(_BlurTexture3, at), texture(_BlurTexture4, at));
    outColor = vec4((pictures * Shares(at)).rgb, 1.0);
}
#endif
