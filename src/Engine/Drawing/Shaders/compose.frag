// Combines the scene with ambient occlusion, floor reflections and fog.
in vec2 place;

uniform sampler2D scene;
uniform sampler2D airLight;
#if LEVEL >= 3
uniform sampler2D corners;
uniform sampler2D mirrored;
uniform vec2 step_; // the texel size of those two
#endif

out vec4 drawn;

#if LEVEL >= 3
// Averages four neighbours to remove the sampling noise.
vec4 calm(sampler2D from)
{
    return 0.25 * (texture(from, place + step_ * vec2(-0.75, -0.25)) + texture(from, place + step_ * vec2(0.25, -0.75)) + texture(from, place + step_ * vec2(0.75, 0.25)) + texture(from, place + step_ * vec2(-0.25, 0.75)));
}
#endif

void main()
{
    vec4 seen = texelFetch(scene, ivec2(gl_FragCoord.xy), 0);
    vec3 light = seen.rgb;
#if LEVEL >= 3
    light = light * calm(corners).r + texture(mirrored, place).rgb;
#endif
    vec4 through = texture(airLight, place);
    drawn = vec4((light * through.a + through.rgb) * seen.a, seen.a);
}
