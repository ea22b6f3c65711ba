namespace GreyBastion.Engine;

/// <summary>
/// An object in the world: a transform, children and components. It is assembled first and enters the world as a whole, through
/// <see cref="World.Add"/> or a parent that is in the world.
/// </summary>
public partial class SceneObject : Entity
{
    private readonly List<SceneObject> children = [];
    private readonly List<Behaviour> components = [];
    private bool isActive = true;

    /// <summary>An object with a name by which others may look it up.</summary>
    public SceneObject(string name = "") => Name = name;

    /// <summary>The name; not unique.</summary>
    public string Name { get; set; }

    /// <summary>The tag for triggers and casts, such as "Player".</summary>
    public string Tag { get; set; } = "";

    /// <summary>Its physics and drawing layer, 0 to 31.</summary>
    public int Layer { get; set; }

    /// <summary>The parent; null for a root.</summary>
    public SceneObject? Parent { get; private set; }

    /// <summary>Its children in order. They may be given when it is put together.</summary>
    public IReadOnlyList<SceneObject> Children
    {
        get => children;
        init => Array.ForEach([.. value], child => Add(child));
    }

    /// <summary>The children as a list, for hot loops: enumerating the interface allocates.</summary>
    internal List<SceneObject> ChildList => children;

    /// <summary>Its components in order. They may be given when it is put together.</summary>
    public IReadOnlyList<Behaviour> Components
    {
        get => components;
        init => Array.ForEach([.. value], component => Attach(component));
    }

