FACE in vec4 vLight;
in vec4 vShadowFog;
#ifdef SHADOWED
FACE in vec3 vShade;
uniform sampler2DShadow uShadowMap;
#endif
#ifdef TEXTURED
FACE in vec3 vAdd;
in vec2 vUv;
#ifdef SKINTONE
FACE in float vStone;
#endif
#endif
#ifdef CLIP
in vec3 vClip;
uniform vec4 uClipRange; // minus the centre of the rectangle, and half its size; the screen runs from -1 to 1
uniform vec4 uClipArgs;  // how sharp its edges are, and the sine and cosine of its turn
#endif
uniform sampler2D uMain;
uniform vec4 uFog;
uniform float uCutoff;
uniform float uSolid; // 1 for what is not mixed by alpha: a picture of it must not show holes
out vec4 colour;

void main() {
    vec4 c = vLight;
#ifdef SHADOWED
    vec2 edge = abs(vShadowFog.xy * 2.0 - 1.0);
    float outside = smoothstep(0.8, 1.0, max(edge.x, edge.y));
#ifdef SOFTSHADOW
    vec3 p = vec3(uGroundLight.w, -uGroundLight.w, 0.0), at = vShadowFog.xyz;
    float light = texture(uShadowMap, at) * 0.25
        + (texture(uShadowMap, at + p.xzz) + texture(uShadowMap, at + p.yzz) + texture(uShadowMap, at + p.zxz) + texture(uShadowMap, at + p.zyz)) * 0.125
        + (texture(uShadowMap, at + p.xxz) + texture(uShadowMap, at + p.xyz) + texture(uShadowMap, at + p.yxz) + texture(uShadowMap, at + p.yyz)) * 0.0625;
#else
    float light = texture(uShadowMap, vShadowFog.xyz);
#endif
    light = mix(light, 1.0, outside);
    c.rgb = mix(vShade, c.rgb, light);
#endif
#ifdef TEXTURED
    vec4 texel = texture(uMain, vUv);
#ifdef CUTOUT
    if (texel.a < uCutoff) discard; // of the picture alone: what fades must not vanish at once
#endif
#ifdef SKINTONE
    texel.rgb = mix(texel.rgb, (dot(texel.rgb, vec3(0.3, 0.5, 0.2)) * 0.7 + 0.25) * vec3(0.86, 0.84, 0.95), vStone);
#endif
    c *= texel;
    c.rgb = min(c.rgb, vec3(1));
#endif
#ifdef TEXTURED
    c.rgb += vAdd;
#endif
    c.a = max(c.a, uSolid);
#ifdef OPENS
    float away = 1.0 / gl_FragCoord.w;
    vec2 first = (gl_FragCoord.xy - uOpening[0].xy) * uOpening[0].z, second = (gl_FragCoord.xy - uOpening[1].xy) * uOpening[1].z;
    float open = smoothstep(0.35, 1.0, min(away < uOpening[0].w ? dot(first, first) : 1.0, away < uOpening[1].w ? dot(second, second) : 1.0))
        * (uSolid > 0.5 ? 1.0 : smoothstep(50.0, 190.0, away)); // right before the camera leaves would be a veil over the whole picture
    // What is not mixed by alpha dissolves into dots. The rest is left out where nothing shows of it: it would hide what is see-through behind it.
    if (open < (uSolid > 0.5 ? fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584)))) : 0.02)) discard;
    c.a = max(c.a * open, uSolid);
#endif
#ifdef ADD
    c.rgb *= 1.0 - vShadowFog.w;
#elif defined(MULTIPLY)
    c.rgb = mix(vec3(1), c.rgb, c.a * (1.0 - vShadowFog.w));
#else
    c.rgb = mix(c.rgb, uFog.rgb, vShadowFog.w);
#endif
#ifdef CLIP
    vec2 from = vClip.xy / vClip.z + uClipRange.xy;
    from = vec2(dot(from, uClipArgs.wz * vec2(1, -1)), dot(from, uClipArgs.zw));
    vec2 inside = (vec2(1) - abs(from / max(uClipRange.zw, vec2(1e-6)))) * uClipArgs.xy;
    float share = clamp(min(inside.x, inside.y), 0.0, 1.0);
#if defined(SEETHROUGH) || defined(ADD)
    if (share <= 0.0) discard;
    c.a *= share;
#else
    if (share < 0.5) discard; // what is not blended cannot fade at the edge
#endif
#endif
    colour = c;
}
