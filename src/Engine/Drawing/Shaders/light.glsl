// What every lit surface shares: the room's light, its lamps, and its air.
uniform vec3 eye;
uniform vec3 keyFrom;
uniform vec3 keyLight;
uniform vec3 skyLight;
uniform vec3 groundLight;
uniform vec4 air; // colour, thickness
uniform vec4 lamps[24]; // place and 1 / reach, then light
uniform int lampCount;
uniform float exposure;

// A direction without length stays one: graphics cards make no number of it, and the bloom would spread that over the picture.
vec3 unit(vec3 way)
{
    return way * inversesqrt(dot(way, way) + 1e-12);
}

float hides(float far)
{
    float thick = far * air.a;
    return 1.0 - exp(-thick * thick);
}

// How much of a lamp arrives after so many metres; nothing at the end of its reach.
float arrives(float squared, float oneByReach)
{
    float window = clamp(1.0 - squared * oneByReach * oneByReach, 0.0, 1.0);
    return window * window / (0.8 + 0.5 * squared);
}

// The filmic curve from light to what a screen shows.
vec3 develop(vec3 light)
{
    light = clamp(light * (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14), 0.0, 1.0);
    return pow(light, vec3(1.0 / 2.2));
}
