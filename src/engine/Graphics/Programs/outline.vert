layout(location = 0) in vec3 aPlace;
layout(location = 5) in uvec4 aJoints;
layout(location = 6) in vec4 aWeights;
layout(location = 7) in vec4 aGrow;

uniform samplerBuffer uInstances;
uniform samplerBuffer uBones;
uniform int uFirst;
uniform vec4 uOutlineScale;

void main() {
    int at = (uFirst + gl_InstanceID) * 8;
    vec4 r0 = texelFetch(uInstances, at);
    vec4 local = vec4(aPlace, 1), grow = vec4(aGrow.xyz, 0);
#ifdef BONES
    int skeleton = int(r0.x);
    vec3 world = vec3(0), way = vec3(0);
    for (int i = 0; i < BONES; i++) {
        int bone = skeleton + int(aJoints[i]) * 3;
        vec4 a = texelFetch(uBones, bone), b = texelFetch(uBones, bone + 1), c = texelFetch(uBones, bone + 2);
        float weight = BONES == 1 ? 1.0 : aWeights[i];
        world += vec3(dot(a, local), dot(b, local), dot(c, local)) * weight;
        way += vec3(dot(a, grow), dot(b, grow), dot(c, grow)) * weight;
    }
#else
    vec4 r1 = texelFetch(uInstances, at + 1), r2 = texelFetch(uInstances, at + 2);
    vec3 world = vec3(dot(r0, local), dot(r1, local), dot(r2, local));
    vec3 way = vec3(dot(r0, grow), dot(r1, grow), dot(r2, grow));
#endif
    // The width is a share of what a person measures, so it is the same for all that stand side by side. Near the camera it does not grow on the screen.
    vec3 sight = world - uEye.xyz;
    vec3 width = uOutlineScale.xyz * 9.0 * min(length(sight) / 250.0, 1.0);
    world += normalize(way) * width;

    // Pushed back along the line of sight, so that it shows around the body and not between its locks and folds.
    world += normalize(sight) * length(width) * 3.0;
    gl_Position = uViewProjection * vec4(world, 1);
}
