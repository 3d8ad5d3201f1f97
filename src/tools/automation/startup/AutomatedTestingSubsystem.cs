/*
 * Answers whether a test launched the program and whether one is playing, and both answers are no.
 * Get makes one null object at its first call and shares it afterwards, so callers reach a context
 * without checking for null.
 */
namespace Halcyra.AutomatedTesting.Subsystem;

public interface IAutomatedTestingContextSubsystem : IAutomatedTestingContext;

public interface IAutomatedTestingSubsystem
{
    IAutomatedTestingContextSubsystem CurrentContext { get; }

    Task<bool> IsAutomationLaunch();
}

/// <summary>Who knows about automated launches. The game brings nobody who starts one.</summary>
public static class AutomatedTestingSubsystem
{
    private static IAutomatedTestingSubsystem? inst;

    public static IAutomatedTestingSubsystem Get() => inst ??= new NullAutomatedTestingSubsystem();

    public sealed class NullAutomatedTestingSubsystem : IAutomatedTestingSubsystem
    {
        /// <summary>
        /// Created once per subsystem, so a startup marked as completed through one reading shows
        /// in the next.
        /// </summary>
        public IAutomatedTestingContextSubsystem CurrentContext { get; } = new NullContext();

        public Task<bool> IsAutomationLaunch() => Task.FromResult(false);
    }
}

public sealed class NullContext : IAutomatedTestingContextSubsystem
{
    public bool IsStartupCompleted { get; private set; }

    public bool IsInTestMode() => false;

    public void MarkStartupCompleted() => IsStartupCompleted = true;
}
