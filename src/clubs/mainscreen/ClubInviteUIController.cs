/// <summary>Asks people into the player's club: his friends, or those whom he left behind in his last one.</summary>
[CanUnloadPrefabInstance]
public class ClubInviteUIController : UIBaseModalDialogController
{
    /// <summary>More faces than fit are not offered.</summary>
    private const int friendsLimit = 14;

    public GameObject? content;
    public GameObject? listItemPrefab;
    public GameObject? nofriendsMsg;
    public GameObject? loadingObj;
    public BetterButton? inviteButton;

    private readonly HashSet<string> selectedFriends = [];
    private string priorClubId = "";

    public static ClubInviteUIController? Inst => Sole<ClubInviteUIController>.Inst;

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    public static void LoadAndCall(Action<ClubInviteUIController?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubInviteUIController>.Use(action, callOnFailure, activityIndicator);

    public void ShowOldClubMates(string clubId)
    {
        priorClubId = clubId;
        Show();
    }

    /// <summary>Wired to its button.</summary>
    public void OnInviteClicked()
    {
        if (ClubsCachedDataCenter.Inst.MyClub is not { } club || selectedFriends.Count == 0)
            return;
        inviteButton!.Interactable = false;
        var clubs = ClubsOperationManager.Inst;
        if (club.IsOwner(UserId) || club.membership == ClubModel.Membership_Public)
            clubs.InviteMembers(UserId, club.clubId, [.. selectedFriends], priorClubId == "" ? "club_invite" : "discovery_v4", priorClubId,
                error => OnAnswer(error, ClubsText.CLUB_INBOX_INVITE_SENT_SUCCESS));
        else
            clubs.RecommendClub(UserId, club.clubId, [.. selectedFriends], error => OnAnswer(error, ClubsText.CLUB_INBOX_RECOMMEND_SENT_SUCCESS));
    }

    /// <summary>Wired to the close button.</summary>
    public void OnCloseButtonClick() => Hide();

    internal bool Toggle(string userId)
    {
        var isChosen = selectedFriends.Add(userId);
        if (!isChosen)
            selectedFriends.Remove(userId);
        inviteButton!.Interactable = selectedFriends.Count > 0;
        return isChosen;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Sole<ClubInviteUIController>.Claim(this))
            MainCanvas?.WorldCamera = Camera.Main;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubInviteUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        selectedFriends.Clear();
        inviteButton!.Interactable = false;
        nofriendsMsg!.SetActive(false);
        foreach (var old in content!.Transform.Children.ToList())
            Destroy(old.GameObject);
        loadingObj!.SetActive(true);
        if (priorClubId != "")
        {
            ClubsOperationManager.Inst.GetOtherClubMemberList(priorClubId, (members, _) =>
                Offer((members ?? []).Select(static member => (member.userId, member.Name, (string?)member.picId, (string?)member.facebookId))));
            return;
        }
        var friends = Services.Of<IFriendCenterProfilesService>();
        friends.Refresh(() => Offer(friends.Profiles().Select(static friend => (friend.GetId(), friend.GetName(), friend.GetPortrait(), friend.GetFbId()))));
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        priorClubId = "";
    }

    private void Offer(IEnumerable<(string UserId, string Name, string? Picture, string? FacebookId)> people)
    {
        if (!this.Exists() || !IsShowing)
            return;
        loadingObj!.SetActive(false);
        List<(string UserId, string Name, string? Picture, string? FacebookId)> offered = [.. people.Where(static one => one.UserId != UserId).Take(friendsLimit)];
        nofriendsMsg!.SetActive(offered.Count == 0);
        foreach (var (id, name, picture, facebookId) in offered)
            Instantiate(listItemPrefab!, content!.Transform, false).GetComponent<ClubInviteListItem>()!.Initialize(this, id, name, picture, facebookId);
    }

    private void OnAnswer(ClubsOperationError? error, string success)
    {
        if (!this.Exists())
            return;
        inviteButton!.Interactable = true;
        if (error == null)
            Dialogs.Alert(ClubsText.CLUB_INBOX_GENERIC_TITLE_SUCCESS, success, "OK", () => Hide());
        else
            Dialogs.Alert(error.alertTitle, error.code switch
            {
                ZOZNetworkError.AUTH_FAIL => ClubsText.MEMBER_ALREADY_LEFT,
                ZOZNetworkError.NOT_FOUND => ClubsText.CLUB_NON_EXIST,
                _ => error.alertMessage,
            });
    }
}
