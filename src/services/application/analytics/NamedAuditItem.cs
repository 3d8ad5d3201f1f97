/// <summary>A name by which events are told apart, in whatever letter case. Names of different kinds are never equal.</summary>
public abstract class NamedAuditItem : IEquatable<NamedAuditItem>
{
    protected NamedAuditItem(string name)
    {
        ArgumentException.ThrowIfNullOrWhiteSpace(name);
        Name = name;
    }

    public string Name { get; }

    public static bool operator ==(NamedAuditItem? one, NamedAuditItem? other) => one?.Equals(other) ?? other is null;

    public static bool operator !=(NamedAuditItem? one, NamedAuditItem? other) => !(one == other);

    public bool Equals(NamedAuditItem? other) =>
        other is not null && other.GetType() == GetType() && Name.Equals(other.Name, StringComparison.OrdinalIgnoreCase);

    public override bool Equals(object? other) => Equals(other as NamedAuditItem);

    public override int GetHashCode() => StringComparer.OrdinalIgnoreCase.GetHashCode(Name);

    public override string ToString() => Name;
}

public sealed class AnalyticEventClass(string name) : NamedAuditItem(name)
{
    public static readonly AnalyticEventClass Game = new(nameof(Game));
}

public sealed class AnalyticEventType(string name) : NamedAuditItem(name);

public sealed class AnalyticEventVerb(string name) : NamedAuditItem(name)
{
    public static readonly AnalyticEventVerb Start = new(nameof(Start));
    public static readonly AnalyticEventVerb End = new(nameof(End));
}

public static class GameEventTypes
{
    public static readonly AnalyticEventType Play = new(nameof(Play));
}
