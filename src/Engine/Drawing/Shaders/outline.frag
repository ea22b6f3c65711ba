out vec4 drawn;

void main()
{
    drawn = vec4(1.0);
}
