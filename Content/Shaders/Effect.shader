[properties]
texture sprites

[vertex]
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 light;      // may be brighter than 1; fourth: how much it hides what lies behind
layout(location = 4) in vec2 place;
uniform mat4 viewProjection;
out vec2 uv;
out vec4 tint;

void main()
{
    uv = place;
    tint = light;
    gl_Position = viewProjection * vec4(position, 1.0);
}

[pass 0] blend=premultiplied cull=none depth=test
in vec2 uv;
in vec4 tint;
out vec4 result;

void main()
{
    vec4 texel = texture(sprites, uv);
    vec3 light = mix(tint.rgb, vec3(max(tint.r, max(tint.g, tint.b))), texel.r);
    result = vec4(light, tint.a) * texel.a;
}
