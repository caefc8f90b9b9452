// A plain sky for scenes without a place: two colours and the light between them, behind everything.
[properties]
color top = #4c8ce0
color bottom = #e4f2ff
float horizon = 0.4

[vertex]
layout(location = 0) in vec3 position;
out vec2 uv;

void main()
{
    uv = position.xy * 0.5 + 0.5;
    gl_Position = vec4(position.xy, 1.0, 1.0);
}

[pass 0] cull=none depth=test
in vec2 uv;
out vec4 result;

void main()
{
    vec3 paint = mix(bottom.rgb, top.rgb, smoothstep(horizon, 1.0, uv.y));
    result = vec4(paint * paint, 1.0);
}
