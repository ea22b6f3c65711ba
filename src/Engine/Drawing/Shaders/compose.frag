// The scene seen through the air, with the corners where little light gets in darkened.
in vec2 place;

uniform sampler2D scene;
uniform sampler2D airLight;
#if LEVEL >= 3
uniform sampler2D corners;
#endif

out vec4 drawn;

void main()
{
    vec4 seen = texture(scene, place);
    vec3 light = seen.rgb;
#if LEVEL >= 3
    light *= texture(corners, place).r;
#endif
    vec4 through = texture(airLight, place);
    drawn = vec4((light * through.a + through.rgb) * seen.a, seen.a);
}
