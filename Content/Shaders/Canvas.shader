// Pictures and letters of canvases, mixed freely in a draw call. Materials of their own may replace the passes and keep the rest.
[properties]
texture sprites
texture letters
float grey = 0
float glow = 0

[vertex]
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 color;
layout(location = 2) in vec4 mode;
layout(location = 4) in vec2 uv;
layout(location = 5) in vec2 uv1;
uniform mat4 toClip;
out vec2 texel;
out vec2 texel1;
out vec4 tint;
flat out vec4 kind;

void main()
{
    texel = uv;
    texel1 = uv1;
    tint = vec4(color.rgb * color.a, color.a);
    kind = mode;
    gl_Position = toClip * vec4(position, 1.0);
}

[pass 0] blend=premultiplied cull=none depth=off
in vec2 texel;
in vec4 tint;
flat in vec4 kind;
out vec4 result;

const float steepest = 64.0;    // as CanvasBatch.SteepestEdge
const float smallest = 8.0;     // as CanvasBatch.SmallestCopy

void main()
{
    if (kind.r > 0.5)
    {
        float distance = texture(letters, texel).r - kind.g;
        result = tint * clamp(distance * kind.b * steepest + 0.5, 0.0, 1.0);
        return;
    }
    vec4 color = kind.r > 0.1 ? vec4(1.0) : textureLod(sprites, texel, kind.b * smallest);
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.55, 0.15))), kind.g);
    color *= tint;
    result = vec4(color.rgb, color.a * (1.0 - kind.a));
}

[pass 1] blend=premultiplied cull=none depth=off
in vec2 texel;
in vec4 tint;
flat in vec4 kind;
out vec4 result;

void main()
{
    if (kind.r < 0.1 && textureLod(sprites, texel, 0.0).a * tint.a < 0.5)
        discard;
    result = vec4(0.0);
}
