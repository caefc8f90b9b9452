// Brings a finished picture to another size.
[properties]
texture source

[vertex]
#include Screen

[pass 0] cull=none depth=off
in vec2 uv;
out vec4 result;

void main()
{
    result = vec4(texture(source, uv).rgb, 1.0);
}

[pass 1] blend=premultiplied cull=none depth=off
in vec2 uv;
out vec4 result;

void main()
{
    result = texture(source, uv);
}
