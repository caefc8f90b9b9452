// How much sun reaches a spot, for fragment programs.
uniform sampler2D shadowMap;

float lit(vec2 texel, float depth)
{
    return step(depth, texture(shadowMap, texel).r);
}

// A smooth window over the map: 3 x 3 (or, for soft shadows, 4 x 4) samples with sliding weights.
float sunAt(vec3 place)
{
    if (any(greaterThan(abs(place - 0.5), vec3(0.499)))) return 1.0;
    float size = float(textureSize(shadowMap, 0).x);
    vec2 corner = place.xy * size - 0.5;
    vec2 slide = fract(corner);
    vec2 first = (floor(corner) + 0.5) / size;
    float step1 = 1.0 / size;
    float depth = place.z - 0.0008;
#ifdef SOFT_SHADOWS
    // Mostly all of it is in the sun, or nothing. Eight samples tell, and the others are saved.
    vec2 last = first + step1 * 2.0;
    float few = lit(first, depth) + lit(first + vec2(step1, 0.0), depth) + lit(first + vec2(0.0, step1), depth) + lit(first + vec2(step1), depth)
              + lit(first - step1, depth) + lit(last, depth) + lit(vec2(first.x - step1, last.y), depth) + lit(vec2(last.x, first.y - step1), depth);
    if (few == 0.0 || few == 8.0) return few / 8.0;

    float sum = 0.0;
    for (int y = 0; y < 4; y++)
    {
        vec2 at = first + vec2(-1.0, float(y) - 1.0) * step1;
        float row = lit(at, depth) * (1.0 - slide.x) + lit(at + vec2(step1, 0.0), depth)
                  + lit(at + vec2(step1 * 2.0, 0.0), depth) + lit(at + vec2(step1 * 3.0, 0.0), depth) * slide.x;
        sum += row * (y == 0 ? 1.0 - slide.y : y == 3 ? slide.y : 1.0);
    }
    return sum / 9.0;
#else
    float upper = mix(lit(first, depth), lit(first + vec2(step1, 0.0), depth), slide.x);
    float lower = mix(lit(first + vec2(0.0, step1), depth), lit(first + vec2(step1), depth), slide.x);
    return mix(upper, lower, slide.y);
#endif
}
