namespace GreyBastion.Art;

/// <summary>An area of the dark zone: the open sky and street lamps of the wasteland, with its own walls, ground, props and weather.</summary>
/// <param name="walls">Whose walls it has.</param>
/// <param name="furniture">Whose props stand among the wrecks.</param>
/// <param name="ground">What its ground is made of.</param>
/// <param name="light">The colour of its moon or sun.</param>
/// <param name="fog">The colour of its fog.</param>
/// <param name="weather">What drifts through its air.</param>
internal sealed class DarkZoneTheme(Theme walls, Theme furniture, Surface ground, Colour light, Colour fog, AmbientParticles weather) : WastelandTheme
{
    public override Mood Mood =>
        field ??= base.Mood with
        {
            Key = light,
            KeyStrength = 0.95f,
            Sky = fog.Mix(light, 0.34f),
            Ground = fog.Mix(light, 0.14f),
            FillStrength = 0.85f,
            Fog = fog * 1.2f,
            Rim = light.Mix(Colour.White, 0.3f),
            AmbientParticles = weather,
        };

    public override Surface Floor => ground;

    public override string Ambience => weather.Length > 0 ? "Rain" : base.Ambience;

    public override Weathering WallWear => walls.WallWear;

    public override int Bays => walls.Bays;

    public override float BayWidth => walls.BayWidth;

    public override float PillarRadius => walls.PillarRadius;

    public override Model Bay(float width, float height, int variant) => walls.Bay(width, height, variant);

    public override Model Pipes(float width, float height, int variant) => walls.Pipes(width, height, variant);

    public override Model Pillar(float height) => walls.Pillar(height);

    public override Model Gate(float width, float opening, float height, bool isOnMainPath) => walls.Gate(width, opening, height, isOnMainPath);

    protected override IEnumerable<RoomProp> CreateProps() =>
        furniture.Props.Union(Themes.Outside.Props.Where(static prop => prop.Placement is PropPlacement.Free or PropPlacement.Floor));
}
