// A dark line that is about as many pixels wide at every distance.
#ifdef VERTEX
void main()
{
    vec3 point = inPosition, normal = inNormal;
    ToWorld(point, normal);
    float zoom = length(vec3(ViewProjection[0].y, ViewProjection[1].y, ViewProjection[2].y));
    float away = (ViewProjection * vec4(point, 1.0)).w / zoom;

    // Pushed back as well, so that it shows round the character and not in every fold.
    Project(point + normal * (0.003 + away * 0.0028) + normalize(point - Eye) * 0.06);
}
#else
void main() { Finish(vec3(0.04, 0.06, 0.16), 1.0); }
#endif
