FACE in vec4 vLight;
FACE in vec3 vShade;
FACE in vec3 vAdd;
in vec4 vUvFog;
#ifdef SHADOWED
in vec3 vShadow;
uniform sampler2DShadow uShadowMap;
#endif
#ifdef CLIP
in vec3 vClip;
uniform vec4 uClipRange; // minus the centre of the rectangle, and half its size; the screen runs from -1 to 1
uniform vec4 uClipArgs;  // how sharp its edges are, and the sine and cosine of its turn
#endif
uniform sampler2D uMain;
uniform vec4 uFog;
uniform float uCutoff;
out vec4 colour;

void main() {
    vec4 c = vLight;
#ifdef SHADOWED
    float light = 1.0;
    vec2 edge = abs(vShadow.xy * 2.0 - 1.0);
    float out_ = max(edge.x, edge.y);
    if (out_ < 1.0) {
        float p = uGroundLight.w;
        light = (texture(uShadowMap, vShadow + vec3(-0.9 * p, -0.4 * p, 0)) + texture(uShadowMap, vShadow + vec3(0.4 * p, -0.9 * p, 0))
            + texture(uShadowMap, vShadow + vec3(0.9 * p, 0.4 * p, 0)) + texture(uShadowMap, vShadow + vec3(-0.4 * p, 0.9 * p, 0))) * 0.25;
        light = mix(light, 1.0, smoothstep(0.8, 1.0, out_));
    }
    c.rgb = mix(vShade, c.rgb, light);
#endif
#ifdef TEXTURED
    vec4 texel = texture(uMain, vUvFog.xy);
#ifdef CUTOUT
    if (texel.a < uCutoff) discard; // of the picture alone: what fades must not vanish at once
#endif
    c *= texel;
    c.rgb = min(c.rgb, vec3(1));
#endif
    c.rgb += vAdd;
#ifdef ADD
    c.rgb *= 1.0 - vUvFog.z;
#elif defined(MULTIPLY)
    c.rgb = mix(vec3(1), c.rgb, c.a * (1.0 - vUvFog.z));
#else
    c.rgb = mix(c.rgb, uFog.rgb, vUvFog.z);
#endif
#ifdef CLIP
    vec2 from = vClip.xy / vClip.z + uClipRange.xy;
    from = vec2(dot(from, uClipArgs.wz * vec2(1, -1)), dot(from, uClipArgs.zw));
    vec2 inside = (vec2(1) - abs(from / max(uClipRange.zw, vec2(1e-6)))) * uClipArgs.xy;
    c.a *= clamp(min(inside.x, inside.y), 0.0, 1.0);
#endif
    colour = c;
}
