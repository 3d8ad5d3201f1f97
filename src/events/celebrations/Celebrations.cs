/// <summary>Praise for a card or a game well played.</summary>
[GameService]
public interface ICelebrationAccoladesSpawner
{
    void RegisterLuckyCardAccoladeTriggerCheck();

    void UnregisterLuckyCardAccoladeTriggerCheck();

    void TriggerLastCardAccoladeIfShould();

    /// <summary>
    /// The handle may be null, so a caller checks it before waiting on it.
    /// </summary>
    CoroutineHandle? TryShowLevelCompleteAccolade();

    CoroutineHandle? TryShowWinRecentlyLostAccolade(bool wonGame);
}

[GameService]
[NotBuilt]
public partial class IslandCompleteCelebrationSpawner
{
    /// <summary>
    /// Loads nothing and gives null at once; a caller has to take that as no celebration to wait
    /// for.
    /// </summary>
    public CoroutineHandle? ShowIslandCompleteCelebrationView() => null;
}

[GameService]
[NotBuilt]
public partial class OnboardingCelebrationSpawner
{
    public CoroutineHandle? ShowOnboardingCelebrationView() => null;
}
