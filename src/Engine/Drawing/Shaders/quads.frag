#include light.glsl

in vec3 at;
in vec2 place;
in vec4 colour;
in float soft;

uniform sampler2D sheet;
#if LEVEL >= 2
uniform sampler2D depths;
uniform vec4 lens; // near, far, and one by the target's size
#endif

out vec4 drawn;

// The colour is premultiplied; with alpha 0 it is additive.
void main()
{
    vec4 texel = texture(sheet, place);
    vec4 result = vec4(texel.rgb * colour.rgb, colour.a) * texel.a;
    float far = length(eye - at);
#if LEVEL >= 2
    float z = texture(depths, gl_FragCoord.xy * lens.zw).r * 2.0 - 1.0;
    float behind = 2.0 * lens.x * lens.y / (lens.y + lens.x - z * (lens.y - lens.x));
    float here = gl_FragCoord.z * 2.0 - 1.0;
    float mine = 2.0 * lens.x * lens.y / (lens.y + lens.x - here * (lens.y - lens.x));
    if (mine > behind + 0.002)
        discard;
    result *= soft > 0.0 ? clamp((behind - mine) / soft, 0.0, 1.0) : 1.0;
#endif
    float hidden = hides(far);
    result.rgb = mix(result.rgb, air.rgb * result.a, hidden);
#if LEVEL == 0
    // The target is already tone-mapped, so blended and additive colours are approximately tone-mapped here.
    vec3 light = result.rgb * exposure;
    result.rgb = sqrt(clamp(light * result.a, 0.0, 1.0)) + (1.0 - exp(-1.8 * light)) * (1.0 - result.a);
#endif
    drawn = result;
}
