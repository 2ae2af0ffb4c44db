// Included by the two shaders of the depth of field.
uniform sampler2D Depths, _LookupTexture;
uniform float _NearMulFar, _NearAddFar, _FarSubNear;

// The shares of the sharp picture and of the three blurred ones at a place of the screen.
vec4 Shares(vec2 at)
{
    float metres = 2.0 * _NearMulFar / (_NearAddFar - (texture(Depths, at).r * 2.0 - 1.0) * _FarSubNear);
    int width = textureSize(_LookupTexture, 0).x;
    return texelFetch(_LookupTexture, ivec2(min(int(metres / _FarSubNear * float(width)), width - 1), 0), 0);
}
