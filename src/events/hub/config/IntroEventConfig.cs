/// <summary>Which event a new player finishes before the others come.</summary>
public interface IIntroEventConfig
{
    bool ShouldCheckToComplete { get; }

    int InviteCutoffLevel { get; }

    int ShowOnlyIntroCutoffLevel { get; }

    string NamePattern { get; }

    bool IsIntroEvent(string? eventId);

    bool IsIntroEventGoal(string? goalId);
}

public class IntroEventConfig : IIntroEventConfig
{
    public bool shouldCheckToComplete;
    public int inviteCutoffLevel;
    public int showOnlyIntroCutoffLevel;
    public string namePattern = "";

    public bool ShouldCheckToComplete => shouldCheckToComplete;

    public int InviteCutoffLevel => inviteCutoffLevel;

    public int ShowOnlyIntroCutoffLevel => showOnlyIntroCutoffLevel;

    public string NamePattern => namePattern;

    /// <summary>With it nothing counts as an intro event.</summary>
    public static IntroEventConfig CreateDefault() => new();

    public bool IsIntroEvent(string? eventId) => namePattern != "" && eventId?.Contains(namePattern, StringComparison.Ordinal) == true;

    public bool IsIntroEventGoal(string? goalId) => IsIntroEvent(goalId);
}

public enum EventConfigFilter
{
    AllEvents = 0,
    OnlyIntroEvents = 1,
    OnlyNonIntroEvents = 2,
}
