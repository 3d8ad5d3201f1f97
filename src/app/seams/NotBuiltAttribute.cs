/// <summary>
/// Marks a type or member that is declared for its callers and answers neutrally until its feature is built. A class that many parts
/// fill names the missing part; whoever builds the part takes the mark away.
/// </summary>
[AttributeUsage(AttributeTargets.All, AllowMultiple = true, Inherited = false)]
public sealed class NotBuiltAttribute(string part = "") : Attribute
{
    public string Part { get; } = part;
}
