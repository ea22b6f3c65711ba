// Bloom upsampling, added to the next larger target.
in vec2 place;

uniform sampler2D source;
uniform vec2 step_;

out vec4 drawn;

void main()
{
    vec3 sum = texture(source, place + step_ * vec2(-1, 0)).rgb + texture(source, place + step_ * vec2(1, 0)).rgb
        + texture(source, place + step_ * vec2(0, -1)).rgb + texture(source, place + step_ * vec2(0, 1)).rgb;
    sum *= 2.0;
    sum += texture(source, place + step_ * vec2(-1, -1)).rgb + texture(source, place + step_ * vec2(1, -1)).rgb
        + texture(source, place + step_ * vec2(-1, 1)).rgb + texture(source, place + step_ * vec2(1, 1)).rgb;
    drawn = vec4(sum / 12.0, 1.0);
}
