/// <summary>How the screen is dressed for one kind of game.</summary>
public interface IPreGameGameModeView
{
    void Initialize();

    void Disable();
}

public interface IPreGameEntryCostAndTimedRewardsGroupView
{
    void ShowApplicableRewards(bool shouldShowTimedRewards);

    void HideAllTimedRewards();

    void HideAll();

    void TryDecrementAndFlipSingleItemDisplays();
}

public interface IPreGameCseDoublerView
{
    void TryShow();

    void Hide();

    void TryDecrement();
}

/// <summary>Tickets and free time that pay for the entry.</summary>
[NotBuilt]
public partial class PreGameEntryCostAndTimedRewardsGroupView : Component, IPreGameEntryCostAndTimedRewardsGroupView
{
    public void ShowApplicableRewards(bool shouldShowTimedRewards)
    {
    }

    public void HideAllTimedRewards()
    {
    }

    public void HideAll()
    {
    }

    public void TryDecrementAndFlipSingleItemDisplays()
    {
    }
}

[NotBuilt]
public partial class PreGameCseDoublerView : Component, IPreGameCseDoublerView
{
    public void TryShow()
    {
    }

    public void Hide()
    {
    }

    public void TryDecrement()
    {
    }
}

[NotBuilt]
public partial class PreGameClubRaceView : Component, IPreGameGameModeView
{
    public void Initialize()
    {
    }

    public void Disable()
    {
    }
}

public partial class VidoruvurevPreGameView : IPreGameGameModeView;
