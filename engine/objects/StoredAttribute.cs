namespace Engine;

/// <summary>
/// Marks a private field or a property that templates may set and copies take over. Public fields are stored without it.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class StoredAttribute(string? name = null) : Attribute
{
    /// <summary>The name in templates, where it differs from the member's own.</summary>
    public string? Name { get; } = name;
}

/// <summary>Keeps a public field out of templates and copies.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotStoredAttribute : Attribute;

/// <summary>Orders the frame hooks of a component type; smaller numbers come first, others stand at 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>Names a component type that must sit on the same object; it is added first where it is missing.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAttribute(Type type) : Attribute
{
    public Type Type { get; } = type;
}
