public interface IFtueUiConfig
{
    bool BottomUiFeatureActive { get; }

    int LeaderboardsActiveAtLevel { get; }

    int ClubsActiveAtLevel { get; }

    int QuestsActiveAtLevel { get; }
}

/// <summary>Whether the home screen has the bar for new players, and from which level each of its buttons leads somewhere.</summary>
public class FtueUiConfig : DataAsset, IFtueUiConfig, ILiveOpsUpdateNotifications
{
    public bool _BottomUiFeatureActive;
    public int _LeaderboardsActiveAtLevel = 10;
    public int _ClubsActiveAtLevel = 25;
    public int _QuestsActiveAtLevel = 5;

    public bool BottomUiFeatureActive => _BottomUiFeatureActive;

    public int LeaderboardsActiveAtLevel => _LeaderboardsActiveAtLevel;

    public int ClubsActiveAtLevel => _ClubsActiveAtLevel;

    public int QuestsActiveAtLevel => _QuestsActiveAtLevel;

    /// <summary>The player's level counts, so it waits for that.</summary>
    public void LiveOpsUpdated() => Lorvane.RunAfterBarrier(() =>
    {
        if (BottomUiFeatureActive)
            FtueMainUiButtonsView.Load();
        Locator.Inst.GetService<IFtueMainUiController>()?.ConfigurationLoaded();
    });
}
