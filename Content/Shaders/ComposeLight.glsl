// grade: contrast, saturation, vignette
in vec2 uv;
out vec4 result;

const vec3 luma = vec3(0.3, 0.59, 0.11);

float tone(ivec2 at)
{
    return min(dot(texelFetch(_MainTex, at, 0).rgb, luma), 1.5);
}

// Where neighbours differ, the picture is averaged along the edge.
vec3 sceneAt(vec2 at)
{
    vec3 middle = texture(_MainTex, at).rgb;
    vec2 size = textureSize(_MainTex, 0);
    ivec2 here = ivec2(at * size);
    float nw = tone(here + ivec2(-1, 1)), ne = tone(here + ivec2(1, 1));
    float sw = tone(here + ivec2(-1, -1)), se = tone(here + ivec2(1, -1));
    float low = min(min(nw, ne), min(sw, se)), high = max(max(nw, ne), max(sw, se));
    float edge = smoothstep(0.06, 0.2, (high - low) / (high + 0.05)) * 0.85;
    if (edge == 0.0) return middle;

    vec2 along = vec2((nw + ne) - (sw + se), (nw + sw) - (ne + se));
    along = clamp(along / (min(abs(along.x), abs(along.y)) + 0.03), -3.0, 3.0) / size * 0.4;
    vec3 smoothed = (texture(_MainTex, at - along).rgb + texture(_MainTex, at + along).rgb) * 0.5;
    return mix(middle, smoothed, edge);
}

vec3 curve(vec3 light)
{
    return clamp(light * (2.35 * light + 0.06) / (light * (2.2 * light + 0.75) + 0.14), 0.0, 1.0);
}

// Bright colours would drift towards yellow and cyan if each channel were bent alone: half of the result
// keeps the hue and only its strength is bent.
vec3 film(vec3 light)
{
    float strongest = max(light.r, max(light.g, max(light.b, 0.0001)));
    float bent = curve(vec3(strongest)).r;
    vec3 hue = mix(light / strongest, vec3(1.0), smoothstep(2.5, 14.0, strongest));
    return mix(curve(light), hue * bent, 0.6);
}

void main()
{
    vec3 color = sceneAt(uv);
#ifdef _DOF_ENABLED
    float soft = texture(_DoFMask, uv).r;
    if (soft > 0.0) color = mix(color, texture(_DoFBlur, uv).rgb, soft);
#endif
#ifdef _FOCUS_ENABLED
    float z = texture(_FocusDepth, uv).r * 2.0 - 1.0;
    float away = 2.0 * _FocusNear * _FocusFar / (_FocusFar + _FocusNear - z * (_FocusFar - _FocusNear));
    color = mix(color, texture(_FocusBlur, uv).rgb, smoothstep(_FocusRange, _FocusRange * 4.0, abs(away - _FocusDistance)) * 0.85);
#endif
#ifdef _BLOOM_ENABLED
    color += texture(_BloomTex, uv).rgb * _BloomIntensity * bloomStrength;
#endif
#ifdef _SIMPLE_COLOR_GRADE
    color = max((_ColorMatrix * vec4(color, 1.0)).rgb, 0.0);
#endif
    color = film(color * exposure);

    float light = dot(color, luma);
    color *= mix(shadowTint, lightTint, smoothstep(0.0, 0.7, light));
    color = mix(vec3(light), color, grade.y);
    color = sqrt(max(color, 0.0));
    color = mix(color, color * color * (3.0 - 2.0 * color), grade.x);
#if PASS == 0 && !defined(_IS_SCENE_CAMERA)
    vec2 edge = (uv - 0.5) * vec2(1.1, 1.0);
    color *= 1.0 - grade.z * smoothstep(0.18, 0.75, length(edge));
    // Grain hides the steps of eight bits in skies.
    float grain = fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584)))) - 0.5;
    result = vec4(color + grain / 200.0, 1.0);
#else
    result = vec4(color, clamp(texture(_MainTex, uv).a, 0.0, 1.0));
#endif
}
