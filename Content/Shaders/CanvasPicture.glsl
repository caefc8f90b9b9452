in vec2 texel;
in vec4 tint;
flat in vec4 kind;
out vec4 result;

const float steepest = 64.0;    // as CanvasBatch.SteepestEdge
const float smallest = 8.0;     // as CanvasBatch.SmallestCopy

vec4 picture()
{
    return textureLod(sprites, texel, kind.b * smallest);
}

vec4 paint(vec4 color)
{
    color.rgb = mix(color.rgb, vec3(dot(color.rgb, vec3(0.3, 0.55, 0.15))), kind.g);
    color *= tint;
    return vec4(color.rgb, color.a * (1.0 - kind.a));
}

// What is left at the soft edge of a list.
float fade()
{
#ifdef FADE
    vec4 inside = clamp(vec4(gl_FragCoord.xy - fadeEdges.xy, fadeEdges.zw - gl_FragCoord.xy) * fadeSlopes, 0.0, 1.0);
    return inside.x * inside.y * inside.z * inside.w;
#else
    return 1.0;
#endif
}
