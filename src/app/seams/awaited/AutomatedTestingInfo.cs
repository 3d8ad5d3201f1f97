/// <summary>Whether a robot plays. Until there is one, the player does.</summary>
[NotBuilt]
public static class AutomatedTestingInfo
{
    public static AutomationContext Context { get; } = new();

    public sealed class AutomationContext
    {
        public bool IsStartupCompleted { get; private set; }

        public bool IsInTestMode() => false;

        public void MarkStartupCompleted() => IsStartupCompleted = true;
    }
}
