in vec2 vPlace;
uniform vec3 uRight, uUp, uForward; // the camera's axes, as long as half the picture is wide and high
uniform vec3 uTop, uHigh, uLow, uHorizon;
uniform vec3 uSunGlow;
uniform vec3 uSunWay;
out vec4 colour;

void main() {
    vec3 way = normalize(uForward + uRight * (vPlace.x * 2.0 - 1.0) + uUp * (vPlace.y * 2.0 - 1.0));
    // The sines of the heights at which each colour is pure.
    vec3 c = mix(uHorizon, uLow, smoothstep(0.0, 0.098, way.y));
    c = mix(c, uHigh, smoothstep(0.05, 0.19, way.y));
    c = mix(c, uTop, smoothstep(0.15, 0.31, way.y));
    float sun = max(dot(way, uSunWay), 0.0);
    c += uSunGlow * (0.35 * pow(sun, 24.0) + 0.9 * smoothstep(0.9985, 0.9992, sun));
    colour = vec4(min(c, vec3(1)), 1);
}
