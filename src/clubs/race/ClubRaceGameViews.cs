[NotBuilt]
public partial class ClubRacePreGameHUDTravelView : Component, IClubRacePreGameHUDView
{
    public static void LoadAndCall(PrefabInstance? slot, Action<ClubRacePreGameHUDTravelView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void UnloadInstance()
    {
    }
}

[NotBuilt]
public partial class ClubRacePreGameHUDShieldsView : Component, IClubRacePreGameHUDView
{
    public static void LoadAndCall(PrefabInstance? slot, Action<ClubRacePreGameHUDShieldsView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void UnloadInstance()
    {
    }
}

[NotBuilt]
public partial class ClubRacePreGameHUDAttackView : Component, IClubRacePreGameHUDView
{
    public static void LoadAndCall(PrefabInstance? slot, Action<ClubRacePreGameHUDAttackView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void UnloadInstance()
    {
    }
}

[NotBuilt]
public partial class ClubRacePreGameHUDRepairView : Component, IClubRacePreGameHUDView
{
    public static void LoadAndCall(PrefabInstance? slot, Action<ClubRacePreGameHUDRepairView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void UnloadInstance()
    {
    }
}

[NotBuilt]
public partial class ClubRaceInGameTravelScoreView : Component, IClubRaceInGameScoreView
{
    public static void LoadAndCall(PrefabInstance? slot, Action<ClubRaceInGameTravelScoreView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void Show(float delayForResultsUI)
    {
    }

    public void Hide()
    {
    }
}

[NotBuilt]
public partial class ClubRaceInGameDefenseScoreView : Component, IClubRaceInGameScoreView
{
    public static void LoadAndCall(PrefabInstance? slot, Action<ClubRaceInGameDefenseScoreView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void Show(float delayForResultsUI)
    {
    }

    public void Hide()
    {
    }

    public void SetDefenseImage(Sprite? sprite)
    {
    }
}

[NotBuilt]
public partial class ClubRaceInGameAttackScoreView : Component, IClubRaceInGameScoreView
{
    public static void LoadAndCall(PrefabInstance? slot, Action<ClubRaceInGameAttackScoreView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void Show(float delayForResultsUI)
    {
    }

    public void Hide()
    {
    }
}

[NotBuilt]
public partial class ClubRaceInGameRepairScoreView : Component, IClubRaceInGameScoreView
{
    public static void LoadAndCall(PrefabInstance? slot, Action<ClubRaceInGameRepairScoreView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void Show(float delayForResultsUI)
    {
    }

    public void Hide()
    {
    }
}

[NotBuilt]
public partial class ClubRaceHudButtonView : Component, IClubRaceHudButtonView
{
    public static void LoadAndCall(PrefabInstance? slot, Action<IClubRaceHudButtonView?>? action, bool callOnFailure,
        bool activityIndicator) => MissingView.Answer(action, callOnFailure);

    public void SetHudIcon(Sprite? sprite)
    {
    }
}
