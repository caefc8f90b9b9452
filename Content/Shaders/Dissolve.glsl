// A figure that fades out or in crumbles along a noise that sticks to its body. Gives how near a spot is to the edge.
in vec3 rest;
uniform float sceneTime;

float dissolve()
{
#if defined(_DISSOLVE_ON) || defined(_DISSOLVE_OFF)
    float passed = clamp((sceneTime - _DissolveStartTime) / max(_DissolveDuration, 0.001), 0.0, 1.0);
    vec3 grain = rest * 11.0;
    float noise = 0.5 + 0.25 * (sin(grain.x + 2.1 * sin(grain.y * 0.7)) * cos(grain.y - 1.3 * sin(grain.z * 0.8)) + sin(grain.z * 1.3 + grain.x * 0.6))
        + 0.06 * sin(dot(grain, vec3(3.1, 4.3, 2.7)));
#ifdef _DISSOLVE_ON
    float left = noise - passed * 1.15;
#else
    float left = passed * 1.15 - noise;
#endif
    if (left < 0.0) discard;
    return 1.0 - smoothstep(0.0, 0.12, left);
#else
    return 0.0;
#endif
}
