[NotBuilt]
public partial class ClubCompetitionLobbyView : Component
{
    public static ClubCompetitionLobbyView? Inst { get; protected set; }

    public static void LoadAndCall(Action<ClubCompetitionLobbyView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show(Action? finishedShowingCallback) => finishedShowingCallback?.Invoke();

    public void ShowMemberQualifiedBanner()
    {
    }
}

[NotBuilt]
public partial class ClubCompetitionPlayfieldView : Component
{
    public static ClubCompetitionPlayfieldView? Inst { get; protected set; }

    public static void LoadAndCall(Action<ClubCompetitionPlayfieldView?>? action, bool callOnFailure, bool activityIndicator) =>
        MissingView.Answer(action, callOnFailure);

    public void Show(Action? finishedShowingCallback) => finishedShowingCallback?.Invoke();

    public void SetPlayfieldState(ClubCompetitionPlayfieldController.PlayfieldState state)
    {
    }
}

[NotBuilt]
public partial class ClubCompetitionPlayfieldController
{
    public enum PlayfieldState
    {
        Spectate = 0,
        Play = 1,
    }
}
