in vec2 uv;
out vec4 result;

void main()
{
    vec3 sum = texture(source, uv).rgb * 4.0;
    sum += (texture(source, uv + vec2(spread.x, 0.0)).rgb + texture(source, uv - vec2(spread.x, 0.0)).rgb
          + texture(source, uv + vec2(0.0, spread.y)).rgb + texture(source, uv - vec2(0.0, spread.y)).rgb) * 2.0;
    sum += texture(source, uv + spread).rgb + texture(source, uv - spread).rgb
         + texture(source, uv + vec2(spread.x, -spread.y)).rgb + texture(source, uv + vec2(-spread.x, spread.y)).rgb;
    result = vec4(sum / 16.0 * strength, 1.0);
}
