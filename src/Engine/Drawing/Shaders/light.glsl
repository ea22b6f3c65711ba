// What all lit shaders share: key and ambient light, lamps and fog.
uniform vec3 eye;
uniform vec3 keyFrom;
uniform vec3 keyLight;
uniform vec3 skyLight;
uniform vec3 groundLight;
uniform vec4 air; // fog colour, density
uniform vec4 lamps[LAMPS * 2]; // position and 1 / range, then colour
uniform int lampCount;
uniform float exposure;

// A safe normalize: a zero vector would give NaN, which bloom would spread over the picture.
vec3 unit(vec3 way)
{
    return way * inversesqrt(dot(way, way) + 1e-12);
}

// How much the fog hides at a distance. It thickens no further after 60 m, so that a skyline and the moon shine through.
float hides(float far)
{
    float thick = min(far, 60.0) * air.a;
    return 1.0 - exp(-thick * thick);
}

// A lamp's light is the first, which is 0 from its range on, divided by the second.
float within(float squared, float oneByReach)
{
    float window = clamp(1.0 - squared * oneByReach * oneByReach, 0.0, 1.0);
    return window * window;
}

float fades(float squared)
{
    return 0.8 + 0.5 * squared;
}

// Filmic tone mapping and gamma encoding.
vec3 develop(vec3 light)
{
    light = clamp(light * (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14), 0.0, 1.0);
    // As pow(light, 1 / 2.2), to half a step of an 8-bit colour.
    vec3 root = sqrt(light);
    return 1.0082 * root - 0.0798 * light + 0.0697 * sqrt(root);
}
