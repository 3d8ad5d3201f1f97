/// <summary>What who has no club sees of the clubs.</summary>
public interface IClubEntryController
{
    bool IsShowing { get; }

    void Show();

    void Hide();

    /// <summary>For who has joined a club on another screen that lies above this one.</summary>
    void SetPostJoinStateAndHide();
}

public static class ClubEntryControllerProvider
{
    /// <param name="callOnFailure">Whether the action runs, with null, also if the screen can't be had.</param>
    public static void LoadAndCall(Action<IClubEntryController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubEntryScreen>.Bring(PrefabInstance.FindByType(ClubsCfg.Inst is { useClubEntryV2: true } ? typeof(ClubEntryControllerV2) : typeof(ClubEntryController)),
            action, callOnFailure, activityIndicator);
}
