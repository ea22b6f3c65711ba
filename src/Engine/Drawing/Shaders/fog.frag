#include light.glsl
#include depth.glsl

// Fog with in-scattering: a soft glow around each lamp, and shafts of the key light.
in vec2 place;

uniform vec3 across;
uniform vec3 upward;
uniform vec3 ahead;
#if LEVEL >= 4
uniform sampler2D shadowMap;
uniform vec4 toShadow[4];
#endif

out vec4 drawn;

void main()
{
    vec2 middle = middleOf(place);
    vec3 ray = ahead + across * (middle.x * 2.0 - 1.0) * lens.z + upward * (middle.y * 2.0 - 1.0) * lens.w;
    float stretch = length(ray), far = min(deep(middle) * stretch, 60.0);
    ray /= stretch;

    float hidden = hides(far);
    vec3 light = air.rgb * hidden;
    for (int i = 0; i < lampCount; i++)
    {
        // The closed-form integral of a lamp's scattered light along the ray.
        vec3 to = eye - lamps[i * 2].xyz;
        float b = dot(ray, to), c = dot(to, to);
        float aside = inversesqrt(max(c - b * b, 0.0) + 0.06);
        float scattered = aside * (atan((far + b) * aside) - atan(b * aside));
        float window = clamp(1.0 - sqrt(max(c - b * b, 0.0)) * lamps[i * 2].w * 1.2, 0.0, 1.0);
        // Fades the glow of lamps near the camera, which would veil the player.
        light += lamps[i * 2 + 1].rgb * scattered * window * window * 0.16 * air.a * smoothstep(6.0, 110.0, c);
    }
#if LEVEL >= 4
    float step_ = min(far, 22.0) / 20.0, sum = 0.0;
    float start = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))));
    for (int i = 0; i < 20; i++)
    {
        vec4 p = vec4(eye + ray * (float(i) + start) * step_, 1.0);
        vec3 s = vec3(dot(toShadow[0], p), dot(toShadow[1], p), dot(toShadow[2], p)) * 0.5 + 0.5;
        sum += s.z - 0.001 > texture(shadowMap, s.xy).r ? 0.0 : 1.0;
    }
    light += keyLight * sum * step_ * 0.008 * air.a;
#endif
    drawn = vec4(light, 1.0 - hidden);
}
