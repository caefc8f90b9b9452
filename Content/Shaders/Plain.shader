[properties]
color color = #ffffff

[vertex]
layout(location = 0) in vec3 position;
uniform mat4 viewProjection;
uniform mat4 model;

void main()
{
    gl_Position = viewProjection * (model * vec4(position, 1.0));
}

[pass 0]
out vec4 result;

void main()
{
    result = color;
}
