/// <summary>Which parts of the game this version of the program may still enter.</summary>
public interface IForcedUpgradeAccessCheck
{
    bool CanAccessGame(int currentLevel, float userAgeInDays);

    bool CanAccessLevel(int level, int track);

    bool CanAccessFeature(string featureKey);
}

public interface IForcedUpgradePopupService
{
    void ShowSuggestedForcedUpgradeDialog(string reason);

    void ShowSuggestedForcedUpgradeDialogNonDIPS();

    void ShowRequiredForcedUpgradeDialog();

    void OnUpgradeButtonClicked(bool showRequiredUpgradeAfterURLLaunch);
}
