/// <summary>
/// What a member of a service answers while the service is not built, where false, zero or nothing would mislead its callers.
/// </summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Property)]
public sealed class WhenAbsentAttribute(object answer) : Attribute
{
    public object Answer { get; } = answer;
}
