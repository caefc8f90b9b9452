// The far view, painted on a barrel around the camera.
[properties]
texture painting
float brightness = 1

[vertex]
layout(location = 0) in vec3 position;
layout(location = 4) in vec2 texturePlace;
uniform mat4 viewProjection;
uniform vec3 eye;
out vec2 uv;

void main()
{
    uv = texturePlace;
    gl_Position = (viewProjection * vec4(eye + position * 50.0, 1.0)).xyww;
}

[pass 0] cull=none
in vec2 uv;
out vec4 result;

void main()
{
    vec3 paint = texture(painting, uv).rgb;
    result = vec4(paint * paint * brightness * (1.0 + 1.5 * pow(max(paint.r, paint.g), 12.0)), 1.0);
}
