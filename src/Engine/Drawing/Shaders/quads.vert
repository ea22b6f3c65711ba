layout(location = 0) in vec3 position;
layout(location = 1) in vec2 corner;
layout(location = 2) in vec4 light;
layout(location = 3) in float softness;

uniform vec4 toClip[4];

out vec3 at;
out vec2 place;
out vec4 colour;
out float soft;

void main()
{
    at = position;
    place = corner;
    colour = light;
    soft = softness;
    vec4 p = vec4(position, 1.0);
    gl_Position = vec4(dot(toClip[0], p), dot(toClip[1], p), dot(toClip[2], p), dot(toClip[3], p));
}
