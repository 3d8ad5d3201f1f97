/// <summary>
/// Lets code ask whether a test drives the game and whether startup is over.
/// </summary>
[GameService]
public interface IAutomationContext
{
    bool IsInTestMode();

    bool IsStartupCompleted { get; }

    void MarkStartupCompleted();
}

[NotBuilt]
public partial class AutomatedTestingInfo
{
    public static IAutomationContext Context => Neutral.Of<IAutomationContext>();
}
