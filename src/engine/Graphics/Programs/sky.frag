in vec2 vPlace;
uniform vec3 uRight, uUp, uForward; // the camera's axes, as long as half the picture is wide and high
uniform vec3 uTop, uHigh, uLow, uHorizon;
uniform vec3 uSunColour;
uniform vec3 uSunWay;
out vec4 colour;

void main() {
    vec3 way = normalize(uForward + uRight * (vPlace.x * 2.0 - 1.0) + uUp * (vPlace.y * 2.0 - 1.0));
    // The sines of the heights at which each colour is pure.
    vec3 c = mix(uHorizon, uLow, smoothstep(0.0, 0.098, way.y));
    c = mix(c, uHigh, smoothstep(0.05, 0.19, way.y));
    c = mix(c, uTop, smoothstep(0.15, 0.31, way.y));
    float sun = max(dot(way, uSunWay), 0.0);
    float sun4 = sun * sun * sun * sun, sun16 = sun4 * sun4 * sun4 * sun4, sun48 = sun16 * sun16 * sun16;
    c = mix(c, uLow, 0.7 * sun4 * sun4 * sun4); // through the colour between them: straight to the horizon's would turn grey
    c = mix(c, uHorizon, 0.85 * sun48);
    c = mix(c, uSunColour, 0.55 * sun48 * sun48 * sun48 + 0.45 * smoothstep(0.9984, 0.9989, sun));
    colour = vec4(c, 1);
}
