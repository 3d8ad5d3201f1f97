/// <inheritdoc cref="IClubRaceBoatView"/>
public abstract class ClubRaceBoatView : Component, IClubRaceBoatView
{
    /// <summary>
    /// Its view also stands in for a state that has no view of its own.
    /// </summary>
    private const ClubRaceBoatState DEFAULT_BOAT_STATE = ClubRaceBoatState.INTACT;

    /// <summary>How far it lies ahead for each unit that it lies further out.</summary>
    private const float Echelon = 1.3f;

    /// <summary>One for each state that looks different.</summary>
    public ClubRaceBoatStateView[] boatStateViews = [];
    public GameObject rankGO = null!;

    /// <summary>All that is seen of it.</summary>
    public Transform level = null!;
    public Label rankText = null!;
    public Label clubNameText = null!;
    public ClubRaceBoatActivityVisualFeedbackView? activityVisualFeedbackView;

    private Action? _onClickCallback;
    private ClubRaceBoatState _currentState;
    /// <summary>
    /// Tells the first SetBoatState from a repeat. _currentState starts at the enum's zero value,
    /// so without this flag a first call with that value would return early and leave the views
    /// unswitched.
    /// </summary>
    private bool _boatStateInitialized;
    private IClubRaceTrackController? _clubRaceTrackController;

    public IClubRaceBoatActivityVisualFeedbackView? GetBoatActivityVisualFeedbackView => activityVisualFeedbackView.OrNull();

    protected string ClubId { get; private set; } = "";

    /// <summary>
    /// Looked up on first use and then kept, so that OnDisabled unsubscribes from the same object
    /// to which OnEnabled subscribed.
    /// </summary>
    protected IClubRaceSolitaireGameUIManager UiManager => field ??= Services.Of<IClubRaceSolitaireGameUIManager>();

    private IClubRaceBoatStateView? CurrentStateView => ViewOf(_currentState) ?? ViewOf(DEFAULT_BOAT_STATE);

    public void Init(ClubRaceClub club, IClubRaceTrackController trackController, Action? onClickCallback)
    {
        (_onClickCallback, _clubRaceTrackController, ClubId) = (onClickCallback, trackController, club.clubId);
        // Comes after the assignments, because the subclasses' OnRefresh reads ClubId and the
        // playback check reads the track controller.
        Refresh(club);
    }

    public void HideRank() => rankGO.SetActive(false);

    public void ShowRank() => rankGO.SetActive(true);

    /// <summary>Boats side by side lie in echelon, so that none hides another.</summary>
    public void GiveWay(float aside) => level.LocalPosition = new Vector3(aside * Echelon, 0, 0);

    public void ShowName(bool isShown) => clubNameText.Enabled = isShown;

    public void SetBoatState(ClubRaceBoatState state)
    {
        if (_boatStateInitialized && state == _currentState)
            return;
        (_currentState, _boatStateInitialized) = (state, true);
        // All are hidden, not just the view of the last state, since that state may have been
        // shown by the default view.
        foreach (var view in boatStateViews)
            view.Hide();
        if (CurrentStateView is { } shown)
            shown.Show();
        else
            HOKU.Error($"Unable to find a valid {nameof(IClubRaceBoatStateView)} for Boat State {state} or {DEFAULT_BOAT_STATE}", HOKU.Topic.CLUB_RACE);
    }

    /// <summary>Wired to the boat.</summary>
    public virtual void OnClickBoat()
    {
        _onClickCallback?.Invoke();
        CurrentStateView?.OnBoatClicked();
    }

    /// <summary>
    /// Hook for what a subclass adds. Refresh calls it only with a known club in an active race,
    /// after the name is set and before the rank and the state.
    /// </summary>
    protected virtual void OnRefresh()
    {
    }

    protected override void OnEnabled() => UiManager.OnClubRaceChanged += OnClubRaceChanged;

    protected override void OnDisabled() => UiManager.OnClubRaceChanged -= OnClubRaceChanged;

    /// <summary>
    /// The club is looked up anew by id, so the boat doesn't depend on the object that Init was
    /// given; Refresh ignores a null result.
    /// </summary>
    private void OnClubRaceChanged(ClubRace? race) => Refresh(UiManager.GetClubById(ClubId));

    /// <summary>While the past is replayed, the boat looks as it did then.</summary>
    private void Refresh(ClubRaceClub? club)
    {
        // Outside an active race the boat keeps the look it had last.
        if (club == null || UiManager.GetClubRaceState() != ClubRaceState.ACTIVE)
            return;
        clubNameText.Text = club.clubName;
        OnRefresh();
        rankText.Text = Text.Inst.TranslateIfContains($"cr_club_rank_{UiManager.GetClubRank(club)}");
        // In playback the state is left to outside calls of SetBoatState. The first refresh sets
        // it even then, or a new boat would have no chosen look; without a track controller the
        // club's state is followed.
        if (!_boatStateInitialized || _clubRaceTrackController?.InPlayBack() != true)
            SetBoatState(club.boatState);
    }

    /// <summary>
    /// The first view with the state wins, and null means there is none.
    /// </summary>
    private ClubRaceBoatStateView? ViewOf(ClubRaceBoatState state) => Array.Find(boatStateViews, view => view.BoatState == state);
}
