// A picture at a place of the screen: its lower left corner and its size, from 0 to 1.
[properties]
texture source
vec4 area = 0 0 1 1

[vertex]
layout(location = 0) in vec3 position;
out vec2 uv;

void main()
{
    uv = position.xy * 0.5 + 0.5;
    gl_Position = vec4((area.xy + uv * area.zw) * 2.0 - 1.0, 0.0, 1.0);
}

[pass 0] blend=premultiplied cull=none depth=off
in vec2 uv;
out vec4 result;

void main()
{
    if (any(greaterThan(uv, vec2(1.0)))) discard;
    result = texture(source, uv);
}
