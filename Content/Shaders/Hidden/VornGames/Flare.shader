// Reflections in the lens: pass 0 adds light, pass 1 covers what lies behind.
[properties]
texture _MainTex

[vertex]
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 color;
layout(location = 4) in vec2 texturePlace;
uniform mat4 viewProjection;
uniform mat4 model;
out vec2 uv;
out vec4 tint;

void main()
{
    uv = texturePlace;
    tint = vec4(color.rgb * color.rgb, color.a);
    gl_Position = viewProjection * model * vec4(position, 1.0);
}

[pass 0] blend=add cull=none depth=off
in vec2 uv;
in vec4 tint;
out vec4 result;

void main()
{
    vec4 texel = texture(_MainTex, uv);
    result = vec4(mix(tint.rgb, vec3(1.0), texel.r) * texel.a * tint.a, 0.0);
}

[pass 1] blend=premultiplied cull=none depth=off
in vec2 uv;
in vec4 tint;
out vec4 result;

void main()
{
    vec4 texel = texture(_MainTex, uv);
    result = vec4(mix(tint.rgb, vec3(1.0), texel.r), 1.0) * texel.a * tint.a;
}
