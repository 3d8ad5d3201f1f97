/// <summary>Which parts of the game this version of the program may still enter: all of them, until the check is built.</summary>
[GameService]
public interface IForcedUpgradeAccessCheck
{
    [WhenAbsent(true)]
    bool CanAccessGame(int currentLevel, float userAgeInDays);

    [WhenAbsent(true)]
    bool CanAccessLevel(int level, int track);

    [WhenAbsent(true)]
    bool CanAccessFeature(string featureKey);
}

[GameService]
public interface IForcedUpgradePopupService
{
    void ShowRequiredForcedUpgradeDialog();

    void ShowSuggestedForcedUpgradeDialog(string reason);

    void OnUpgradeButtonClicked(bool showRequiredUpgradeAfterURLLaunch);
}
