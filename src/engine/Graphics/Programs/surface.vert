layout(location = 0) in vec3 aPlace;
layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColour;
layout(location = 3) in vec2 aUv;
layout(location = 4) in vec2 aUv2;
layout(location = 5) in uvec4 aJoints;
layout(location = 6) in vec4 aWeights;

uniform samplerBuffer uInstances; // eight texels each, see DrawPass.cs
uniform samplerBuffer uBones;     // three texels each
uniform int uFirst;
uniform float uTime;              // seconds
uniform vec4 uFog;                // w: the most that it covers
uniform vec4 uFogRange;           // start, 1 / length, mode, density
uniform float uSoft;              // how much the light is evened out
uniform float uFadeEnd;
uniform sampler2D uTone;
uniform sampler2D uMetal;

// As few as can be: each one costs time for each triangle.
FACE out vec4 vLight;    // the lit colour, and alpha
out vec4 vShadowFog;     // the place in the shadow map, and how thick the fog is
#ifdef SHADOWED
FACE out vec3 vShade;    // the colour in the shadow of something else
#endif
#ifdef TEXTURED
FACE out vec3 vAdd;      // what comes on top, whatever the texture
out vec2 vUv;
#ifdef SKINTONE
FACE out float vStone;   // how much of its colour is gone
#endif
#endif
#ifdef CLIP
out vec3 vClip;
#endif

