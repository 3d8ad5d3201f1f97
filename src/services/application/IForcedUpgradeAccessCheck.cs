/// <summary>Which parts of the game this version of the program may still enter.</summary>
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
    void ShowSuggestedForcedUpgradeDialog(string reason);

    void ShowSuggestedForcedUpgradeDialogNonDIPS();

    void ShowRequiredForcedUpgradeDialog();

    void OnUpgradeButtonClicked(bool showRequiredUpgradeAfterURLLaunch);
}
