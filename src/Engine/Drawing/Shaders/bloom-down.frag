// Bloom downsampling; the first step keeps only what is above the threshold.
in vec2 place;

uniform sampler2D source;
uniform vec2 step_;
uniform float threshold;
uniform float gain;

out vec4 drawn;

vec3 take(vec2 spot)
{
    vec3 light = min(texture(source, spot).rgb, 24.0);
    float bright = max(light.r, max(light.g, light.b));
    return threshold > 0.0 ? light * max(bright - threshold, 0.0) / max(bright, 0.001) / (1.0 + bright * 0.12) : light;
}

void main()
{
    vec3 sum = take(place) * 4.0;
    sum += take(place + step_ * vec2(-1, -1)) + take(place + step_ * vec2(1, -1)) + take(place + step_ * vec2(-1, 1)) + take(place + step_ * vec2(1, 1));
    drawn = vec4(sum * (gain / 8.0), 1.0);
}
