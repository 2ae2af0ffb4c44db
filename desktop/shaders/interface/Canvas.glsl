// Included by the shaders of a canvas's pictures, and their whole vertex half.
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
#endif
