layout(location = 0) in vec3 aPlace;
layout(location = 3) in vec2 aUv;
layout(location = 4) in vec2 aUv2;
layout(location = 5) in uvec4 aJoints;
layout(location = 6) in vec4 aWeights;

uniform samplerBuffer uInstances;
uniform samplerBuffer uBones;
uniform int uFirst;
uniform float uTime;              // seconds
#ifdef CUTOUT
out vec2 vUv;
#endif

void main() {
    int at = (uFirst + gl_InstanceID) * 8;
    vec4 r0 = texelFetch(uInstances, at);
    vec4 local = vec4(aPlace, 1);
#ifdef BONES
    int skeleton = int(r0.x);
    vec3 world = vec3(0);
    for (int i = 0; i < BONES; i++) {
        int bone = skeleton + int(aJoints[i]) * 3;
        world += vec3(dot(texelFetch(uBones, bone), local), dot(texelFetch(uBones, bone + 1), local), dot(texelFetch(uBones, bone + 2), local)) * (BONES == 1 ? 1.0 : aWeights[i]);
    }
#else
    vec3 world = vec3(dot(r0, local), dot(texelFetch(uInstances, at + 1), local), dot(texelFetch(uInstances, at + 2), local));
#endif
#ifdef WIND
    world.xz += sin(uTime * vec2(1.7, 1.3) + world.xz * 0.021 + world.zx * 0.013) * aUv2.x;
#endif
    gl_Position = uViewProjection * vec4(world, 1);
#ifdef CUTOUT
    vec4 place = texelFetch(uInstances, at + 5);
    vUv = aUv * place.xy + place.zw;
#endif
}
