// Included by what glows round a character. Where his parts meet at a hard edge, a swollen copy gapes and breaks into plates, which
// shows in a close-up; and only from afar has he need of a wide glow.
#ifdef VERTEX
float Swelling(vec3 point) { return clamp(ApparentDistance(point) * 0.1, 0.2, 1.0); }
#endif
