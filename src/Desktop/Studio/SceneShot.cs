namespace GreyBastion.Desktop;

/// <summary>A scene after some time.</summary>
internal static class SceneShot
{
    public static void Draw(string name, string file, Options options)
    {
        using var host = Studio.Open(options, () => World.Current.Scenes.Load(name));
        while (host.IsOpen && host.World.Scenes.Active != name && host.World.Ticks < 600)
            host.Run(1);
        if (Camera.Main == null)
            host.World.Add(new SceneObject("Camera") { LocalPosition = new(1.2f, 2, -4.6f), LocalRotation = Angles.Turn(8, -6, 0), Components = [new Camera { FieldOfView = 50 }] });
        host.Run(options.Number("ticks", 60));
        host.Save(file);
    }
}