void main() {
    int at = (uFirst + gl_InstanceID) * 8;
    vec4 m0 = texelFetch(uInstances, at);
#ifdef BONES
    int skeleton = int(m0.x);
    int bone = skeleton + int(aJoints.x) * 3;
    vec4 r0 = texelFetch(uBones, bone), r1 = texelFetch(uBones, bone + 1), r2 = texelFetch(uBones, bone + 2);
#if BONES > 1
    r0 *= aWeights.x; r1 *= aWeights.x; r2 *= aWeights.x;
    bone = skeleton + int(aJoints.y) * 3;
    r0 += texelFetch(uBones, bone) * aWeights.y; r1 += texelFetch(uBones, bone + 1) * aWeights.y; r2 += texelFetch(uBones, bone + 2) * aWeights.y;
#endif
#if BONES > 2
    bone = skeleton + int(aJoints.z) * 3;
    r0 += texelFetch(uBones, bone) * aWeights.z; r1 += texelFetch(uBones, bone + 1) * aWeights.z; r2 += texelFetch(uBones, bone + 2) * aWeights.z;
    bone = skeleton + int(aJoints.w) * 3;
    r0 += texelFetch(uBones, bone) * aWeights.w; r1 += texelFetch(uBones, bone + 1) * aWeights.w; r2 += texelFetch(uBones, bone + 2) * aWeights.w;
#endif
#else
    vec4 r0 = m0, r1 = texelFetch(uInstances, at + 1), r2 = texelFetch(uInstances, at + 2);
#endif
    vec4 local = vec4(aPlace, 1);
    vec3 world = vec3(dot(r0, local), dot(r1, local), dot(r2, local));
#ifdef WIND
    world.xz += sin(uTime * vec2(1.7, 1.3) + world.xz * 0.021 + world.zx * 0.013) * aUv2.x;
#endif
#ifdef WATER
    float wave = sin(uTime * 0.9 + aPlace.x * 0.011 + aPlace.z * 0.017) + sin(uTime * 0.6 - aPlace.x * 0.019 + aPlace.z * 0.008);
#endif
    gl_Position = uViewProjection * vec4(world, 1);

    vec4 tint = texelFetch(uInstances, at + 3);
    vec4 base = aColour * tint;
    vec3 light = vec3(1), shade = vec3(1), add = vec3(0);
    vec3 toEye = uEye.xyz - world;
    float distance = length(toEye);
#ifdef SUNALPHA
    float open = aColour.a;
    base.a = tint.a;
#else
    const float open = 1.0;
#endif
#ifdef LIT
    vec3 normal = normalize(vec3(dot(r0.xyz, aNormal.xyz), dot(r1.xyz, aNormal.xyz), dot(r2.xyz, aNormal.xyz)));
#ifdef TWOSIDED
    normal *= dot(normal, toEye) < 0.0 ? -1.0 : 1.0;
#endif
    float towards = dot(normal, uSunFrom.xyz);
#ifdef CLOUD
    float t = smoothstep(-0.7, 0.75, towards);
    vec3 ambient = mix(uCloudGround.rgb, uCloudSky.rgb, 0.5 + 0.5 * normal.y);
#else
    float t = smoothstep(uSunFrom.w, uSun.w, towards);
    vec3 ambient = mix(uGroundLight.rgb, uSkyLight.rgb, 0.5 + 0.5 * normal.y);
#endif
#if defined(TONE) && defined(MATCAP)
    t = textureLod(uTone, vec2(dot(normal, uCameraRight.xyz), dot(normal, uCameraUp.xyz)) * 0.49 + 0.5, 0.0).r;
#elif defined(TONE)
    t = textureLod(uTone, vec2(towards * 0.49 + 0.5, 0.5), 0.0).r;
#endif
    t *= open;
    vec3 even = ambient * 0.35 + uSun.rgb * 0.65;
    light = mix(mix(ambient, uSun.rgb, t), even, uSoft);
    shade = mix(mix(ambient, uSun.rgb, t * (1.0 - uSkyLight.w)), even * 0.8, uSoft);
    vec3 lamps = vec3(0);
    for (int i = 0; i < int(uEye.w); i++) {
        vec3 way = uLampPlace[i].xyz - world;
        float far = max(length(way), 0.001);
        float near = clamp(1.0 - far * uLampPlace[i].w, 0.0, 1.0);
        lamps += uLampColour[i].rgb * (near * near * clamp(dot(normal, way / far) * 0.6 + 0.4, 0.0, 1.0));
    }
    light += lamps;
    shade += lamps;
#ifdef METAL
    add += textureLod(uMetal, vec2(dot(normal, uCameraRight.xyz), dot(normal, uCameraUp.xyz)) * 0.49 + 0.5, 0.0).rgb * 0.35;
#endif
#endif
#ifdef SKINTONE
    vec4 skinLight = texelFetch(uInstances, at + 6), skinShade = texelFetch(uInstances, at + 7);
    light *= mix(vec3(1), skinLight.rgb, aUv2.x);
    shade *= mix(vec3(1), skinShade.rgb, aUv2.x);
#ifdef TEXTURED
    vStone = skinLight.w;
#else
    base.rgb = mix(base.rgb, (dot(base.rgb, vec3(0.3, 0.5, 0.2)) * 0.7 + 0.25) * vec3(0.86, 0.84, 0.95), skinLight.w);
#endif
#endif
#ifdef WATER
    base.rgb += vec3(0.014, 0.017, 0.017) * wave;
#endif
    vec3 lit = base.rgb * light, dark = base.rgb * shade;
#ifndef TEXTURED
    lit = min(lit, vec3(1));
    dark = min(dark, vec3(1));
#endif
#ifdef RIM
    float rim = pow(1.0 - clamp(dot(normal, toEye / distance), 0.0, 1.0), 3.0) * uRim.w * clamp(0.4 + normal.y * 0.6, 0.0, 1.0);
    lit *= 1.0 - rim;
    dark *= 1.0 - rim;
    add += uRim.rgb * rim;
#endif
#ifdef CHARACTER
    vec4 flash = texelFetch(uInstances, at + 4);
    flash.w *= flash.w; // short at its height: whoever is hit again and again would stay a ghost
    lit *= 1.0 - flash.w;
    dark *= 1.0 - flash.w;
    add = add * (1.0 - flash.w) + flash.rgb * flash.w;
#endif
#ifdef NEARFADE
    base.a *= clamp(distance / max(uFadeEnd, 1.0) * 0.4 + 0.3, 0.0, 1.0);
#endif
#ifdef TEXTURED
    vAdd = add;
#else
    lit += add;
    dark += add;
#endif
    vLight = vec4(lit, base.a);
#ifdef SHADOWED
    vShade = dark;
#endif

    float fog = clamp((distance - uFogRange.x) * uFogRange.y, 0.0, 1.0);
    if (uFogRange.z > 0.0) {
        float thick = distance * uFogRange.w;
        fog = 1.0 - exp(-(uFogRange.z > 1.5 ? thick * thick : thick));
    }
    vShadowFog = vec4(0, 0, 0, fog * uFog.w);
#ifdef SHADOWED
    vShadowFog.xyz = (uShadowMatrix * vec4(world, 1)).xyz;
#endif
#ifdef TEXTURED
    vec4 place = texelFetch(uInstances, at + 5);
    vUv = aUv * place.xy + place.zw;
#endif
#ifdef CLIP
    vClip = gl_Position.xyw;
#endif
}
