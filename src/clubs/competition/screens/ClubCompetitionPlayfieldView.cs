/*
 * Builds the 36 tiles of the shared field and passes screen events on to its controller, which
 * decides what is shown. OnCreated claims the sole instance, makes controller and tiles, joins
 * them and then registers the view. From then on the controller calls back to set spectate mode,
 * shovel count, timer and tile locks, while OnDidStartShow and OnDidFinishShow tell it how far the
 * showing is. Hiding leads the game state back to the lobby.
 */
using System.Globalization;
using PlayfieldState = ClubCompetitionPlayfieldController.PlayfieldState;

/// <summary>The field that all members dig together.</summary>
[CanUnloadPrefabInstance]
public class ClubCompetitionPlayfieldView : AwaitedScreenView
{
    /// <summary>
    /// Equals 6 by 6, the grid in which ClubCompetitionPlayfieldChestSeenHistory keeps its marks;
    /// the two have to change together.
    /// </summary>
    private const int Cells = 36;

    public GameObject? loadingObj;
    public Label? timerTxt;
    public GameObject? continueBtnGrp;
    public ClubCompetitionParticipantsView? participantsView;
    public ClubCompetitionGoldBarSeqenceView? collectSequence;
    public GameObject? shovelGrp;
    public Label? shovelCount;
    public Transform? gridRoot;
    public GameObject? tileTemplate;

    private ClubCompetitionPlayfieldController? controller;

    public static ClubCompetitionPlayfieldView? Inst => Sole<ClubCompetitionPlayfieldView>.Inst;

    /// <summary>Row by row.</summary>
    public ClubCompetitionTileView[] TileViews { get; private set; } = [];

    protected override GameStateMachine.State GameState => GameStateMachine.State.ClubCompetitionPlayfield;

    public static void LoadAndCall(Action<ClubCompetitionPlayfieldView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubCompetitionPlayfieldView>.Use(action, callOnFailure, activityIndicator);

    /// <summary>
    /// Does nothing on an instance whose claim failed, as that one has no controller.
    /// </summary>
    public void SetPlayfieldState(PlayfieldState state) => controller?.SetFieldState(state);

    /// <summary>Wired to the button with the "i".</summary>
    public void OnClickMoreInfo() => ClubCompetitionInfoView.LoadAndCall(static info => info.OrNull()?.Show(), false, true);

    public void SetStateSpectate()
    {
        shovelGrp!.SetActive(false);
        continueBtnGrp!.SetActive(false);
    }

    public void SetShovelCount(int shovels)
    {
        shovelGrp!.SetActive(true);
        // With 0 shovels the button comes up beside the text about earning some; with 1 or more
        // there is only the count.
        continueBtnGrp!.SetActive(shovels < 1);
        shovelCount!.Text = shovels switch
        {
            < 1 => Text.Inst.TranslateIfContains("cc_continue_to_earn_shovels"),
            1 => Text.Inst.TranslateIfContains("cc_shovels_left_single", ["1"]),
            _ => Text.Inst.TranslateIfContains("cc_shovels_left_plural", [shovels.ToString(CultureInfo.InvariantCulture)]),
        };
    }

    public void SetInteractableAllTiles(bool isInteractable)
    {
        foreach (var tile in TileViews)
            tile.SetTileInteractable(isInteractable);
    }

    public void ShowTimer(TimeSpan left) => timerTxt!.Text = TimeUtils.GetTimeString_V2_Localized(left);

    protected override void OnCreated()
    {
        // An instance that can't claim the place stops here without tiles or controller, so later
        // calls need the null check on controller.
        if (!Sole<ClubCompetitionPlayfieldView>.Claim(this))
            return;
        base.OnCreated();
        MainCanvas?.WorldCamera = Camera.Main;
        controller = Services.Make<ClubCompetitionPlayfieldController>();
        TileViews = [.. Enumerable.Range(0, Cells).Select(_ => Instantiate(tileTemplate!, gridRoot!, false).GetComponent<ClubCompetitionTileView>()!)];
        foreach (var tile in TileViews)
            tile.Playfield = controller;
        // Comes after the tiles are made, because registering subscribes the controller to
        // updates, and a refresh walks through TileViews.
        controller.RegisterView(this);
        // Matches the controller, which is in Spectate until it is given another state.
        SetStateSpectate();
    }

    protected override void OnDestroyed()
    {
        Sole<ClubCompetitionPlayfieldView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        RunShowFinishedCallbackOnce();
        controller?.OnShowStarted();
    }

    protected override void OnDidFinishShow()
    {
        base.OnDidFinishShow();
        controller?.OnShowFinished();
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        Services.Of<IGameStateMachine>().TransitionState(GameStateMachine.State.ClubCompetitionPlayfield, GameStateMachine.State.ClubCompetitionLobby, null);
    }
}
