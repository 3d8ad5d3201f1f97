/// <summary>
/// Displays the lobby: the list of members, a message, the timer and the way to the rewards. The
/// controller decides what to show and calls the setters, while taps on the buttons go back to it.
/// All three Show methods end in SetMembers, which rebuilds the list from scratch. ResetView closes
/// the rewards and unhooks the timer, so it belongs to leaving the lobby.
/// </summary>
public interface IClubRaceLobbyView
{
    void ShowQualificationInProgress(ClubMemberModel[]? allMembers, List<ClubRaceParticipant> participants, bool buttonActive, string msg, string memberMsg);

    void ShowQualificationEnd(ClubMemberModel[]? allMembers, List<ClubRaceParticipant> participants, string msg, string memberMsg);

    void ShowEventEndWithoutQualification(ClubMemberModel[]? allMembers, List<ClubRaceParticipant> participants, string msg, string memberMsg);

    void SetTimer(string state, string timerTxt);

    void ResetView();

    void SetTotalTravelPoints(int points);

    void SetRewardTierIcon(Sprite? tier);

    void ToggleV1_1Groups(bool active);

    void ShowRewardView();
}

/// <inheritdoc cref="ClubRaceLobbyController"/>
public class ClubRaceLobbyView : Component, IClubRaceLobbyView
{
    public GameObject? qualificationMemberPrefab;
    public Transform? content;
    public BetterButton? button;
    public Label? desc;
    public Label? qualifiedMembers;
    public Label? timerLabel;
    public Label? timer;
    public GameObject? chestInfoGrp;
    public GameObject? travelSignGrp;
    public Label? totalTravelPointsText;
    public Image? rewardTierImage;
    public ClubRaceRewardsInfoView? rewardView;

    /// <summary>
    /// Set in OnCreated; until then it is null despite its type, and neither taps nor ResetView may
    /// come earlier.
    /// </summary>
    public IClubRaceLobbyController Controller { get; private set; } = null!;

    public void ShowQualificationInProgress(ClubMemberModel[]? allMembers, List<ClubRaceParticipant> participants, bool buttonActive, string msg, string memberMsg) =>
        SetMembers(allMembers, participants, buttonActive, msg, memberMsg);

    /// <summary>
    /// Qualifying is no longer possible here, so the play button is always off.
    /// </summary>
    public void ShowQualificationEnd(ClubMemberModel[]? allMembers, List<ClubRaceParticipant> participants, string msg, string memberMsg) =>
        SetMembers(allMembers, participants, false, msg, memberMsg);

    public void ShowEventEndWithoutQualification(ClubMemberModel[]? allMembers, List<ClubRaceParticipant> participants, string msg, string memberMsg) =>
        SetMembers(allMembers, participants, false, msg, memberMsg);

    public void SetTimer(string state, string timerTxt)
    {
        timerLabel!.Text = state;
        // The timer's text may come in several lines; here they are joined by three spaces to fit
        // into one.
        timer!.Text = timerTxt.Replace("\n", "   ", StringComparison.Ordinal);
    }

    public void ResetView()
    {
        // Closes the reward view, which also stops it from listening to the back button.
        rewardView!.ResetView();
        Controller.Reset();
    }

    public void SetTotalTravelPoints(int points) => totalTravelPointsText!.Text = $"{points}";

    public void SetRewardTierIcon(Sprite? tier) => rewardTierImage!.Sprite = tier;

    public void ToggleV1_1Groups(bool active)
    {
        chestInfoGrp!.SetActive(active);
        travelSignGrp!.SetActive(active);
    }

    public void ShowRewardView() => rewardView!.Show();

    /// <summary>Wired to the play button.</summary>
    public void OnClickPlay() => Controller.OnClickPlay();

    /// <summary>Wired to the button with the chest.</summary>
    public void OnClickChestInfo() => Controller.OnClickChestInfo();

    /// <summary>
    /// The view hands itself to the controller, which answers through IClubRaceLobbyView.
    /// </summary>
    protected override void OnCreated() => Controller = Services.Make<ClubRaceLobbyController>(this);

    /// <summary>Who sails along comes first.</summary>
    private void SetMembers(ClubMemberModel[]? allMembers, List<ClubRaceParticipant> participants, bool buttonActive, string msg, string memberMsg)
    {
        button!.GameObject.SetActive(buttonActive);
        (desc!.Text, qualifiedMembers!.Text) = (msg, memberMsg);
        // Rows of an earlier call must go first, or members would be listed twice.
        content.DestroyChildren();
        // The place comes from the order of the list as given, starting at 1; nothing is sorted
        // here.
        foreach (var (place, one) in participants.Index())
            NewMember().Init(one.playerName, one.picId, one.fbId, one.travelPoints, one.defensePoints, place + 1, true, one.attackPoints);
        // Members who are not among the participants follow in grey, without points. With members
        // A, B and C and participant B, the list reads B, A, C. If the member list is null, only
        // the participants appear.
        foreach (var one in allMembers ?? [])
            if (!participants.Exists(participant => participant.tuid == one.userId))
                NewMember().Init(one.Name, one.picId, one.facebookId, 0, 0, 0, false, 0);
    }

    /// <summary>
    /// The prefab must carry a component that implements the interface; which one is up to the
    /// prefab.
    /// </summary>
    private IClubRaceMemberListItemView NewMember() => Instantiate(qualificationMemberPrefab!, content!).GetComponent<IClubRaceMemberListItemView>()!;
}