    /// <summary>The object's own active flag; it is really active only if its parents are too.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value)
                return;
            isActive = value;
            Refresh();
        }
    }

    /// <summary>Whether it and all its parents are active, and it is in the world.</summary>
    public bool IsActiveInWorld
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            ActiveChanged();
        }
    }

    /// <summary>Whether it has entered the world.</summary>
    public bool IsInWorld => World != null;

    /// <summary>Whether it survives scene changes. Only applies to roots.</summary>
    public bool SurvivesScenes { get; set; }

    /// <summary>The names from the root down to it.</summary>
    public string Path => Parent == null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>Whether the pause that is on has stopped it.</summary>
    public bool IsPaused => World is { IsPaused: true } && IsStoppedHereOrAbove;

    internal bool IsStopped { get; set; }

    internal World? World { get; private set; }

    private bool IsStoppedHereOrAbove => IsStopped || Parent is { IsStoppedHereOrAbove: true };

    /// <summary>Creates a template by its path, below a parent or as a root; null when there is none of that name.</summary>
    public static SceneObject? Create(string template, SceneObject? parent = null)
    {
        if (Resources.Load<Template>(template) is not { } make)
            return null;
        var made = make();
        if (parent != null)
            parent.Add(made);
        else
            World.Current.Add(made);
        return made;
    }

    /// <summary>Adds a child, keeping its local transform.</summary>
    public T Add<T>(T child)
        where T : SceneObject
    {
        child.SetParent(this);
        return child;
    }

    /// <summary>Adds a component; if this object is active in the world, it is created before the call returns.</summary>
    public T Attach<T>(T component)
        where T : Behaviour
    {
        if (component.Owner != null)
            throw new InvalidOperationException($"{component.GetType().Name} already belongs to {component.Owner.Path}");
        component.Owner = this;
        components.Add(component);
        RefreshComponent(component);
        return component;
    }

    /// <summary>Moves it below another parent, or to the root, keeping its pose in its parent's space or in the world's.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPose = false)
    {
        if (ReferenceEquals(parent, Parent))
            return;
        for (var above = parent; above != null; above = above.Parent)
            if (ReferenceEquals(above, this))
                throw new InvalidOperationException($"{Path} can't be put below itself");
        var (position, rotation) = (Position, Rotation);
        var world = World;
        Parent?.children.Remove(this);
        world?.RemoveRoot(this);
        Parent = parent;
        parent?.children.Add(this);
        MoveInto(parent == null ? world : parent.World);
        if (parent == null)
            world?.AddRoot(this);
        MarkDirty();
        if (keepWorldPose)
            (Position, Rotation) = (position, rotation);
        Refresh();
    }

    /// <summary>Changes its position among its siblings, and so its drawing and layout order.</summary>
    public void MoveToIndex(int index)
    {
        if (Parent == null)
            return;
        Parent.children.Remove(this);
        Parent.children.Insert(Math.Clamp(index, 0, Parent.children.Count), this);
        Parent.ChildrenChanged();
    }

    /// <summary>A component by type or base type; null when there is none.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found && !component.IsDestroyed)
                return found;
        return null;
    }

    /// <summary>The first such component here or below, inactive objects included.</summary>
    public T? GetBelow<T>()
        where T : class
    {
        if (Get<T>() is { } own)
            return own;
        foreach (var child in children)
            if (child.GetBelow<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>All such components here and below in order, inactive objects included.</summary>
    public IEnumerable<T> AllBelow<T>()
        where T : class
    {
        foreach (var component in components.ToArray())
            if (component is T found && !component.IsDestroyed)
                yield return found;
        foreach (var child in children.ToArray())
        foreach (var found in child.AllBelow<T>())
            yield return found;
    }

    /// <summary>Adds all such components here and below to a list, which allocates nothing.</summary>
    public void FindBelow<T>(List<T> found)
        where T : class
    {
        foreach (var component in components)
            if (component is T one && !component.IsDestroyed)
                found.Add(one);
        foreach (var child in children)
            child.FindBelow(found);
    }

    /// <summary>The first such component here or above.</summary>
    public T? GetAbove<T>()
        where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>A child by name, or further down by a path of names; null when there is none.</summary>
    public SceneObject? Child(string path)
    {
        var cut = path.IndexOf('/');
        var name = cut < 0 ? path : path[..cut];
        foreach (var child in children)
            if (child.Name == name && !child.IsDestroyed)
                return cut < 0 ? child : child.Child(path[(cut + 1)..]);
        return null;
    }

    /// <summary>Sets the layer here and on everything below.</summary>
    public void SetLayerBelow(int layer)
    {
        Layer = layer;
        foreach (var child in children)
            child.SetLayerBelow(layer);
    }

    /// <summary>Destroys it and its descendants. It reads as destroyed at once and is removed at the end of the tick.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        MarkDestroyed();
        if (World != null)
            World.RemoveDestroyed(this);
        else
            Parent?.children.Remove(this);
    }

    /// <summary>Destroys it after a delay in game time.</summary>
    public void Destroy(float seconds) => Tween.Delay(this, seconds, Destroy);

    /// <inheritdoc/>
    public override string ToString() => Path;

    /// <summary>Called when children were added, removed or reordered.</summary>
    protected virtual void ChildrenChanged() { }

    /// <summary>Called when it becomes active or inactive in the world.</summary>
    protected virtual void ActiveChanged() { }

    internal void Remove(Behaviour component)
    {
        if (component.IsDestroyed)
            return;
        component.IsDestroyed = true;
        World?.RemoveDestroyed(component);
    }

    internal void EnterWorld(World world)
    {
        MoveInto(world);
        Refresh();
    }

    /// <summary>Removes it and its descendants from the world and runs their last callbacks, children first to last.</summary>
    internal void Leave()
    {
        Parent?.children.Remove(this);
        Parent?.ChildrenChanged();
        World?.RemoveRoot(this);
        EndBelow();
    }

    internal void End(Behaviour component)
    {
        components.Remove(component);
        if (component.IsRunning)
            Callbacks.Disable(component);
        if (component.WasCreated)
            Callbacks.Guard(component, static c => c.OnDestroy());
        component.IsDestroyed = true;
    }

    internal void RefreshComponent(Behaviour component)
    {
        if (IsActiveInWorld && !component.IsDestroyed && !component.WasCreated)
        {
            component.WasCreated = true;
            Callbacks.Guard(component, static c => c.OnCreate());
        }
        var shouldRun = IsActiveInWorld && component.IsEnabled && !component.IsDestroyed;
        if (shouldRun == component.IsRunning)
            return;
        if (shouldRun)
            Callbacks.Enable(component);
        else
            Callbacks.Disable(component);
    }

    private void MoveInto(World? world)
    {
        if (ReferenceEquals(World, world))
            return;
        World = world;
        foreach (var child in children)
            child.MoveInto(world);
        Parent?.ChildrenChanged();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (var component in components)
            component.IsDestroyed = true;
        World?.Tweens.Cancel(this);
        foreach (var child in children)
            child.MarkDestroyed();
    }

    private void EndBelow()
    {
        IsActiveInWorld = false;
        for (var i = 0; i < components.Count; i++)
            if (components[i].IsRunning)
                Callbacks.Disable(components[i]);
        while (children.Count > 0)
        {
            var child = children[0];
            children.RemoveAt(0);
            child.EndBelow();
        }
        while (components.Count > 0)
            End(components[^1]);
        World?.Tweens.Cancel(this);
        World = null;
    }

    /// <summary>Applies the active flags: first all components are created, then all are enabled.</summary>
    private void Refresh()
    {
        if (World == null && !IsActiveInWorld)
            return;
        Create(Parent?.IsActiveInWorld ?? true);
        RefreshEnabled();
    }

    private void Create(bool isParentActive)
    {
        IsActiveInWorld = World != null && isParentActive && isActive && !IsDestroyed;
        if (IsActiveInWorld)
            for (var i = 0; i < components.Count && IsActiveInWorld; i++)
                if (components[i] is { WasCreated: false, IsDestroyed: false } component)
                {
                    component.WasCreated = true;
                    Callbacks.Guard(component, static c => c.OnCreate());
                }
        for (var i = 0; i < children.Count; i++)
            children[i].Create(IsActiveInWorld);
    }

    private void RefreshEnabled()
    {
        for (var i = 0; i < components.Count; i++)
            RefreshComponent(components[i]);
        for (var i = 0; i < children.Count; i++)
            children[i].RefreshEnabled();
    }
}
