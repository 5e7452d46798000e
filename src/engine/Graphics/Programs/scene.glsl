// What all programs of one camera share. SceneBlock.cs holds the same fields in the same order.
layout(std140) uniform Scene {
    mat4 uViewProjection;
    mat4 uShadowMatrix;   // from the world into the shadow map, 0 to 1
    vec4 uEye;            // place; w: how many lamps shine
    vec4 uCameraRight, uCameraUp;
    vec4 uSunFrom;        // way to the sun; w: where the ramp begins
    vec4 uSun;            // w: where the ramp ends
    vec4 uSkyLight;       // shade from above; w: how much a shadow takes from the sun
    vec4 uGroundLight;    // shade from below; w: one pixel of the shadow map
    vec4 uRim;            // w: strength
    vec4 uCloudSky;
    vec4 uCloudGround;
    vec4 uLampPlace[4];   // w: 1 / range
    vec4 uLampColour[4];
    vec4 uOpening[2];     // where somebody must be seen: pixels of the middle, 1 / radius, distance along the view
};
