// Combines the scene with ambient occlusion, floor reflections and fog.
in vec2 place;

uniform sampler2D scene;
uniform sampler2D airLight;
#if LEVEL >= 3
uniform sampler2D corners;
uniform sampler2D mirrored;
uniform sampler2D depths;
uniform vec2 step_; // the texel size of the first two
#endif

out vec4 drawn;

#if LEVEL >= 3
float near(vec2 spot)
{
    // Falls with the distance, in proportion. A quarter of a texel aside, as rounding would choose between several.
    return 1.0 - texture(depths, spot - step_ * 0.125).r;
}

// How far a place that was drawn small belongs to what is seen here, and not to something before or behind it.
float same(vec2 spot, float here)
{
    return clamp(1.5 - 10.0 * abs(near(spot) / here - 1.0), 0.001, 1.0);
}

// Averages four neighbours to remove the sampling noise.
float calm(sampler2D from, float here)
{
    float sum = 0.0, count = 0.0;
    for (int i = 0; i < 4; i++)
    {
        vec2 spot = place + step_ * (i == 0 ? vec2(-0.75, -0.25) : i == 1 ? vec2(0.25, -0.75) : i == 2 ? vec2(0.75, 0.25) : vec2(-0.25, 0.75));
        float weight = same(spot, here);
        sum += texture(from, spot).r * weight;
        count += weight;
    }
    return sum / count;
}

// The fog of the nearest four places that lie as far away, or outlines would be seen through the fog beside them.
vec4 air(float here)
{
    vec2 size = vec2(textureSize(airLight, 0)), at = place * size - 0.5, part = fract(at);
    ivec2 first = ivec2(floor(at)), last = textureSize(airLight, 0) - 1;
    vec4 sum = vec4(0.0);
    float count = 0.0;
    for (int i = 0; i < 4; i++)
    {
        ivec2 next = ivec2(i & 1, i >> 1), texel = clamp(first + next, ivec2(0), last);
        vec2 share = mix(1.0 - part, part, vec2(next));
        float weight = (share.x * share.y + 0.001) * same((vec2(texel) + 0.5) / size, here);
        sum += texelFetch(airLight, texel, 0) * weight;
        count += weight;
    }
    return sum / count;
}
#endif

void main()
{
    vec4 seen = texelFetch(scene, ivec2(gl_FragCoord.xy), 0);
    vec3 light = seen.rgb;
#if LEVEL >= 3
    float here = max(near(place), 0.0001);
    light = light * calm(corners, here) + texture(mirrored, place).rgb;
    vec4 through = air(here);
#else
    vec4 through = texture(airLight, place);
#endif
    drawn = vec4((light * through.a + through.rgb) * seen.a, seen.a);
}
