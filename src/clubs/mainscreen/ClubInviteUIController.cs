using System.Collections;
using System.Globalization;

/// <summary>Asks people into the player's club: his friends, or those whom he left behind in his last one.</summary>
[CanUnloadPrefabInstance]
public class ClubInviteUIController : UIBaseModalDialogController
{
    /// <summary>So many faces show at once; the search finds the others.</summary>
    private const int friendsLimit = 50;

    public GameObject? content;
    public GameObject? listItemPrefab;
    public GameObject? nofriendsMsg;
    public GameObject? loadingObj;
    public BetterButton? inviteButton;
    public Label? inviteToClub;
    public InputField? searchField;
    public Label? selectedFriendsCount;

    /// <summary>On the button that chooses all, while all are chosen.</summary>
    public GameObject? selectAllCheckmark;

    private readonly Dictionary<string, ClubInviteListItem> faces = [];
    private readonly HashSet<string> selectedFriends = [];
    private List<Candidate> people = [];
    private string priorClubId = "";

    public static ClubInviteUIController? Inst => Sole<ClubInviteUIController>.Inst;

    private static string UserId => PlayerData.GetPlayerData().userId ?? "";

    private static IGenericDialogManager Dialogs => Services.Of<IGenericDialogManager>();

    /// <summary>In a club that takes people by invitation, only its owner gives these; others can only speak well of it.</summary>
    private static bool MayInvite => ClubsCachedDataCenter.Inst.MyClub is not { } club || club.IsOwner(UserId) || club.membership == ClubModel.Membership_Public;

    private IEnumerable<ClubInviteListItem> Shown => faces.Values.Where(static face => face.GameObject.ActiveSelf);

