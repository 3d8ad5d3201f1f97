using static LorvaneActiveGameInfo;

[NotBuilt]
public partial class GoldStarsHUDView : Component
{
    public static GoldStarsHUDView? Inst { get; protected set; }

    public Transform? streakTextLocator;
    public Transform? timeTextLocator;

    public void Show(LorvaneGameType gameType)
    {
    }

    public void Hide()
    {
    }

    public bool IsShowingHud() => false;

    public void StreakChanged(int newStreakValue, bool isStreakBoosterActive, LorvaneGameType gameType)
    {
    }

    public void PowerupActivated(int curStreakValue, PowerUp.PowerUpType type, LorvaneGameType gameType)
    {
    }

    public void CheckForActivePanelAndPlayPulseAnimForType(GoldStarType type)
    {
    }

    public void PlayStarPusleAnimForType(GoldStarType type)
    {
    }

    public void PlayStarIdleAnimForType(GoldStarType type)
    {
    }
}
