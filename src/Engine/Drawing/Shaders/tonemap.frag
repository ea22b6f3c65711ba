#include light.glsl

// Bloom, exposure, tone mapping, colour grading, vignette and film grain.
in vec2 place;

uniform sampler2D scene;
uniform sampler2D bloom;
uniform vec3 darks; // 1 leaves a colour as it is
uniform vec3 lights;
uniform float effects; // 0 leaves out bloom, vignette and grain
uniform float margin; // how far from the border the bloom fades out, so that a picture without background shows no edges

out vec4 drawn;

void main()
{
    vec4 seen = texelFetch(scene, ivec2(gl_FragCoord.xy), 0);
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
