// The camera's ScreenEffect.
uniform vec4 vignette;
uniform vec2 effect; // desaturation, flash

vec4 applyEffect(vec4 colour, vec2 uv)
{
    float grey = dot(colour.rgb, vec3(0.3, 0.55, 0.15));
    vec3 shown = mix(colour.rgb, vec3(grey), effect.x) * (1.0 + effect.y);
    vec2 fromCentre = (uv - 0.5) * 2.0;
    float edge = smoothstep(0.2, 1.5, dot(fromCentre, fromCentre));
    return vec4(mix(shown, vignette.rgb * (0.55 + grey), edge * vignette.a), colour.a);
}
