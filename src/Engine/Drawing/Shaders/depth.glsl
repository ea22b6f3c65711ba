// Reads how far away the scene is.
uniform sampler2D depths;
uniform vec4 lens; // near, far, slopes of the view

// The middle of the texel that is read for a place. A pass of another size looks exactly between several texels, where rounding
// would choose another one from line to line, so a quarter of a texel decides.
vec2 middleOf(vec2 spot)
{
    vec2 size = vec2(textureSize(depths, 0));
    return (floor(spot * size - 0.25) + 0.5) / size;
}

float deep(vec2 spot)
{
    float z = textureLod(depths, spot, 0.0).r * 2.0 - 1.0;
    return 2.0 * lens.x * lens.y / (lens.y + lens.x - z * (lens.y - lens.x));
}
