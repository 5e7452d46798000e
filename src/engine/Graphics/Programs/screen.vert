// One triangle that covers the screen.
out vec2 vPlace; // 0 to 1

void main() {
    vec2 at = vec2(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1);
    vPlace = at * 0.5 + 0.5;
    gl_Position = vec4(at, 1, 1);
}
