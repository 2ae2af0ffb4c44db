// The upper edge of the boards' mesh in the tint. It is painted on, and so is smooth where a rail of its own would be jagged.
uniform vec4 _Tint = vec4(1.0);
VARYING float height;

#ifdef VERTEX
void main()
{
    vec3 point = inPosition, normal = inNormal;
    ToWorld(point, normal);
    point.y = max(point.y, 0.8);
    height = point.y;
    Project(point + normalize(Eye - point) * 0.03);
}
#else
void main() { Finish(_Tint.rgb * 0.72 * HouseLight(), Coverage(height - 1.93, 1.0, fwidth(height))); }
#endif
