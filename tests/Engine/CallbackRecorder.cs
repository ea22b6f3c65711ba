namespace GreyBastion.Tests;

/// <summary>A component that records its callbacks.</summary>
internal sealed class CallbackRecorder(string name, List<string> log) : Behaviour
{
    public Action? WhenCreated { get; init; }

    protected override void OnCreate()
    {
        log.Add($"{name} created");
        WhenCreated?.Invoke();
    }

    protected override void OnEnable() => log.Add($"{name} enabled");

    protected override void OnStart() => log.Add($"{name} started");

    protected override void OnFrame() => log.Add($"{name} frame");

    protected override void OnTriggerEnter(Collider own, Collider other) => log.Add($"{name} met {other.Owner.Name}");

    protected override void OnTriggerExit(Collider own, Collider other) => log.Add($"{name} lost {other.Owner.Name}");

    protected override void OnDisable() => log.Add($"{name} disabled");

    protected override void OnDestroy() => log.Add($"{name} destroyed");
}