    private bool AreAllSelected => Shown.Any() && Shown.All(face => selectedFriends.Contains(face.UserId));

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
        UIAnalyticHelper.SendLegacyUIEvent("inviteToClub_button", "clicked");
        inviteButton!.Interactable = false;
        var clubs = ClubsOperationManager.Inst;
        if (MayInvite)
            clubs.InviteMembers(UserId, club.clubId, [.. selectedFriends], priorClubId == "" ? "club_invite" : "discovery_v4", priorClubId,
                error => OnAnswer(error, ClubsText.CLUB_INBOX_INVITE_SENT_SUCCESS));
        else
            clubs.RecommendClub(UserId, club.clubId, [.. selectedFriends], error => OnAnswer(error, ClubsText.CLUB_INBOX_RECOMMEND_SENT_SUCCESS));
    }

    /// <summary>Wired to the button that chooses all, or none.</summary>
    public void ToggleSelectAll()
    {
        var isOn = !AreAllSelected;
        foreach (var face in Shown)
            Select(face, isOn);
        UpdateSelectedFriendsCount();
    }

    /// <summary>Wired to the way on for who has nobody to ask.</summary>
    public void OnFindFriendsClicked()
    {
        Hide();
        FriendCenterHudIconView.Inst.OrNull()?.OnClicked();
    }

    /// <summary>Wired to the close button.</summary>
    public void OnCloseButtonClick() => Hide();

    internal void Toggle(ClubInviteListItem face)
    {
        Select(face, !selectedFriends.Contains(face.UserId));
        UpdateSelectedFriendsCount();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Sole<ClubInviteUIController>.Claim(this))
            return;
        MainCanvas?.WorldCamera = Camera.Main;
        searchField!.ValueChanged += _ => ShowMatches();
        searchField.Submitted += static _ => UIAnalyticHelper.SendLegacyUIEvent("searchFriend_button", "clicked");
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Sole<ClubInviteUIController>.Leave(this);
    }

    protected override void OnDidStartShow()
    {
        base.OnDidStartShow();
        foreach (var face in faces.Values)
            Destroy(face.GameObject);
        people = [];
        searchField!.Text = "";
        faces.Clear();
        selectedFriends.Clear();
        UpdateSelectedFriendsCount();
        inviteToClub!.Text = Text.Inst.TranslateIfContains(MayInvite ? "club_invite_button" : ClubsText.BTN_RECOMMEND_CLUB);
        nofriendsMsg!.SetActive(false);
        inviteButton!.GameObject.SetActive(true);
        loadingObj!.SetActive(true);
        if (priorClubId != "")
        {
            ClubsOperationManager.Inst.GetOtherClubMemberList(priorClubId, (members, error) =>
            {
                if (error == null)
                    Offer((members ?? []).Select(static member => new Candidate(member.userId, member.Name, member.picId, member.facebookId)), false);
                else
                    Fail("PopulateViewWithClubMembers", error);
            });
            return;
        }
        UIAnalyticHelper.SendLegacyUIEvent("inGameFriends_tab", "clicked");
        UpdateMgr.Inst.StartSequence(GameObject, DoOfferFriends());
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        priorClubId = "";
    }

    private IEnumerator DoOfferFriends()
    {
        var updates = Services.Of<IFriendCenterUpdateService>();
        updates.UpdateIfOld();
        while (updates.IsUpdating())
            yield return null;
        var friendships = Services.Of<IFriendshipTracker>();
        // Profiles are also there of those who have only been asked to be friends.
        var confirmed = friendships.GetConfirmedFriendIds();
        var friends = Services.Of<IFriendCenterProfilesService>().Profiles().Where(friend => confirmed.Contains(friend.GetId())).ToList();
        if (!friendships.IsTold || friends.Count == 0 && confirmed.Count > 0)
            Fail("ShowFriends", new ClubsOperationError());
        else
            Offer(friends.Select(static friend => new Candidate(friend.GetId(), friend.GetName(), friend.GetPortrait(), friend.GetFbId())), true);
    }

    private void Fail(string operation, ClubsOperationError error)
    {
        if (TryEndWaiting())
            Refuse(operation, error, () => Hide());
    }

    /// <param name="areChosen">Friends all are at first; former mates one by one.</param>
    private void Offer(IEnumerable<Candidate> candidates, bool areChosen) =>
        ClubsOperationManager.Inst.GetMemberList(ClubsCachedDataCenter.Inst.MyClubId ?? "", (members, _) =>
        {
            if (!TryEndWaiting())
                return;
            HashSet<string> there = [UserId, .. (members ?? []).Select(static member => member.userId)];
            people = [.. candidates.Where(one => !there.Contains(one.UserId) && !ClubsCachedDataCenter.Inst.WasInvited(one.UserId))];
            nofriendsMsg!.SetActive(people.Count == 0);
            inviteButton!.GameObject.SetActive(people.Count > 0);
            ShowMatches();
            if (areChosen && people.Count > 0)
                ToggleSelectAll();
        });

    /// <summary>False if nobody waits any more: who opens the list twice is answered once.</summary>
    private bool TryEndWaiting()
    {
        if (!this.Exists() || !IsShowing || !loadingObj!.ActiveSelf)
            return false;
        loadingObj.SetActive(false);
        return true;
    }

    private void ShowMatches()
    {
        var matches = people.Where(one => one.Name.Contains(searchField!.Text.Trim(), StringComparison.CurrentCultureIgnoreCase))
            .OrderBy(one => !selectedFriends.Contains(one.UserId)).Take(friendsLimit).ToDictionary(static one => one.UserId);
        foreach (var (id, face) in faces)
            face.GameObject.SetActive(matches.ContainsKey(id));
        foreach (var one in matches.Values.Where(one => !faces.ContainsKey(one.UserId)))
        {
            var face = Instantiate(listItemPrefab!, content!.Transform, false).GetComponent<ClubInviteListItem>()!;
            face.Initialize(this, one);
            faces.Add(one.UserId, face);
        }
        UpdateSelectedFriendsCount();
    }

    private void Select(ClubInviteListItem face, bool isOn)
    {
        if (isOn)
            selectedFriends.Add(face.UserId);
        else
            selectedFriends.Remove(face.UserId);
        face.SetSelected(isOn);
    }

    private void UpdateSelectedFriendsCount()
    {
        selectedFriendsCount!.Text = string.Format(CultureInfo.CurrentCulture, Text.Inst.TranslateIfContains("socialui_selectioncount"), selectedFriends.Count);
        selectAllCheckmark!.SetActive(AreAllSelected);
        inviteButton!.Interactable = selectedFriends.Count > 0;
    }

    private void OnAnswer(ClubsOperationError? error, string success)
    {
        if (!this.Exists())
            return;
        inviteButton!.Interactable = true;
        if (error == null)
            Dialogs.Alert(ClubsText.CLUB_INBOX_GENERIC_TITLE_SUCCESS, success, "OK", () => Hide());
        else
            Refuse("InviteButtonClicked", error);
    }

    private static void Refuse(string operation, ClubsOperationError error, Action? next = null)
    {
        var reason = error.code switch
        {
            ZOZNetworkError.AUTH_FAIL => ClubsText.MEMBER_ALREADY_LEFT,
            ZOZNetworkError.NOT_FOUND => ClubsText.CLUB_NON_EXIST,
            _ => error.alertMessage,
        };
        HOKU.Error($"{nameof(ClubInviteUIController)}.{operation} Network Error:", HOKU.Topic.CLUBS, "message = " + reason);
        Dialogs.Alert(error.alertTitle, reason, callback_: next);
    }

    internal sealed record Candidate(string UserId, string Name, string? Picture, string? FacebookId);
}
