// The steps of the effects that work on a finished picture. Each reads one picture and writes a smaller one or the screen.
in vec2 vPlace;
uniform sampler2D uMain;
uniform sampler2D uDepth;
uniform vec4 uA, uB;
out vec4 colour;

void main() {
#ifdef BRIGHT
    // What is brighter than the threshold (uA); uB: half a pixel of the source.
    vec3 c = (texture(uMain, vPlace - uB.xy).rgb + texture(uMain, vPlace + uB.xy).rgb
        + texture(uMain, vPlace + vec2(uB.x, -uB.y)).rgb + texture(uMain, vPlace + vec2(-uB.x, uB.y)).rgb) * 0.25;
    colour = vec4(max(c - uA.rgb, vec3(0)), 1);
#endif
#ifdef BLUR
    // uA: one pixel along one axis.
    vec3 c = texture(uMain, vPlace).rgb * 0.227;
    c += (texture(uMain, vPlace + uA.xy * 1.385).rgb + texture(uMain, vPlace - uA.xy * 1.385).rgb) * 0.316;
    c += (texture(uMain, vPlace + uA.xy * 3.231).rgb + texture(uMain, vPlace - uA.xy * 3.231).rgb) * 0.0703;
    colour = vec4(c, 1);
#endif
#ifdef SUN
    // The light around the sun that nothing hides. uA: its place, the reach and width by height of the picture.
    vec2 way = (vPlace - uA.xy) * vec2(uA.w, 1);
    vec3 c = texture(uMain, vPlace).rgb;
    float near = clamp(uA.z - length(way), 0.0, 1.0);
    colour = vec4(c * smoothstep(0.62, 0.9, dot(c, vec3(0.3, 0.55, 0.15))) * near, 1);
#endif
#ifdef RAYS
    // Smears toward the sun. uA: its place and the length of the way.
    vec2 way = (uA.xy - vPlace) * uA.z;
    vec3 c = vec3(0);
    for (int i = 0; i < 6; i++) {
        c += texture(uMain, vPlace + way * float(i)).rgb;
    }
    colour = vec4(c / 6.0, 1);
#endif
#ifdef DISTANCE
    // Lays the blurred picture over what is not in focus. uA: near end, far end, distance in focus, share of it that stays sharp.
    float depth = texture(uDepth, vPlace).r * 2.0 - 1.0;
    float away = 2.0 * uA.x * uA.y / (uA.y + uA.x - depth * (uA.y - uA.x));
    float off = abs(away - uA.z) / max(uA.z, 1.0) - uA.w;
    colour = vec4(texture(uMain, vPlace).rgb, smoothstep(0.0, 0.8, off));
#endif
#ifdef EDGES
    // Lays the blurred picture over the upper and lower edge. uA: how much of the height it takes.
    colour = vec4(texture(uMain, vPlace).rgb, smoothstep(1.0 - uA.x, 1.0, abs(vPlace.y * 2.0 - 1.0)));
#endif
#ifdef STEPS
    // Evens out the steps of a slanted edge by mixing along it. What has no edge stays, which saves the rest of the way. uA: one pixel.
    float here = texture(uMain, vPlace).g;
    float a = texture(uMain, vPlace + uA.xy * vec2(-1, 1)).g, b = texture(uMain, vPlace + uA.xy).g;
    float c = texture(uMain, vPlace - uA.xy).g, d = texture(uMain, vPlace + uA.xy * vec2(1, -1)).g;
    float low = min(here, min(min(a, b), min(c, d))), high = max(here, max(max(a, b), max(c, d)));
    if (high - low < 0.06) discard;
    vec2 along = vec2(c + d - a - b, b + d - a - c);
    along = clamp(along / max(min(abs(along.x), abs(along.y)), 0.02), -6.0, 6.0) * uA.xy;
    vec3 close = (texture(uMain, vPlace - along / 6.0).rgb + texture(uMain, vPlace + along / 6.0).rgb) * 0.5;
    vec3 wide = close * 0.5 + (texture(uMain, vPlace - along * 0.5).rgb + texture(uMain, vPlace + along * 0.5).rgb) * 0.25;
    colour = vec4(wide.g < low || wide.g > high ? close : wide, 1);
#endif
#ifdef ADD
    colour = vec4(texture(uMain, vPlace).rgb * uA.rgb, 0);
#endif
}
