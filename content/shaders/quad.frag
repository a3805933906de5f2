// Colours and texels come already times their opacity.
in vec2 at;
in vec4 tint;
uniform sampler2D picture;
out vec4 colour;

void main()
{
#ifdef FADING
    float left = 1.0 - at.x;
    colour = tint * (left * left);
#else
    colour = texture(picture, at) * tint;
#endif
}
