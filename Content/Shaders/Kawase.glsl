// Each step reads between the pixels, so the card averages four of them at a time.
in vec2 uv;
out vec4 result;

vec4 shrink()
{
    vec2 reach = _PixelOffset * 0.5 / textureSize(_MainTex, 0);
    return (texture(_MainTex, uv) * 4.0 + texture(_MainTex, uv + reach) + texture(_MainTex, uv - reach)
        + texture(_MainTex, uv + vec2(reach.x, -reach.y)) + texture(_MainTex, uv + vec2(-reach.x, reach.y))) / 8.0;
}

vec4 grow()
{
    vec2 reach = _PixelOffset * 0.5 / textureSize(_MainTex, 0);
    vec4 sides = texture(_MainTex, uv + vec2(reach.x * 2.0, 0.0)) + texture(_MainTex, uv - vec2(reach.x * 2.0, 0.0))
        + texture(_MainTex, uv + vec2(0.0, reach.y * 2.0)) + texture(_MainTex, uv - vec2(0.0, reach.y * 2.0));
    vec4 corners = texture(_MainTex, uv + reach) + texture(_MainTex, uv - reach)
        + texture(_MainTex, uv + vec2(reach.x, -reach.y)) + texture(_MainTex, uv + vec2(-reach.x, reach.y));
    return (sides + corners * 2.0) / 12.0;
}
