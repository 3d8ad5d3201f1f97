[NotBuilt]
public partial class ClubRaceEncounterView : Component
{
    /// <summary>
    /// The answer comes from MissingView.Answer, which gets the callback and callOnFailure;
    /// activityIndicator changes nothing here.
    /// </summary>
    public static void LoadAndCall(Action<ClubRaceEncounterView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    /// <summary>
    /// Runs onHide before it returns, so a caller that goes on in the callback isn't left waiting.
    /// </summary>
    public void ShowWithCallback(Action? onHide) => onHide?.Invoke();
}

[NotBuilt]
public partial class ClubRaceMainView : Component
{
    /// <summary>
    /// Null on each read, so code that reaches the view this way must handle null.
    /// </summary>
    public static ClubRaceMainView? Instance => null;

    public static void LoadAndCall(Action<ClubRaceMainView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    /// <summary>
    /// Reports at once that showing has finished; a null callback is passed over.
    /// </summary>
    public void Show(Action? finishedShowingCallback) => finishedShowingCallback?.Invoke();

    public bool IsInfoViewOpen() => false;
}

[NotBuilt]
public partial class ClubRaceInGameReminderView : Component
{
    /// <summary>
    /// Can be set by this class and its subclasses alone, and is null until then.
    /// </summary>
    public static ClubRaceInGameReminderView? Inst { get; protected set; }

    public static void LoadAndCall(Action<ClubRaceInGameReminderView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show()
    {
    }

    public void Hide()
    {
    }
}

public interface IClubRacePreGameHUDView
{
    void Show();

    void Hide();

    void UnloadInstance();
}

public interface IClubRaceInGameScoreView
{
    void Show(float delayForResultsUI);

    void Hide();
}

public interface IClubRaceHudButtonView
{
    GameObject GameObject { get; }

    void SetHudIcon(Sprite? sprite);
}
