#ifdef CUTOUT
in vec2 vUv;
uniform sampler2D uMain;
uniform float uCutoff;
#endif

void main() {
#if defined(CUTOUT) && defined(TEXTURED)
    if (texture(uMain, vUv).a < uCutoff) discard;
#endif
}
