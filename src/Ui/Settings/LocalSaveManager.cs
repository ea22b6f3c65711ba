namespace GreyBastion.Ui;

/// <summary>The settings of this device, stored in the preferences under the names of their keys.</summary>
public static class LocalSaveManager
{
    private static readonly string[] names = Enum.GetNames<LocalSaveKey>();

    private static Preferences Store => World.Current.Preferences;

    /// <summary>The graphics level that suits this computer.</summary>
    public static int DefaultLevel =>
        World.Current.Stage is { HasGpu: true } stage
            ? DetermineTheQualityByRam(stage.MonitorWidth, GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20)
            : 0;

    /// <summary>The default graphics level for a monitor and an amount of memory; never the highest.</summary>
    public static int DetermineTheQualityByRam(int monitorWidth, long megabytes) =>
        (monitorWidth, megabytes) switch
        {
            (<= 1186, _) or (_, <= 1224) => 0,
            (_, <= 2048) => 2,
            (<= 1384, > 3072) => 1,
            _ => 3,
        };

    /// <summary>Stores the default of every setting that is missing, and brings the others into their range.</summary>
    public static void InitSave()
    {
        foreach (var key in Enum.GetValues<LocalSaveKey>())
            if (RangeOf(key) != null)
                SetFloat(key, GetFloat(key));
            else
                SetInt(key, GetInt(key));
        Save();
    }

    /// <summary>A whole-number setting, or its default.</summary>
    public static int GetInt(LocalSaveKey key) =>
        Store.GetInt(
            names[(int)key],
            key is LocalSaveKey.GameSetting_MorphResolution or LocalSaveKey.GameSetting_GraphicValue ? DefaultLevel : 0
        );

    /// <summary>A slider's setting within its range, or its default.</summary>
    public static float GetFloat(LocalSaveKey key)
    {
        var (min, max, fallback) = RangeOf(key)!.Value;
        return Store.GetFloat(names[(int)key], fallback) is var value && float.IsFinite(value) ? Math.Clamp(value, min, max) : fallback;
    }

    /// <summary>Changes a setting without writing the file.</summary>
    public static void SetInt(LocalSaveKey key, int value) => Store.Set(names[(int)key], value);

    /// <inheritdoc cref="SetInt"/>
    public static void SetFloat(LocalSaveKey key, float value) => Store.Set(names[(int)key], value);

    /// <summary>Writes the settings to disk.</summary>
    public static void Save() => Store.Flush();

    /// <summary>The range and default of a slider's setting; null for the others.</summary>
    public static (float Min, float Max, float Default)? RangeOf(LocalSaveKey key) =>
        key switch
        {
            LocalSaveKey.GameSetting_CameraRotationSensitivityValue => (0.1f, 1, 0.5f),
            LocalSaveKey.GameSetting_CameraDistance => (4, 12, 8.5f),
            LocalSaveKey.GameSetting_CameraFocusTagetSpeed => (1, 10, 1),
            _ => null,
        };
}
