/// <summary>What who has no club sees of the clubs.</summary>
public interface IClubEntryController
{
    bool IsShowing { get; }

    void Show();

    void Hide();
}

public static class ClubEntryControllerProvider
{
    /// <param name="callOnFailure">Whether the action runs, with null, also if the screen can't be had.</param>
    public static void LoadAndCall(Action<IClubEntryController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubEntryControllerV2>.Use(action, callOnFailure, activityIndicator);
}
