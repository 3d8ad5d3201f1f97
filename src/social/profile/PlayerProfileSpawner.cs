[NotBuilt]
public static partial class PlayerProfileSpawner
{
    public static void SpawnProfile(PlayerProfileShowCfg profileShowCfg, Action? preShowCallback = null,
        Action? postAssignmentCallback = null) => preShowCallback?.Invoke();
}

[NotBuilt]
public partial class PlayerProfileView : Component
{
    public static void LoadAndCall(Action<PlayerProfileView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show()
    {
    }
}

[GameService]
public interface IPlayerProfile_CfgDB_Wrapper
{
    /// <summary>Profiles have a screen of their own, and the menu is only a menu.</summary>
    [WhenAbsent(true)]
    bool V2FeatureEnabled();
}
