uniform vec4 uOutline;
out vec4 colour;

void main() {
    colour = uOutline;
}
