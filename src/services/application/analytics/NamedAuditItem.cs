/// <summary>A name by which events are told apart, in whatever letter case. Names of different kinds are never equal.</summary>
public abstract class NamedAuditItem : IEquatable<NamedAuditItem>
{
    /// <summary>
    /// A null or blank name throws here, so equality, hashing and ToString can use Name without
    /// checking it again.
    /// </summary>
    protected NamedAuditItem(string name)
    {
        ArgumentException.ThrowIfNullOrWhiteSpace(name);
        Name = name;
    }

    public string Name { get; }

    /// <summary>
    /// With a null on the left the conditional call yields null and the right side decides: null ==
    /// null is true, null == item is false. Otherwise Equals answers, and gives false for a null on
    /// the right.
    /// </summary>
    public static bool operator ==(NamedAuditItem? one, NamedAuditItem? other) => one?.Equals(other) ?? other is null;

    public static bool operator !=(NamedAuditItem? one, NamedAuditItem? other) => !(one == other);

    /// <summary>
    /// Comparing the runtime types keeps kinds apart: the event class Login and the event type
    /// Login share a name yet are unequal, while the types "play" and "Play" are equal.
    /// </summary>
    public bool Equals(NamedAuditItem? other) =>
        other is not null && other.GetType() == GetType() && Name.Equals(other.Name, StringComparison.OrdinalIgnoreCase);

    public override bool Equals(object? other) => Equals(other as NamedAuditItem);

    /// <summary>
    /// Must ignore case just as Equals does, or equal items would land in different buckets of a
    /// dictionary or set. The kind is left out, so a class and a type both named Login share a
    /// hash, and Equals then separates them.
    /// </summary>
    public override int GetHashCode() => StringComparer.OrdinalIgnoreCase.GetHashCode(Name);

    public override string ToString() => Name;
}

public sealed class AnalyticEventClass(string name) : NamedAuditItem(name)
{
    /// <summary>
    /// The text follows the field's name through nameof, so renaming a field also changes the name
    /// that its events carry.
    /// </summary>
    public static readonly AnalyticEventClass Application = new(nameof(Application));
    public static readonly AnalyticEventClass Error = new(nameof(Error));
    public static readonly AnalyticEventClass Purchase = new(nameof(Purchase));
    public static readonly AnalyticEventClass Login = new(nameof(Login));
    public static readonly AnalyticEventClass Game = new(nameof(Game));
    public static readonly AnalyticEventClass Announcement = new(nameof(Announcement));
}

/// <summary>
/// The static classes below group the types by area, but the group is no part of equality: two
/// types with one name are equal even when they come from different groups.
/// </summary>
public sealed class AnalyticEventType(string name) : NamedAuditItem(name);

/// <summary>
/// Verbs match by name and not by reference, so a new verb named "success" equals Success and is
/// treated alike in PurchaseAnalytic.
/// </summary>
public sealed class AnalyticEventVerb(string name) : NamedAuditItem(name)
{
    public static readonly AnalyticEventVerb Open = new(nameof(Open));
    public static readonly AnalyticEventVerb Start = new(nameof(Start));
    public static readonly AnalyticEventVerb Complete = new(nameof(Complete));
    public static readonly AnalyticEventVerb End = new(nameof(End));
    public static readonly AnalyticEventVerb Success = new(nameof(Success));
    public static readonly AnalyticEventVerb Cancel = new(nameof(Cancel));
    public static readonly AnalyticEventVerb Failed = new(nameof(Failed));
}

public static class ApplicationEventTypes
{
    public static readonly AnalyticEventType Install = new(nameof(Install));
    public static readonly AnalyticEventType InstallAttribution = new(nameof(InstallAttribution));
    public static readonly AnalyticEventType Upgrade = new(nameof(Upgrade));
    public static readonly AnalyticEventType Launch = new(nameof(Launch));
    public static readonly AnalyticEventType Pause = new(nameof(Pause));
    public static readonly AnalyticEventType Resume = new(nameof(Resume));
}

public static class ErrorEventTypes
{
    public static readonly AnalyticEventType Exception = new(nameof(Exception));
    public static readonly AnalyticEventType Message = new(nameof(Message));
}

public static class GameEventTypes
{
    public static readonly AnalyticEventType Play = new(nameof(Play));
}

public static class LoginEventTypes
{
    public static readonly AnalyticEventType Login = new(nameof(Login));
}

public static class PurchaseEventTypes
{
    public static readonly AnalyticEventType Bundle = new(nameof(Bundle));
    public static readonly AnalyticEventType Boost = new(nameof(Boost));
}
