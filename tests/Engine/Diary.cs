namespace GreyBastion.Tests;

/// <summary>A component that writes down what happens to it.</summary>
internal sealed class Diary(string name, List<string> pages) : Behaviour
{
    public Action? WhenCreated { get; init; }

    protected override void OnCreate()
    {
        pages.Add($"{name} created");
        WhenCreated?.Invoke();
    }

    protected override void OnEnable() => pages.Add($"{name} enabled");

    protected override void OnStart() => pages.Add($"{name} started");

    protected override void OnFrame() => pages.Add($"{name} frame");

    protected override void OnTriggerEnter(Collider own, Collider other) => pages.Add($"{name} met {other.Owner.Name}");

    protected override void OnTriggerExit(Collider own, Collider other) => pages.Add($"{name} lost {other.Owner.Name}");

    protected override void OnDisable() => pages.Add($"{name} disabled");

    protected override void OnDestroy() => pages.Add($"{name} destroyed");
}
