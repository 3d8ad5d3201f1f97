[NotBuilt]
public partial class PiggyBankHUDIconView : Component
{
    public static PiggyBankHUDIconView? Inst { get; protected set; }

    public bool IsShowing => false;

    public bool IsPlayingDepositAnim => false;

    public void DisableButton()
    {
    }

    public void HideView()
    {
    }

    public bool WillShowFtue() => false;
}

[GameService]
public interface IPiggyBankViewSpawner
{
    CoroutineHandle? SpawnBreakSequence(int val, IRewardItem? rewardItem, string animState);
}

[NotBuilt]
public partial class PiggyBankViewSpawner : IPiggyBankViewSpawner
{
    /// <summary>
    /// Created with the type and without a setter, so callers need no null check. Nothing is
    /// spawned through it: HasPiggyBankSpawnedAlready stays false even after the spawn method was
    /// called.
    /// </summary>
    public static PiggyBankViewSpawner Inst { get; } = new();

    /// <summary>
    /// Gives null instead of a handle, so a caller that waits for the sequence has to accept null.
    /// </summary>
    public CoroutineHandle? SpawnBreakSequence(int val, IRewardItem? rewardItem, string animState) => null;

    public bool HasPiggyBankSpawnedAlready() => false;

    public void TrySpawnPiggyBankAfterMapLoadForNewOnboarding()
    {
    }
}
