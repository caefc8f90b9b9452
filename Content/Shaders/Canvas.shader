// Pictures, plain colours and letters of canvases, mixed freely in a draw call.
[properties]
texture sprites
texture letters
float grey = 0
float glow = 0
vec4 fadeEdges = 0 0 0 0
vec4 fadeSlopes = 1 1 1 1

[keywords]
FADE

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
#include CanvasPicture

void main()
{
    if (kind.r > 0.5)
    {
        float distance = texture(letters, texel).r - kind.g;
        result = tint * clamp(distance * kind.b * steepest + 0.5, 0.0, 1.0) * fade();
        return;
    }
    result = paint(kind.r > 0.1 ? vec4(1.0) : picture()) * fade();
}

// The shape of a mask: that of its picture or its letters, however faded they are.
[pass 1] blend=premultiplied cull=none depth=off
#include CanvasPicture

void main()
{
    if (kind.r > 0.5 ? texture(letters, texel).r < kind.g : kind.r < 0.1 && picture().a < 0.5)
        discard;
    result = vec4(0.0);
}

// Only pictures. Software rendering pays for each texture that a pixel might need, and a backdrop has many pixels.
[pass 2] blend=premultiplied cull=none depth=off
#include CanvasPicture

void main()
{
    result = paint(picture()) * fade();
}
