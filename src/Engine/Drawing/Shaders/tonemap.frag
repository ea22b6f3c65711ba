#include light.glsl
#include depth.glsl

// Bloom, exposure, tone mapping, colour grading, vignette and film grain.
in vec2 place;

uniform sampler2D scene;
uniform sampler2D bloom;
uniform vec3 darks; // 1 leaves a colour as it is
uniform vec3 lights;
uniform float effects; // 0 leaves out bloom, vignette and grain
uniform float focus; // metres from which on the background is out of focus; 0 when everything is sharp
uniform float margin; // how far from the border the bloom fades out, so that a picture without background shows no edges

out vec4 drawn;

// How far a place is out of focus, from 0 to 1.
float blurred(vec2 at)
{
    return smoothstep(0.0, 0.6, deep(at) - focus);
}

// Spreads the background over a disc, and leaves out what stands before it. The eye goes to the brighter person.
vec3 soften(vec3 light)
{
    float far = blurred(place);
    if (far == 0.0)
        return light;
    float start = 6.2831853 * fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))));
    vec2 way = vec2(cos(start) * lens.w / lens.z, sin(start)) * (0.0026 * far);
    vec2 size = vec2(textureSize(scene, 0));
    vec4 sum = vec4(light, 1.0);
    for (int i = 1; i < 32; i++)
    {
        way = vec2(way.x * -0.7373688 - way.y * 0.6754903 * lens.w / lens.z, way.x * 0.6754903 * lens.z / lens.w - way.y * 0.7373688); // the golden angle
        // From the middle of a pixel: between two, a person's outline would mix with the background, and sparkle in it.
        vec2 at = (floor((place + way * sqrt(float(i))) * size) + 0.5) / size;
        sum += vec4(min(textureLod(scene, at, 0.0).rgb, vec3(4.0)), 1.0) * blurred(at);
    }
    return sum.rgb / sum.a * mix(1.0, 0.55, far);
}

void main()
{
    vec4 seen = texelFetch(scene, ivec2(gl_FragCoord.xy), 0);
    if (focus > 0.0)
        seen.rgb = soften(seen.rgb);
    vec2 aside = place - 0.5;
    float inside = 0.5 - max(abs(aside.x), abs(aside.y));
    float glow = margin > 0.0 ? smoothstep(0.0, margin, inside) : 1.0;
    vec3 light = seen.rgb + (effects > 0.0 ? texture(bloom, place).rgb * 0.16 * glow : vec3(0.0));
    light *= (1.0 - dot(aside, aside) * 0.65 * effects) * exposure;
    vec3 shown = develop(light);
    shown = mix(shown, shown * shown * (3.0 - 2.0 * shown), 0.22);
    float grey = dot(shown, vec3(0.3, 0.55, 0.15));
    shown = mix(vec3(grey), shown, 1.1) * mix(darks, lights, grey);
    shown += (fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) - 0.5) * 0.010 * effects * seen.a;
    drawn = vec4(shown, seen.a);
}
