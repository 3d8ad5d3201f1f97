using Halcyra.AutomatedTesting.Subsystem;

namespace Halcyra.AutomatedTesting;

public interface IAutomatedTestingContext
{
    bool IsInTestMode();

    void MarkStartupCompleted();
}

/// <summary>Tells the game whether a test plays it.</summary>
public static class AutomatedTestingInfo
{
    public static IAutomatedTestingContext Context => AutomatedTestingSubsystem.Get().CurrentContext;
}
