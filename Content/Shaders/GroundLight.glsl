// The place's baked light, for things that walk over its ground. Needs Light.
uniform sampler2D bakedLight;   // light of lamps and fires, open sky
uniform vec4 bakedPlace;        // corner and size of the area that it covers

// Light from everywhere but the sun, for something that stands at a spot of the ground.
vec3 lightAround(vec3 foot, vec3 place, vec3 normal)
{
    vec4 baked = textureLod(bakedLight, (foot.xz - bakedPlace.xy) / bakedPlace.zw, 0.0);
    return hemisphere(normal) * mix(0.6, 1.0, baked.a) + baked.rgb * baked.rgb * 3.0 + flashAt(place, normal);
}
