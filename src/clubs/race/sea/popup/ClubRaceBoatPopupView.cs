/// <summary>
/// Opens and closes the popup of the club's boat, and draws what its controller hands it. Show asks
/// the controller for the data, and the controller answers by calling back through the interface to
/// create rows and shields and to set the name and points. Hide goes the same way round: the
/// controller's Hide calls Reset, which empties both lists. Rows are only ever added, so each Show
/// relies on the Reset of the Hide before it.
/// </summary>
public interface IClubRaceBoatPopupView
{
    /// <summary>In the order of their places.</summary>
    void CreateMembers(IEnumerable<ClubRaceParticipant> members);

    void CreateShields(IEnumerable<ClubRaceClubShield> shields);

    void Reset();

    void SetMyClubName(string name);

    void SetRacePoints(int travelPoints, int defensePoints);
}

/// <summary>What the player's club has sailed and built together: its points, who brought them, and its shields.</summary>
public sealed class ClubRaceBoatPopupView : Component, IClubRaceBoatPopupView
{
    private const string ANIM_SHOW = "race_activities_show", ANIM_CLOSE = "race_activities_close", BackButtonContext = "ClubBoat";

    public Animator animator = null!;
    public Label racePointsText = null!;
    public Label clubNameText = null!;

    /// <summary>The members lie in its content.</summary>
    public ScrollView scrollRect = null!;
    public ClubRaceBoatPopupShieldsView shieldsView = null!;
    public ClubRaceBoatPopupMemberListItemView memberPrefab = null!;

    private IClubRaceBoatPopupController _controller = null!;
    private BackButtonGuard _backButton = null!;

    /// <summary>
    /// Filled first, then animated, so the popup comes in with its content. The back button closes
    /// it just as the close button does.
    /// </summary>
    public void Show()
    {
        _controller.Show();
        _backButton.Listen(Hide);
        AnimatorHelper.PlayAnimation(animator, ANIM_SHOW, waitToEnableAnimator: true);
    }

    /// <summary>Wired to its close button.</summary>
    public void Hide()
    {
        AnimatorHelper.PlayAnimation(animator, ANIM_CLOSE);
        _backButton.StopListening();
        _controller.Hide();
    }

    public void CreateMembers(IEnumerable<ClubRaceParticipant> members)
    {
        // The place is read off the order of the list: index 0 becomes rank 1. Members must
        // therefore arrive sorted, as the controller's Order() sees to.
        foreach (var (index, member) in members.Index())
        {
            var row = Instantiate(memberPrefab, scrollRect.Content!, false);
            // Everybody here counts as qualified, so the grey overlay stays off in this list.
            row.Init(member.playerName, member.picId, member.fbId, member.travelPoints, member.defensePoints, index + 1, true, member.attackPoints);
            row.GameObject.SetActive(true);
        }
    }

    public void CreateShields(IEnumerable<ClubRaceClubShield> shields) => shieldsView.CreateShields(shields);

    /// <summary>
    /// Called by the controller from Hide. It destroys all children of the scroll content, so
    /// nothing lasting may be placed there.
    /// </summary>
    public void Reset()
    {
        scrollRect.Content.DestroyChildren();
        shieldsView.ClearShields();
    }

    public void SetMyClubName(string name) => clubNameText.Text = name;

    public void SetRacePoints(int travelPoints, int defensePoints) => racePointsText.Text = string.Join("    ",
        Text.Inst.Count("cr_travel_points_earned", travelPoints), string.Format(Text.Inst.TranslateIfContains("cr_defense_points_earned"), defensePoints));

    protected override void OnCreated()
    {
        _controller = new ClubRaceBoatPopupController(this, Services.Of<IClubRaceSolitaireGameUIManager>(), Services.Of<IClubRaceAnalytics>());
        _backButton = new BackButtonGuard(Services.Of<IHardwareEventUtils>(), BackButtonContext);
    }

    /// <summary>
    /// The guard was made in OnCreated and is given back here, even if the popup goes while still
    /// open.
    /// </summary>
    protected override void OnDestroyed() => _backButton.Release();
}
