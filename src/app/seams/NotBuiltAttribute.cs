/// <summary>
/// Marks a type, or single members of one, that others already call but nobody has built: it answers neutrally.
/// Whoever builds it takes the mark away.
/// </summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Struct | AttributeTargets.Method | AttributeTargets.Property | AttributeTargets.Event
    | AttributeTargets.Constructor, AllowMultiple = true)]
public sealed class NotBuiltAttribute(string part = "") : Attribute
{
    /// <summary>Which side of a large class it is.</summary>
    public string Part { get; } = part;
}
