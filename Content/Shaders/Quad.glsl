// The vertex program of effects that bring their own area of the picture along.
layout(location = 0) in vec3 position;
layout(location = 4) in vec2 texturePlace;
out vec2 uv;

void main()
{
    uv = texturePlace;
    gl_Position = vec4(position.xy, 0.0, 1.0);
}
