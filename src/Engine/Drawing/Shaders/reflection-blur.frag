// Blurs the reflections, mostly vertically, for rough floors and to remove the ray march's noise.
in vec2 place;

uniform sampler2D mirrored;
uniform vec2 step_;

out vec4 drawn;

void main()
{
    vec4 sum = vec4(0);
    float total = 0.0;
    for (int y = -4; y <= 4; y++)
        for (int x = -1; x <= 1; x++)
        {
            float weight = exp(-0.12 * float(y * y) - 0.5 * float(x * x));
            sum += texture(mirrored, place + vec2(x, y) * vec2(1.3, 1.7) * step_) * weight;
            total += weight;
        }
    drawn = sum / total;
}
