// Brings a finished picture to another size.
[properties]
texture source
texture depths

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

// With depths, between pictures of one size.
[pass 2] cull=none depth=write
out vec4 result;

void main()
{
    ivec2 at = ivec2(gl_FragCoord.xy);
    result = texelFetch(source, at, 0);
    gl_FragDepth = texelFetch(depths, at, 0).r;
}
