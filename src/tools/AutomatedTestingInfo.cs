public interface IAutomationContext
{
    bool IsStartupCompleted { get; }

    void MarkStartupCompleted();
}

[NotBuilt]
public partial class AutomatedTestingInfo
{
    public static IAutomationContext Context => Neutral.Of<IAutomationContext>();
}
